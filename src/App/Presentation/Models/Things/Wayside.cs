/*
 * Builds the cart, logs, stump, cairns and barricade that stand beside the path. Most are drawn
 * straight from boxes and lathed shapes whose positions are worked out so that the parts touch.
 * Pile is a method because two models use it: Cairn as it is, and WayCairn through Placed at 1.3
 * times the size.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Props beside the path. Each blocks its cell; none looks breakable.</summary>
public static class Wayside
{
    public static readonly Model Cart = new("Cart", s =>
    {
        // The bed tips 7 degrees about z, and the boards repeat that turn because a new At starts
        // a new placement.
        s.Ink(Wood, WoodShade).At(0, .62f, 0).Turn(0, 0, -7).Box(1.7f, .12f, 1.1f, .03f);
        s.Ink(0xD09A5C, WoodShade).At(0, .82f, .52f).Turn(0, 0, -7).Box(1.74f, .34f, .1f, .03f)
            .At(0, .82f, -.52f).Turn(0, 0, -7).Box(1.74f, .34f, .1f, .03f).At(.84f, .74f, 0).Turn(0, 0, -7).Box(.1f, .34f, 1.1f, .03f);
        s.Ink(0xEFCB6B, 0xB98A3A).At(.05f, .78f, 0).Size(1.5f, .75f, 1).Ball(.48f, 10, 6).At(-.3f, .9f, .1f).Ball(.36f, 9, 6);
        // The shafts continue the raised end of the bed: .85 from the middle at 7 degrees is .10
        // up, so they sit at .62 + .10 = .72.
        s.Ink(Wood, DarkWood).At(-.98f, .72f, .3f).Turn(0, 0, 82).Lathe(6, (.05f, -.24f), (.05f, .24f))
            .At(-.98f, .72f, -.3f).Turn(0, 0, 82).Lathe(6, (.05f, -.24f), (.05f, .24f));
        // The second spoke has no At, so its turn adds to the first one's placement and they cross
        // at the hub. Centre .42 and radius .36 + .07 bring the wheel down to the ground.
        foreach (var z in new[] { -.66f, .66f })
            s.Ink(DarkWood).At(.15f, .42f, z).Turn(90, 0, 0).Ring(.36f, .07f, 14).Ink(Iron, IronShade).At(.15f, .42f, z).Ball(.12f, 8, 5)
                .Ink(Wood).At(.15f, .42f, z).Box(.66f, .07f, .06f, .02f).Turn(0, 0, 90).Box(.66f, .07f, .06f, .02f);
    });

    public static readonly Model Logs = new("Logs", s =>
    {
        // Logs are .31 thick in radius and .62 apart, so the lower three touch and the upper two
        // rest in the hollows between them.
        foreach (var (x, y, z) in new[]
            { (-.62f, .3f, -.06f), (0f, .3f, .05f), (.62f, .3f, -.04f), (-.3f, .82f, .07f), (.32f, .82f, -.08f) })
            s.Ink(0xA86C3E, 0x7A4A30).At(x, y, z).Turn(90, 0, 0).Lathe(9, (.27f, -.94f), (.31f, -.9f), (.31f, .9f), (.27f, .94f))
                .Ink(0xE3B77C, 0xC48A50).Lathe(9, (0, -.95f), (.27f, -.94f)).Lathe(9, (.27f, .94f), (0, .95f));
    });

    public static readonly Model Stump = new("Stump", s =>
    {
        s.Ink(0x9A6238, 0x6B3F2C).Lathe(11, (.95f, -.05f), (.66f, .12f), (.52f, .4f), (.5f, .66f));
        s.Ink(0xE9C48C, 0xC48A50).At(0, .64f, 0).Lathe(11, (.5f, 0), (.44f, .05f), (0, .05f));
        s.Painted(rings => rings.Ink(0xB97F48, 0xB97F48).At(0, .69f, 0).Ring(.28f, .025f, 12).Ring(.12f, .02f, 9));
        // Roots point 96 degrees from upright, 6 below level. Over 1.02 that drops .11, so they
        // start at .1 and end at the ground.
        for (var i = 0; i < 4; i++)
            s.Ink(0x8E582E, 0x6B3F2C).At(0, .1f, 0).Turn(0, i * 90 + 25, 96).Spike(.2f, 1.02f, 6);
    });

    /// <summary>A small cairn, the game's emblem.</summary>
    public static readonly Model Cairn = new("Cairn", Pile);

    /// <summary>As high as a hero: it stands beside a doorway.</summary>
    public static readonly Model WayCairn = new("WayCairn", s => s.Placed(0, 0, 0, 1.3f, Pile)) { StandsOut = true };

    /// <summary>Closes a doorway of 4 units.</summary>
    public static readonly Model Barricade = new("Barricade", s => s
        .Both(side => side.Ink(Wood, DarkWood).At(1.8f, .55f, 0).Box(.34f, 1.1f, .34f, .06f).At(.6f, .5f, .1f).Box(.26f, 1, .26f, .06f)
            .Ink(0xD8A468, WoodShade).At(0, .52f, -.2f).Turn(20, 0, 10).Box(4.1f, .26f, .1f, .03f))
        .Both(rag => rag.Ink(Red, DeepRed).At(1.1f, .62f, -.26f).Turn(20, 0, 10).Box(.3f, .5f, .14f, .04f))
        .Placed(0, .75f, -.3f, .9f, GraveModels.Skull));

    /// <summary>Five flat stones, light and dark by turns and none quite on top of the last.</summary>
    internal static void Pile(Sculptor s) => s.Carved(stones =>
    {
        // The level on which the next stone rests, raised after each one.
        var height = 0f;
        foreach (var (i, radius) in ((float[])[.76f, .58f, .46f, .32f, .2f]).Index())
        {
            // Gives -1, 1, -1, 1, -1, so neighbouring stones shift and tilt to opposite sides.
            var lean = i % 2 * 2 - 1;
            stones.Ink(i % 2 == 0 ? 0xA4A8BCu : 0xD4CCC8u, 0x504C70).At(lean * .06f, height + radius * .34f, 0).Turn(0, i * 55, lean * 6)
                .Size(1, .5f, .86f).Ball(radius, 8, 6);
            // Less than the stone's top at .84 of its radius, so the next one sinks in and no gap
            // opens despite the tilt. The first stone, .76, reaches .64 but raises the level only
            // to .50.
            height += radius * .66f;
        }
        stones.Ink(0x94C860, 0x58985A).At(-.42f, .42f, -.32f).Size(1, .45f, .9f).Ball(.26f, 7, 4);
    });
}
