/*
 * Builds the landmarks of the meadow, from cottages and mills to a giant lily, as static values
 * made of a sculpting callback and, for some, a Life callback. Buildings reuse House and Chimney
 * and add their own parts, and both tents come from Canvas with another stripe. Parts that turn,
 * Sails and MillWheel, are models of their own, centred on their axle, because Turning spins them
 * apart from the still building. The offsets given to Smoke and Turning must match the sculpted
 * chimney or axle, since nothing links the two.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

internal static partial class Landmarks
{
    private const uint Tile = 0xE8705A, TileShade = 0xC24E48;

    /// <summary>
    /// A beam is 2 long and centred at radius 1, so it reaches from the hub to 2. The cloth sits
    /// 1.25 along the beam and .3 to its side: for the upper beam at (0, 1) that is (.3, 1.25). The
    /// ring's Z serves as height here, as the sails stand upright and turn about the z axis.
    /// </summary>
    private static readonly Model Sails = new("Sails", s =>
    {
        foreach (var at in Strew.Ring(4, 1))
            s.Ink(WoodShade, WoodShade).At(at.X, at.Z, 0).Turn(0, 0, -at.Turn).Box(.12f, 2, .12f, .03f)
                .Ink(White, Cream).At(at.X * 1.25f + at.Z * .3f, at.Z * 1.25f - at.X * .3f, .03f)
                .Turn(0, 0, -at.Turn).Box(.56f, 1.4f, .05f, .02f);
        s.Ink(Red, DeepRed).At(0, 0, -.05f).Ball(.22f);
    }) { HasSpot = false };

    /// <summary>
    /// Turn(90, 0, 0) stands the ring upright, so that its axis is the z axis about which Turning
    /// spins it. A paddle is .95 long around radius .52 and so runs from near the hub to just
    /// outside the rim.
    /// </summary>
    private static readonly Model MillWheel = new("MillWheel", s =>
    {
        s.Ink(WoodShade, DarkWood).Turn(90, 0, 0).Ring(.78f, .09f).Ball(.18f);
        foreach (var at in Strew.Ring(8, .52f))
            s.Ink(Wood, Wood).At(at.X, at.Z, 0).Turn(0, 0, -at.Turn).Box(.11f, .95f, .42f, .03f);
    }) { HasSpot = false };

    /// <summary>
    /// GrandAppleTree and Ducks build their Model by hand because they need settings that Of leaves
    /// alone. The smoke of Cottage and FerryHouse starts at (-.8, 3.5, .6), the top of Chimney.
    /// Watermill moves its house back by .45 to make room for the wheel and the basin in front.
    /// </summary>
    public static readonly Landmark
        GrandAppleTree = new(new Model("GrandAppleTree", Trees.GrandAppleTree) { IsLarge = true, StandsOut = true, Sway = .012f }),
        Cottage = Of("Cottage", s => s.Placed(0, 0, 0, 1, house => House(house, Cream, Tile, TileShade)).Placed(0, 0, 0, 1, Chimney))
            with { Life = place => Smoke(place, -.8f, 3.5f, .6f) },
        FerryHouse = Of("FerryHouse", s => s
            .Placed(0, 0, 0, 1, house => House(house, White, MeadowModels.Hay, MeadowModels.HayShade)).Placed(0, 0, 0, 1, Chimney))
            with { Life = place => Smoke(place, -.8f, 3.5f, .6f) },
        Watermill = Of("Watermill", s => s
            .Placed(0, 0, .45f, 1, house => House(house, Cream, 0x6C9CD8, 0x4F78B8)).Placed(0, 0, 0, 1, MillRace))
            with { Life = place => Turning(place, MillWheel, new Vector3(1, .95f, -1.25f), -40) },
        Windmill = Of("Windmill", s => s
            .Ink(White, BoneShade).Lathe(12, (1.5f, 0), (1.05f, 2.9f)).Ink(Rock, RockShade).Lathe(12, (1.58f, 0), (1.48f, .5f))
            .Ink(Tile, TileShade).Lathe(12, (1.3f, 2.8f), (.9f, 3.6f), (0, 4.2f))
            .Ink(WoodShade, DarkWood).At(0, .6f, -1.42f).Turn(8, 0, 0).Box(.7f, 1.2f, .2f, .1f))
            with { Life = place => Turning(place, Sails, new Vector3(0, 3, -1.45f), 30, lean: 24) },
        Lighthouse = Of("Lighthouse", s =>
        {
            // Four bands of .8 make the tower. A band ends with the radius at which the next one
            // begins, such as 1.18 at a height of .8, so the wall has no steps. The last band ends
            // at .82 and 3.2, inside the gallery that follows.
            for (var i = 0; i < 4; i++)
                s.Ink(i % 2 == 0 ? White : 0xE8505B, i % 2 == 0 ? Cream : Red)
                    .Lathe(14, (1.3f - i * .12f, i * .8f), (1.18f - i * .12f, i * .8f + .8f));
            s.Ink(IronShade, Socket).Lathe(14, (.8f, 3.1f), (1.15f, 3.25f), (1.15f, 3.35f), (0, 3.35f));
            s.Glow(0xFFE08A).Lathe(8, (.55f, 3.35f), (.55f, 4.2f)).Ink(0xE8505B, Red).Lathe(10, (.7f, 4.2f), (0, 4.9f));
            s.Ink(WoodShade, DarkWood).At(0, .5f, -1.22f).Turn(8, 0, 0).Box(.6f, 1, .2f, .1f);
        }),
        Haystacks = Of("Haystacks", s =>
        {
            // The upper tier starts at 1.05 with a radius of .95, where the lower one has narrowed
            // to about .875. The overhang covers the lower tier's open top.
            foreach (var (x, z, size) in new[] { (-.6f, .5f, 1.15f), (.9f, -.6f, .8f) })
                s.Placed(x, 0, z, size, stack => stack.Ink(MeadowModels.Hay, MeadowModels.HayShade)
                    .Lathe(11, (1.05f, 0), (1.1f, .6f), (.8f, 1.2f)).Lathe(11, (.95f, 1.05f), (.55f, 1.7f), (0, 2))
                    .Ink(WoodShade).Lathe(5, (.06f, 1.9f), (.05f, 2.4f)));
        }),
        Beehives = Of("Beehives", s =>
        {
            foreach (var at in Strew.Ring(3, 1.05f))
                s.Placed(at.X, 0, at.Z, 1, hive =>
                {
                    hive.Ink(Wood, DarkWood).At(0, .2f, 0).Box(1.25f, .4f, 1.25f, .05f);
                    // The flattened balls shrink with the square of i, with radii of .6, .565, .46
                    // and .285, which rounds the hive off towards its top.
                    for (var i = 0; i < 4; i++)
                        hive.Ink(0xFFD870, GoldShade).At(0, .55f + i * .24f, 0).Size(1, .42f, 1).Ball(.6f - i * i * .035f, 10, 6);
                    hive.Ink(Socket, Socket).At(0, .62f, -.55f).Ball(.12f, 7, 4);
                });
        }),
        Tent = Of("Tent", s => Canvas(s, 0xE8505B)),
        BlueTent = Of("Tent", s => Canvas(s, 0x5FA5F0)),
        Kiln = Of("Kiln", s => s
            .Ink(0xE0A070, MeadowModels.ClayShade)
            .Lathe(12, (1.65f, 0), (1.6f, .9f), (1.1f, 1.8f), (.55f, 2.3f), (.5f, 3), (.36f, 3), (0, 2.6f))
            .Ink(Cream, BoneShade).At(0, .5f, -1.55f).Turn(-82, 0, 0).Ring(.62f, .16f, 10).Glow(0xFF9A3C).Size(1, .3f, 1).Ball(.56f)
            .Placed(1.45f, 0, -1.4f, .8f, jar => MeadowModels.Jar(jar, Turquoise)))
            with { Life = place => Smoke(place, 0, 3, 0) },
        Pottery = Of("Pottery", s =>
        {
            // A jar is one unit high, so the size is also its height: it falls from 2 for the
            // first jar to .8 for the seventh.
            foreach (var at in Strew.Disc(7, 1.5f))
                s.Placed(at.X, 0, at.Z, 2 - at.Index * .2f, jar => MeadowModels.Jar(jar, at.Index % 2 == 0 ? Cream : Turquoise));
        }),
        Willow = Of("Willow", s =>
        {
            s.Ink(Leather, DarkWood).Lathe(8, (.7f, 0), (.36f, .5f), (.3f, 2.4f));
            foreach (var at in Strew.Disc(5, .95f))
                s.Ink(at.Index < 2 ? 0xA8D868u : 0x88C45Cu, 0x3F8850).At(at.X, 3.15f - at.Index * .12f, at.Z)
                    .Size(1, .7f, 1).Ball(.8f, 9, 5, .3f);
            // Strands 8 and 9 of 17 would hang at about 169 and 191 degrees, on either side of the
            // front. Leaving them out opens the curtain and shows the trunk.
            foreach (var at in Strew.Ring(17, 1.42f).Where(at => at.Index is not (8 or 9)))
                s.Ink(at.Index % 2 == 0 ? 0x98D064u : 0x74B858u, 0x3F8850).At(at.X, 2.75f, at.Z).Turn(-7, at.Turn, 0).Size(1, 1, .6f)
                    .Lathe(5, (0, -1.5f - at.Luck), (.3f, -.6f), (0, .25f));
        }),
        FrogQueen = Of("FrogQueen", s =>
        {
            s.Placed(0, 0, 0, 2, MeadowModels.Frog).Ink(Gold, GoldShade).At(0, 3.1f, .35f).Lathe(10, (.5f, 0), (.6f, .4f), (0, .3f));
            // The points keep the gold of the crown. They share its offset of .35 in z and start
            // at 3.45, just below its rim at 3.5.
            foreach (var at in Strew.Ring(6, .52f))
                s.At(at.X, 3.45f, at.Z + .35f).Turn(14, at.Turn, 0).Spike(.17f, .55f, 5);
        }),
        GreatCairn = Of("GreatCairn", s => s.Placed(0, 0, 0, 2.3f, Wayside.Pile).Placed(1.2f, 0, -1.1f, .7f, Wayside.Pile)),
        Boat = new(Shore.Boat) { Floats = true },
        Ducks = new(new Model("Ducks", s =>
        {
            // The size also chooses the ink: the duck of full size is white, and the smaller ones
            // are yellow.
            foreach (var (x, z, size) in new[] { (-.9f, .3f, 1f), (.2f, -.1f, .5f), (.9f, .2f, .5f), (1.5f, -.3f, .5f) })
                s.Placed(x, 0, z, size, duck =>
                    duck.Ink(size < 1 ? 0xFFE14D : White).At(0, .14f, 0).Size(1.35f, .8f, 1).Ball(.38f)
                    .At(.4f, .25f, 0).Turn(0, 0, -55).Spike(.16f, .34f)
                    .At(-.36f, .6f, 0).Ball(.24f).Ink(Eye, Eye).At(-.44f, .7f, -.19f).Ball(.045f, 5, 3)
                    .Ink(0xFF9A3C).At(-.62f, .56f, 0).Size(1.5f, .5f, 1).Ball(.11f, 7, 4));
        }) { IsLarge = true, HasSpot = false }) { Floats = true },
        GreatLily = Of("GreatLily", s =>
        {
            s.Ink(0x7CD25B, 0x4F9B58).Lathe(24, (1.8f, 0), (1.85f, .16f), (1.7f, .07f), (0, .07f));
            foreach (var at in Strew.Ring(14, .6f))
                s.Painted(vein => vein.Ink(0x58A850, 0x58A850).At(at.X, .08f, at.Z).Turn(0, at.Turn, 0).Leaf(0, 1.1f, .09f));
            // The inner petals get Index -1, since their own numbers would clash with those of the
            // outer ring. The loop tells them apart by the sign: inner ones are white and tilt by
            // 32 degrees, outer ones are pink and tilt by 62.
            foreach (var at in Strew.Ring(9, .25f).Concat(Strew.Ring(6, .1f, start: 20).Select(inner => inner with { Index = -1 })))
                s.Ink(at.Index < 0 ? White : 0xFFC4DC, 0xF58CB8)
                    .At(at.X, .15f, at.Z).Turn(at.Index < 0 ? 32 : 62, at.Turn, 0).Size(1, 1, .4f)
                    .Lathe(6, (.1f, 0), (.34f, .55f), (0, 1.15f));
            s.Ink(Gold, GoldShade).At(0, .5f, 0).Ball(.28f);
        }) with { Floats = true };

    /// <summary>A chute pours over the wheel into a basin of stone, so the mill needs no river.</summary>
    private static void MillRace(Sculptor s)
    {
        const uint water = 0x8FE3F2, depth = 0x4DBAD8;
        s.Ink(depth, depth).At(1, .12f, -1.45f).Box(1.9f, .24f, 1, .02f);
        foreach (var at in Strew.Ring(3, .3f))
            s.Ink(White, water).At(1.5f + at.X, .24f, -1.6f + at.Z * .4f).Size(1, .3f, 1).Ball(.17f, 8, 4);
        for (var i = 0; i < 4; i++)
            s.Ink(Rock, RockShade).At(.22f + i * .52f, .17f, -1.9f).Turn(0, i * 7 - 9, 0).Box(.5f, .36f, .26f, .07f);
        // These side stones set no ink and so depend on following the front row, whose rock colour
        // they keep.
        foreach (var x in new[] { .04f, 1.92f })
            s.At(x, .17f, -1.4f).Turn(0, 4, 0).Box(.24f, .36f, .8f, .07f);
        s.Ink(Wood, WoodShade).At(1, 1.84f, -1).Box(.5f, .08f, .7f, .02f).At(.76f, 1.93f, -1).Box(.07f, .24f, .72f, .02f)
            .At(1.24f, 1.93f, -1).Box(.07f, .24f, .72f, .02f);
        // The stream leaves the chute, passes over the wheel and comes down on its right. Its z of
        // about -1.46 is the front edge of the paddles, -1.25 - .21, so it has to move along with
        // the axle given in Watermill.
        s.Ink(water, water).At(0, 0, 0).Tube(6, (1, 1.92f, -.8f, .16f), (1.1f, 1.94f, -1.28f, .16f), (1.62f, 1.6f, -1.42f, .13f),
            (1.84f, 1, -1.46f, .11f), (1.8f, .2f, -1.46f, .14f));
    }

    /// <summary>A round tent with stripes and a pennant.</summary>
    private static void Canvas(Sculptor s, uint stripe)
    {
        const int panels = 12;
        // Gives corner i of the tent at the given radius and height, 30 degrees from the next.
        // Corner 12 falls on corner 0 again, so the last panel closes the circle.
        Vector3 Rim(int i, float radius, float y) =>
            new(MathF.Sin(i * MathF.Tau / panels) * radius, y, MathF.Cos(i * MathF.Tau / panels) * radius);
        // A panel has one triangle for the roof and two for the wall, which share a diagonal. The
        // wall ends at 1.45, just under the canvas, which is at about 1.48 above that radius. The
        // number of panels must stay even, or two of the same colour would meet where the circle
        // closes.
        for (var i = 0; i < panels; i++)
            s.Ink(i % 2 == 0 ? stripe : Cream).Triangle(Rim(i, 1.8f, 1.25f), Rim(i + 1, 1.8f, 1.25f), new(0, 2.9f, 0), .6f, .6f)
                .Triangle(Rim(i, 1.6f, 0), Rim(i + 1, 1.6f, 0), Rim(i + 1, 1.55f, 1.45f), 0, 0)
                .Triangle(Rim(i, 1.6f, 0), Rim(i + 1, 1.55f, 1.45f), Rim(i, 1.55f, 1.45f), 0);
        s.Ink(Socket, Socket).At(0, .5f, -1.52f).Box(.95f, 1, .2f, .05f, taper: .3f);
        s.Ink(WoodShade).At(0, 2.8f, 0).Lathe(5, (.06f, 0), (.05f, .8f)).Ink(Gold, Gold).At(.3f, 3.4f, 0).Box(.6f, .32f, .05f, .02f);
    }
}
