/*
 * Holds models that the scenes of several islands place, each built once in a static field and
 * shared by every renderer that shows it. Tree, BushOf, Flowers and Banner are recipes that differ
 * in their colours alone, so a change of shape reaches all their variants. InkCairn and
 * HangLantern instead extend the sculptor, for use inside other models. Plants and animals stand
 * on y = 0, so a scene can put them straight on the lawn.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Plants, animals and small things that several dioramas share.</summary>
internal static class DioramaProps
{
    private const uint CairnStone = 0xD6D0E4, CairnShade = 0x8A84A8;

    public static readonly Model RustTree = Tree(0xEE8438, 0xA8402E), GoldTree = Tree(0xF7C044, 0xC07430),
        DarkTree = Tree(0x4FA060, 0x1F5A48);
    public static readonly Model Bush = BushOf(0x5CBB4E, 0x2C7A4A), RustBush = BushOf(0xE0683A, 0x963A34);

    public static readonly Model Pine = new("Pine", s =>
    {
        s.Ink(Leather, DarkWood).Lathe(7, (.22f, 0), (.15f, .8f));
        for (var i = 0; i < 4; i++)
        {
            // Each cone is 1.15 tall but starts just .62 above the last, so it covers the tip
            // below it. The radius falls from 1 to .4, and the tree ends at about 3.56.
            var wide = 1 - i * .2f;
            s.Ink(0x4C9C68, 0x22584E).At(0, .55f + i * .62f, 0).Lathe(10, (0, .1f), (wide, 0), (wide * .55f, .45f), (0, 1.15f));
        }
    });

    /// <summary>Flowers for a picture this small: large heads on short stalks, three to a clump.</summary>
    public static readonly Model Daisies = Flowers(White), PinkFlowers = Flowers(0xFF9CC4), BlueFlowers = Flowers(0x9FB4FF);

    public static readonly Model Rushes = new("Rushes", s => s.Around(5, .2f, (x, z, angle) =>
    {
        // The angles 0, 72, 144, 216 and 288 leave 0, 2, 4, 1 and 3 after % 5, so the five heights
        // all differ, from .9 to 1.38.
        var height = .9f + angle % 5 * .12f;
        s.Ink(0x8CCF56, 0x3F8F45).At(x, 0, z).Turn(z * 60, 0, -x * 70).Spike(.09f, height);
        // Holds for the angles 0 and 72, so two of the five stalks carry a seed head. It keeps the
        // place and lean set for its stalk.
        if (angle < 100)
            s.Ink(0xA8683A, DarkLeather).Lathe(7, (0, height * .7f), (.1f, height * .76f), (.1f, height + .1f), (0, height + .16f));
    }));

    /// <summary>
    /// Looks along +z, away from the camera, so a scene has to turn it by roughly 180 to show its
    /// face.
    /// </summary>
    public static readonly Model Sheep = new("Sheep", s =>
    {
        s.Ink(0x4A3F63).Both(leg => leg.At(.2f, .3f, .25f).Limb(.07f, .07f, .25f).At(.2f, .3f, -.25f).Limb(.07f, .07f, .25f));
        s.Ink(0xFFFBF0, 0xCFC6DC).Clump(0, .62f, 0, .46f).Around(7, .3f, (x, z, _) => s.Clump(x, .58f, z * 1.25f, .26f, 1))
            .Clump(0, .98f, .5f, .17f);
        s.Ink(0x5A4E74).At(0, .76f, .62f).Size(.85f, 1, 1.1f).Ball(.23f)
            .Both(ear => ear.At(.15f, .85f, .56f).Turn(0, 0, -100).Spike(.07f, .24f));
        s.Painted(eyes => eyes.Ink(White, White).Both(eye => eye.At(.1f, .82f, .8f).Ball(.045f)));
    });

    /// <summary>A pole with a swallow-tailed cloth in the heroes' blue or red; it flies towards +x.</summary>
    public static readonly Model BlueBanner = Banner(0x4A92EA, Navy), RedBanner = Banner(0xEE505B, 0x9A2436);

    /// <summary>
    /// The star stands upright in the xy plane: Around supplies just the angles, 72 degrees apart,
    /// and each spike turns about z.
    /// </summary>
    public static readonly Model Star = new("Star", s => s.Glow(0xFFE070, .8f).Around(5, 1, (_, _, angle)
        => s.At(0, 0, 0).Turn(0, 0, angle).Size(1, 1, .5f).Spike(.36f, .8f, 8))) { CastsShadow = false };

    public static readonly Model FallenCairn = new("FallenCairn", s => s.Ink(0xB4AEC6, 0x716B90)
        .Stone(-.05f, .2f, .1f, .78f, .42f).Stone(.62f, .2f, -.45f, .5f, .5f).Stone(-.68f, .14f, -.5f, .4f, .5f)
        .Stone(.05f, .1f, -.85f, .26f, .55f).Stone(-.1f, .6f, .1f, .2f, .6f));

    public static readonly Model RaisedCairn = new("RaisedCairn", s =>
    {
        // `y` is the foot of the next stone. A stone reaches .88 of its radius above its foot, but
        // `y` grows by .74 of it, so the stones settle into each other. After all four, `y` is
        // about 1.76.
        var y = 0f;
        foreach (var radius in new[] { .82f, .66f, .52f, .38f })
        {
            // The remainder shifts the stones slightly sideways, by about -.02, .02, -.02 and .04,
            // so that the pile looks stacked by hand.
            s.Ink(0xFFF3DC, CairnShade).Stone(radius % .1f - .04f, y + radius * .38f, 0, radius, .5f);
            s.Painted(rune =>
                rune.Glow(0xFFC83C).At(0, y + radius * .5f, -radius * .78f).Turn(20, 0, 45).Box(radius * .3f, radius * .3f, .12f));
            y += radius * .74f;
        }
        s.Glow(0xFFD84A, .8f).Carved(gem => gem.At(0, y + .36f, 0).Lathe(5, (0, -.32f), (.24f, 0), (0, .4f)));
    });

    /// <summary>
    /// Around serves as a counter here: with a sweep equal to the count, the angle is 3 * i / 3, so
    /// the callback gets 0, 1 and 2. The stones lie at x = -1.15, 0 and 1.15, the middle one .8
    /// nearer the camera. Count and sweep must change together.
    /// </summary>
    public static readonly Model SeaStones = new("SeaStones", s => s.Around(3, 0, (_, _, i) => s
        .Ink(0xDCDCE8, RockShade).Stone(i * 1.15f - 1.15f, 0, i % 2 * -.8f, .46f, .5f)
        .Patch(IslandGrounds.Foam, i * 1.15f - 1.15f, i % 2 * -.8f, .6f, .56f, -.06f), sweep: 3));

    public static readonly Model FloatingStones = new("FloatingStones", s => s.Around(3, 0, (_, _, i) => s
        .Ink(0xA898A8, 0x5E5074).Stone(i * 1.3f - 1.3f, .25f, i % 2 * -.8f, .44f, .85f)
        .Ink(0xF0DCB0, 0xC0A070).Clump(i * 1.3f - 1.3f, .5f, i % 2 * -.8f, .52f, .3f), sweep: 3));

    /// <summary>
    /// Sets the cairn colours for the shapes that follow, until the next Ink or Glow.
    /// </summary>
    public static Sculptor InkCairn(this Sculptor s) => s.Ink(CairnStone, CairnShade);

    /// <summary>A small glowing lantern that hangs on a cord from (x, y, z).</summary>
    public static Sculptor HangLantern(this Sculptor s, float x, float y, float z, float cord = .4f) => s
        .Ink(DarkWood).Pole(.03f, new(x, y, z), new(x, y - cord, z))
        .Ink(0x5A5470, 0x3A3450).At(x, y - cord - .12f, z).Lathe(7, (.26f, 0), (0, .2f))
        .Glow(0xFFD870).At(x, y - cord - .33f, z).Size(1, 1.15f, 1).Ball(.23f);

    private static Model Tree(uint light, uint shade) => new("Tree", s => s
        .Ink(0x8A5A3C, 0x54362E).Tube(8, (0, -.1f, 0, .42f), (.05f, .4f, 0, .24f), (-.08f, 1.2f, 0, .2f), (0, 2, 0, .18f))
        .Ink(light, shade).Clump(0, 2.4f, 0, 1.05f).Clump(.8f, 2.1f, .1f, .7f).Clump(-.8f, 2.15f, .1f, .72f)
        .Clump(.1f, 2, -.62f, .68f).Clump(0, 2.1f, .7f, .7f).Clump(-.1f, 3.1f, 0, .7f));

    private static Model Flowers(uint petals) => new("Flowers", s =>
    {
        foreach (var (x, z, size) in new[] { (0f, .1f, 1f), (.38f, -.12f, .75f), (-.3f, -.25f, .65f) })
        {
            s.Ink(0x4FA848).Clump(x, .04f, z, .2f * size, .6f);
            // Five petals circle the centre, and the distances and radii scale with `size`, so the
            // three heads keep their proportions.
            s.Ink(petals, petals).Around(5, .13f * size, (dx, dz, _) => s.Clump(x + dx, .2f, z + dz, .1f * size, .6f));
            s.Ink(0xFFD84A).Clump(x, .25f, z, .075f * size, 1);
        }
    }) { HasOutline = false };

    private static Model BushOf(uint light, uint shade) => new("Bush", s => s.Ink(light, shade)
        .Clump(0, .35f, 0, .55f).Clump(.5f, .22f, -.1f, .38f).Clump(-.48f, .2f, -.12f, .36f));

    private static Model Banner(uint cloth, uint shade) => new("Banner", s =>
    {
        s.Ink(Wood, WoodShade).Lathe(7, (.1f, 0), (.07f, 2.9f)).Ink(Gold, GoldShade).At(0, 2.98f, 0).Ball(.15f);
        // The bend works in the model's coordinates. It squeezes the cloth towards its middle line
        // at 2.4, so that the height of .8 is .36 at x = 1, and one sine moves it in y and z
        // together. If the strips move up or down, both 2.4 in the bend must follow.
        s.Bent(flag =>
            flag.Ink(cloth, shade).Around(5, 0, (_, _, i) => flag.At(.2f + i * .24f, 2.4f, 0).Box(.3f, .8f, .07f, .03f), sweep: 5),
            at => at with { Y = 2.4f + (at.Y - 2.4f) * (1 - at.X * .55f) - .07f * MathF.Sin(at.X * 5),
                Z = at.Z + .12f * MathF.Sin(at.X * 5) });
    });
}
