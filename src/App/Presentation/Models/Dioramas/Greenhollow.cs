/*
 * Composes five small island scenes. The private fields are models sculpted around their own
 * origin, and each public scene method calls InSea on the given set, then puts its models and the
 * shared props at fixed places. Those places are matched by hand to the shapes inside the models,
 * such as the top of the hill or the course of the stream, so a change on one side needs a look at
 * the other. Walk and Fall are helpers that draw inside a model, not in a scene.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.DioramaProps;
using static Cairnfall.App.Presentation.IslandGrounds;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The five islands in the sea. Each leaves its front left free for the cairn.</summary>
internal static class Greenhollow
{
    private const uint Plaster = 0xFFF3DA, PlasterShade = 0xD9BE98, Tiles = 0xEE6248, TilesShade = 0xB03A38;

    private static readonly Model landingStone = new("LandingStone", s =>
    {
        Walk(s, (1, -3.4f, .6f), (.6f, -1.8f, .62f), (.3f, -.4f, .7f), (-.2f, .5f, .9f));
        s.Ink(0xDCDCE8, 0x9496AC).Block(-.2f, -.1f, 1.3f, new(2.1f, 4, 1.3f), 8, .62f, 3)
            .Stone(1.1f, .25f, .9f, .6f).Stone(-1.4f, .2f, .8f, .45f);
        s.Ink(Moss, 0x5E8A4A).Clump(-.55f, 3.85f, 1.3f, .56f, .55f).Clump(0, 3.8f, 1.1f, .42f, .6f)
            .Clump(-.85f, 3.45f, 1, .26f, 1.3f).Clump(.5f, .25f, .65f, .4f);
        s.Painted(rune =>
        {
            // The marks shrink from .52 to .22, and z grows with y from .775 to .82, because the
            // front of the tapered stone recedes as it rises.
            foreach (var (y, wide) in new[] { (1.5f, .52f), (1.98f, .38f), (2.4f, .22f) })
                rune.Glow(0x4FD8F0, .8f).At(-.32f, y, .7f + y * .05f).Turn(0, 8, 3).Size(wide, .19f, .12f).Ball(1);
        });
    });

    /// <summary>
    /// Around counts 0 to 4 here, giving three cream and two blue strips that overlap by .02. The
    /// bend then narrows the sail towards the top, from a factor of 1.225 at y = .9 to .8 at y =
    /// 2.6. The sine is 0 at both of these edges and 1 halfway, so the middle bulges .45 towards
    /// the camera while the edges stay in line.
    /// </summary>
    private static readonly Model sail = new("Sail", s => s.Bent(
        cloth => cloth.Around(5, 0, (_, _, i) =>
            cloth.Ink(i % 2 == 0 ? 0xFFF8E8u : 0x4A92EAu).At(i * .4f - .8f, 1.75f, 0).Box(.42f, 1.7f, .06f, .02f),
            sweep: 5),
        at => at with { X = at.X * (1.45f - at.Y * .25f), Z = at.Z - .45f * MathF.Sin((at.Y - .9f) * 1.85f) - .15f }));

    private static readonly Model cottage = new("Cottage", s =>
    {
        s.Ink(Rock, RockShade).Block(0, 0, 0, new(2.7f, .6f, 2.6f), taper: 1);
        // The second box makes the gables: turned by 45 degrees, its diagonal is about 2.47,
        // nearly the width of the walls. Its centre lies at their top, 2.1, so the lower half is
        // hidden inside and the upper half ends at about 3.34.
        s.Ink(Plaster, PlasterShade).At(0, 1.3f, 0).Box(2.5f, 1.6f, 2.4f).At(0, 2.1f, 0).Turn(0, 0, 45).Box(1.75f, 1.75f, 2.38f);
        s.Both(side =>
        {
            // Each row lies .52 further in and .56 higher, a climb of about 47 degrees. The tiles
            // lean just 42, so their lower edges stand out over the row below.
            for (var row = 0; row < 3; row++)
                side.Ink(Tiles, TilesShade).At(1.3f - row * .52f, 2.2f + row * .56f, 0).Turn(0, 0, -42).Box(.86f, .2f, 2.95f, .08f);
            side.Ink(Leather, DarkWood).At(1.2f, 1.3f, -1.18f).Box(.18f, 1.5f, .14f);
        });
        s.At(0, 2.05f, -1.2f).Box(2.5f, .16f, .12f).At(-.4f, .72f, -1.28f).Box(.7f, 1.3f, .14f, .2f, steps: 2);
        s.At(.6f, 1.35f, -1.2f).Box(.62f, .62f, .1f).At(0, 2.55f, -1.2f).Turn(90, 0, 0).Ring(.24f, .07f);
        s.Painted(pane =>
            pane.Glow(0xFFD870, .7f).At(.6f, 1.35f, -1.24f).Box(.42f, .42f, .06f).At(0, 2.55f, -1.17f).Size(1, 1, .3f).Ball(.22f));
        s.Ink(Rock, RockShade).Block(-.7f, 2.6f, .5f, new(.55f, 1.3f, .55f));
    });

    private static readonly Model millrace = new("Millrace", s =>
    {
        (float, float, float)[] stream = [(2.3f, 3.1f, .6f), (2.1f, 1, .7f), (1.5f, -1.2f, .8f), (.5f, -2.6f, .8f), (.3f, -3.9f, .75f)];
        // The bank is the same course, .16 wider and .02 lower, so it shows as a rim on both sides
        // of the water. The highlights lie higher still.
        s.Trail(SandEdge, .01f, [.. stream.Select(at => at with { Item3 = at.Item3 + .16f })]).Trail(Water, .03f, stream);
        // The fall takes over where the stream ends, at x = .3 and z = -3.9.
        s.Trail(WaterLight, .06f, (1.5f, -1.3f, .05f), (1.2f, -1.9f, .12f), (.8f, -2.2f, .04f)).Fall(.3f, -4.05f, SeaLevel);
        s.Ink(0xD8D8E2, RockShade).Stone(-.1f, .1f, -2.5f, .3f, .5f).Stone(.5f, .1f, -2.9f, .32f, .5f).Stone(1.2f, .1f, -3, .28f, .5f);
        s.Painted(foam => foam.Glow(Foam, .5f).Cloud(1.8f, .12f, -.5f, .3f));
    });

    private static readonly Model wheel = new("MillWheel", s =>
    {
        foreach (var z in new[] { -.3f, .3f })
            s.Ink(Leather, DarkWood).At(0, 0, z).Turn(90, 0, 0).Ring(1.2f, .11f, 22);
        // The wheel stands upright, so the circle's two coordinates serve as x and y, with 0
        // degrees at the top. These angles run clockwise, and a turn about z runs the other way,
        // hence the minus. A paddle is .7 deep and spans both rims, which are .6 apart.
        s.Around(12, 1.22f, (x, y, angle) => s.Ink(0xDDA868, WoodShade).At(x, y, 0).Turn(0, 0, -angle).Box(.12f, .55f, .7f));
        // Three bars at 15, 75 and 135 degrees run right through the hub and look like six spokes.
        s.Around(3, 0, (_, _, angle) => s.Ink(Wood).At(0, 0, -.3f).Turn(0, 0, angle + 15).Box(2.4f, .15f, .12f), sweep: 180);
        s.Ink(Iron, IronShade).At(0, 0, -.38f).Ball(.24f);
    });

    private static readonly Model hill = new("CloverHill", s =>
    {
        // Must have the same centre and radii as the ball below, since the path, bushes and
        // blossoms are placed through it.
        var dome = new Dome(.5f, -.2f, 1, 3.1f, 2.6f, 2.6f);
        s.Ink(0xA2DF5E, 0x6DB544).At(.5f, -.2f, 1).Size(3.1f, 2.6f, 2.6f).Ball(1, 28, 12, .5f);
        // The path climbs from 5 to 77.6 in one S-curve: i * .19 passes through almost one full
        // period, swinging to about 150, then to about 214, and back to 178. The spots shrink from
        // .44 to .24 on the way up.
        for (var i = 0; i < 34; i++)
            s.Painted(way => dome.Spot(way.Ink(Sand, Sand), 178 - (24 + i * .5f) * MathF.Sin(i * .19f), 5 + i * 2.2f, .44f - i * .006f));
        Walk(s, (.2f, -3.7f, .45f), (.7f, -2.6f, .45f), (.6f, -1.6f, .42f));
        foreach (var (around, up) in new[] { (118, 22), (128, 44), (205, 16), (222, 26), (246, 14), (100, 34), (182, 30) })
        {
            dome.On(s.Ink(0x58B84C, 0x3F9A48), around, up).Size(1, .55f, 1).Ball(.38f);
            dome.On(s.Ink(0xFFB0D0, 0xF070A8), around + 3, up + 3, .22f).Ball(.19f);
        }
    });

    private static readonly Model clover = new("Clover", s =>
    {
        s.Ink(0x4FA848, 0x2E7A44).Tube(7, (0, -.2f, 0, .12f), (.2f, .7f, .1f, .09f), (0, 1.6f, .05f, .08f));
        // A leaf is two lobes, set off to either side of its direction by .32 and turned 18
        // degrees apart from it, which gives a heart shape. Starting at 40 degrees, the four
        // leaves form a slanted cross.
        s.Around(4, .56f, (x, y, angle) => s.Ink(0x4CCB6A, 0x27964F)
            .At(x + y * .32f, 1.7f + y - x * .32f, y * .3f).Turn(20, 0, -angle - 18).Size(.34f, .56f, .1f).Ball(1, 14, 8)
            .At(x - y * .32f, 1.7f + y + x * .32f, y * .3f).Turn(20, 0, -angle + 18).Size(.34f, .56f, .1f).Ball(1, 14, 8), from: 40);
    });

    private static readonly Model harvest = new("Harvest", s =>
    {
        Walk(s, (-.3f, -3.8f, .5f), (-.1f, -2.2f, .55f), (-.6f, -.6f, .45f));
        s.Ink(0xE9C48C, Wood).Pole(.07f, new(.2f, 0, -1.1f), new(.1f, 2.5f, .2f)).Pole(.07f, new(.8f, 0, -1.1f), new(.65f, 2.5f, .2f));
        // The rungs follow the poles by hand-worked steps: a pole moves 1.3 in z over 2.5 in
        // height, so .42 up means about .22 in z. New pole ends need new steps here.
        for (var i = 1; i < 6; i++)
            s.Pole(.055f, new(.2f - i * .017f, i * .42f, i * .22f - 1.1f), new(.8f - i * .025f, i * .42f, i * .22f - 1.1f));
        foreach (var (x, z, size) in new[] { (1.3f, -2.7f, 1f), (2.4f, -2.1f, .8f) })
        {
            s.Ink(0xE2B070, WoodShade).At(x, 0, z).Size(size).Lathe(12, (.4f, 0), (.58f, .55f), (0, .5f))
                .At(x, .55f * size, z).Ring(.58f * size, .07f);
            s.Ink(0xF0503C, 0xA82836).Around(5, .3f * size, (dx, dz, _) => s.Clump(x + dx, .65f * size, z + dz, .19f, 1))
                .Clump(x, .9f * size, z, .2f, 1);
        }
        s.Clump(.5f, .15f, -3.2f, .17f, 1).Clump(-1.1f, .15f, -.9f, .17f, 1).Clump(3.1f, .15f, -1.3f, .17f, 1);
    });

    private static readonly Model windmill = new("Windmill", s =>
    {
        s.Ink(0xA2DF5E, 0x6DB544).At(0, -.1f, 0).Size(2.3f, .75f, 2.1f).Ball(1, 24, 8, .5f);
        s.Ink(Rock, RockShade).Carved(foot => foot.At(0, .3f, 0).Lathe(10, (1.4f, 0), (1.32f, .7f), (0, .7f)));
        s.Ink(Plaster, PlasterShade).At(0, 1, 0).Lathe(18, (1.25f, 0), (.85f, 2.7f));
        s.Ink(0x4A92EA, Navy).At(0, 3.6f, 0).Lathe(18, (0, 0), (1.12f, 0), (.95f, .55f), (.5f, 1.1f), (0, 1.45f));
        s.Ink(Leather, DarkWood).At(0, 1.05f, -1.25f).Box(.66f, 1.15f, .3f, .2f, steps: 2);
        // Four arms start at 28 degrees, so the cross stands askew. Each is a pole with four
        // panels.
        s.Around(4, 1, (x, y, angle) =>
        {
            s.Ink(Leather, WoodShade).Pole(.08f, new(0, 3.6f, -1.4f), new(x * 2.5f, 3.6f + y * 2.5f, -1.4f));
            for (var i = 0; i < 4; i++)
            {
                // Panels sit every .46 along the arm and are .44 long, which leaves a narrow gap.
                // The shift of .38 across the arm is just over half their width, so they all hang
                // on one side of it.
                var along = .9f + i * .46f;
                s.Ink(i == 3 ? Tiles : 0xFFFBEE, i == 3 ? Tiles : 0xF0DEC0).At(x * along + y * .38f, 3.6f + y * along - x * .38f, -1.35f)
                    .Turn(0, 0, -angle).Box(.74f, .44f, .06f, .03f);
            }
        }, from: 28);
        s.Ink(Gold, GoldShade).At(0, 3.6f, -1.45f).Ball(.24f);
    });

    private static readonly Model wheat = new("Wheat", s =>
    {
        s.Patch(0xD9A850, 0, 0, 1.35f, 1);
        for (var i = 0; i < 30; i++)
        {
            // Turning 2.4 radians, close to the golden angle, and moving out with the square root
            // of i spreads the stalks evenly without visible rows. The last one is about 1.13 out,
            // inside the patch of 1.35.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var away = .21f * MathF.Sqrt(i);
            s.Ink(0xFFDC6A, 0xD99A34).At(sine * away, 0, cosine * away * .72f).Turn(0, 0, i % 5 * 4 - 12)
                .Lathe(6, (.04f, 0), (.04f, .4f), (.12f, .55f), (0, .9f + i % 3 * .06f));
        }
    });

    /// <summary>
    /// The second jetty continues the first: 1.2 further out at a turn of -8 degrees is .17 in x.
    /// Boat and sail are separate models, so they have to move together and keep the same size.
    /// </summary>
    public static void Jetty(SceneObject set) => set.InSea().Put(landingStone)
        .Put(Shore.Jetty, 1.1f, -.02f, -4, .62f, -8).Put(Shore.Jetty, 1.27f, -.02f, -5.2f, .62f, -8)
        .Put(Shore.Boat, -1.3f, SeaLevel - .05f, -5.5f, .72f, 78).Put(sail, -1.15f, SeaLevel + .05f, -5.5f, .72f, 14)
        .Put(Trees.Green, -2.6f, 0, 1.5f, 1).Put(Trees.Green, 2.3f, 0, 2.2f, .85f, 90).Put(Lantern.Model, 1.9f, 0, -1.4f, 1.1f, 170)
        .Put(Crates.Basic, 2.9f, 0, -.4f, .5f, 20).Put(Bush, -3.3f, 0, .1f).Sow(Daisies, 1.1f, (-.7f, -3), (-.9f, -.7f), (-.3f, -3.4f));

    /// <summary>
    /// The wheel's rim has a radius of 1.32 at this size, so from a height of 1.15 it dips .17
    /// below the lawn, where the stream of the millrace passes.
    /// </summary>
    public static void MillWheel(SceneObject set) => set.InSea().Put(millrace).Put(cottage, -.3f, 0, 1.2f, 1.08f, 14)
        .Put(wheel, 1.95f, 1.15f, .1f, 1.1f, -28).Put(Trees.Green, -2.9f, 0, 1.7f, .9f).Put(Bush, 3.2f, 0, 1.6f, 1.2f)
        .Sow(Rushes, .9f, (2.7f, -1.5f), (2, -2.6f)).Put(Bush, -3.3f, 0, 0, .8f)
        .Sow(BlueFlowers, 1.1f, (-1, -3.2f), (3.2f, -.8f), (-.7f, -1.3f));

    /// <summary>
    /// The large clover stands on the hill's top, which is at 2.4. The second sheep's height of
    /// 1.65 fits its spot on the slope and has to change if it moves.
    /// </summary>
    public static void CloverHill(SceneObject set) => set.InSea().Put(hill).Put(clover, .5f, 2.3f, 1, 1.3f)
        .Put(clover, -2.7f, 0, .9f, .8f, -15).Put(clover, 3.2f, 0, .2f, .6f, 20).Put(Sheep, 2.1f, 0, -2.2f, 1.1f, 215)
        .Put(Sheep, -1.1f, 1.65f, .1f, .85f, 130).Sow(PinkFlowers, 1.1f, (-.7f, -2.6f), (-.9f, -3.2f), (3.1f, -1.6f), (1.4f, -3.3f));

    /// <summary>
    /// The ladder in `harvest` leans back towards the large tree, so these two belong together.
    /// </summary>
    public static void Orchard(SceneObject set) => set.InSea().Put(harvest).Put(Trees.Apple, .2f, 0, 1.6f, 1.5f)
        .Put(Trees.Apple, -2.6f, 0, 1.1f, 1.08f, 25).Put(Trees.Apple, 2.8f, 0, .7f, 1.12f, -20)
        .Put(Fence.Model, 3.3f, 0, -1.3f, .8f, -58).Sow(Daisies, 1.1f, (-1, -3.2f), (-1.4f, -.4f), (.8f, -1.8f), (-3.4f, -.3f));

    public static void Windmill(SceneObject set) => set.InSea().Put(windmill, .1f, 0, 1.2f, .98f, 12).Put(wheat, 2.2f, 0, -1.9f)
        .Put(Wayside.Cart, -2.9f, 0, .7f, .85f, 20).Put(Trees.Green, 3, 0, 1.4f, .72f)
        .Sow(Daisies, 1.1f, (-.7f, -3.2f), (.2f, -2.4f), (.5f, -3.4f));

    /// <summary>A waterfall over the front edge, down to y.</summary>
    public static Sculptor Fall(this Sculptor s, float x, float z, float y) => s.Painted(fall =>
    {
        // The five strands are .27 apart and alternate in colour. Each begins .4 behind z, on the
        // land, so its upper end joins the stream, and then drops over the edge. `y` is a height
        // in the model, not a length, and has to be below -.5 for the water to keep falling.
        for (var i = -2; i <= 2; i++)
        {
            fall.Glow(i % 2 == 0 ? Water : WaterLight, .35f).At(x + i * .27f, 0, z)
                .Tube(8, (0, -.12f, .4f, .18f), (0, -.12f, -.25f, .2f), (0, -.5f, -.55f, .2f), (0, y, -.65f, .2f));
        }
        fall.Glow(Foam, .6f).Cloud(x, y + .12f, z - .85f, .46f);
    });

    /// <summary>
    /// Draws the path twice: first an edge .09 wider, then the sand .02 higher, so that it covers
    /// the middle of the edge.
    /// </summary>
    public static void Walk(Sculptor s, params (float X, float Z, float Radius)[] path)
        => s.Trail(SandEdge, .01f, [.. path.Select(at => at with { Radius = at.Radius + .09f })]).Trail(Sand, .03f, path);
}
