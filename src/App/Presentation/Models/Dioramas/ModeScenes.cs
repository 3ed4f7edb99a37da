/*
 * Composes the stills for the game modes from private models, shared props and posed figures. Each
 * still passes a build action to Scene, which gives all of them the same tilt, span, shift and
 * outline. Five of them start from a Lawn in one of two colourings, while Endless stands on the
 * islands of the road model. Props are placed by plain coordinates that repeat numbers from inside
 * the models, so moving a part of a model means moving what stands on it too.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.DioramaProps;
using static Cairnfall.App.Presentation.IslandGrounds;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The pictures on the cards of the game modes. They stand on a lawn that fills the card's lower part.</summary>
public static class ModeScenes
{
    private const float Span = 8.6f;

    private static readonly Model meadow = Lawn(Grass, 0xA2DF5E), woodsFloor = Lawn(WoodsFloor, 0x78C266);

    private static readonly Model snores = new("Snores", s =>
    {
        // Three letters grow from .4 to .72 as they climb to the right.
        foreach (var (x, y, size) in new[] { (0f, 0f, .4f), (.6f, .55f, .55f), (1.3f, 1.25f, .72f) })
        {
            // Two level bars and a slanted one form a Z. At 50 degrees, a length of 1.2 * size
            // rises about .92 * size, which nearly spans the distance of one size between the
            // bars.
            s.Glow(0xFFF8E8, .6f).At(x, y + size / 2, 0).Box(size, size * .28f, .12f).At(x, y - size / 2, 0).Box(size, size * .28f, .12f)
                .At(x, y, 0).Turn(0, 0, 50).Box(size * 1.2f, size * .28f, .12f);
        }
    }) { CastsShadow = false };

    /// <summary>
    /// Flat patches need a height of their own or they would flicker through each other. The lawn's
    /// light spots lie at .01, so the pond builds up from .02 to .04, and OtherBoss floats its
    /// lilies at .06.
    /// </summary>
    private static readonly Model pond = new("BossPond", s => s.Patch(0x3F8F6A, 0, -.2f, 3.9f, 2.9f, .02f)
        .Patch(0x3FB4C8, 0, -.2f, 3.7f, 2.7f, .03f)
        .Patch(0x7FDCE4, -1.4f, -1.6f, 1, .4f, .04f).Patch(0x7FDCE4, 2.2f, -.9f, .8f, .3f, .04f));

    private static readonly Model arena = new("Arena", s => s.Patch(SandEdge, 0, 0, 2.9f, 2.9f, .03f).Patch(Sand, 0, 0, 2.75f, 2.75f, .04f)
        .InkCairn().Around(18, 2.85f, (x, z, _) => s.Stone(x, .08f, z, .32f)));

    private static readonly Model notice = new("Notice", s =>
    {
        Greenhollow.Walk(s, (-4.5f, -2.4f, .9f), (-1, -2.2f, .9f), (4, -3.6f, .9f));
        s.Ink(Leather, DarkWood).At(0, 2.6f, .3f).Box(.55f, 5.4f, .5f, .1f);
        // The boards are .76 high and .8 apart, which leaves gaps of .04. The remainders shift
        // every second board by .1 and tilt the four by -1, 0, 1 and -1 degrees.
        for (var i = 0; i < 4; i++)
            s.Ink(i % 2 == 0 ? 0xC99258u : 0xBA8149u, WoodShade)
                .At(i % 2 * .1f, 1.95f + i * .8f, 0).Turn(0, 0, i % 3 - 1).Box(3.3f, .76f, .2f);
        s.Both(roof => roof.Ink(0xEE6248, 0xB03A38).At(1, 5.05f, 0).Turn(0, 0, -18).Box(2.25f, .22f, 1, .08f));
        s.Ink(0xFFF3D5, 0xF0D8A8).At(0, 3.1f, -.16f).Turn(0, 0, -3).Box(2.3f, 2.7f, .06f, .03f);
        // Smaller z is nearer to the viewer. The paper lies at -.16, the dark print at -.2 and the
        // pale details at -.24, so each layer shows in front of the one before.
        s.Painted(ink =>
        {
            ink.Ink(0x6B3F2C, 0x6B3F2C).At(0, 3.45f, -.2f).Size(.62f, .55f, .04f).Ball(1, 18, 8)
                .At(0, 2.95f, -.2f).Box(.62f, .4f, .06f, .03f)
                .Both(horn => horn.At(.45f, 3.7f, -.2f).Turn(0, 0, -35).Size(1, 1, .2f).Spike(.18f, .62f))
                .At(-.03f, 2.4f, -.2f).Box(1.6f, .14f, .05f).At(-.04f, 2.1f, -.2f).Box(1.1f, .14f, .05f);
            ink.Ink(0xFFF3D5, 0xFFF3D5)
                .Both(eye => eye.At(.25f, 3.4f, -.24f).Size(1, 1.1f, .2f).Ball(.17f).At(.11f, 2.86f, -.24f).Box(.06f, .24f, .03f));
        });
        s.Ink(Red, DeepRed).At(.85f, 2.05f, -.22f).Size(1, 1, .3f).Ball(.28f)
            .Ink(Wood).Pole(.05f, new(-.8f, 4.2f, -.1f), new(-1.6f, 4.5f, -1.3f))
            .Ink(Leaf).At(-1.55f, 4.48f, -1.22f).Turn(-60, 34, 0).Size(.4f, 1, 1).Spike(.22f, .5f);
    });

    /// <summary>
    /// The profile is narrowest, .28, at height 1, where the red ring of radius .3 sits as a
    /// string. It ends on the axis at 1.2, below the rim at 1.3, so the mouth sinks in. A coin at
    /// 130 degrees leans by 130 % 25 = 5, one at 160 by 10.
    /// </summary>
    private static readonly Model purse = new("Purse", s => s
        .Ink(0xC8905A, DarkLeather).Lathe(14, (0, 0), (.62f, .08f), (.7f, .5f), (.28f, 1), (.46f, 1.3f), (0, 1.2f))
        .Ink(Red).At(0, 1, 0).Ring(.3f, .07f)
        .Ink(Gold, GoldShade).Around(5, .95f, (x, z, angle) => s.At(x, .1f, z).Turn(angle % 25, angle, 0)
            .Lathe(12, (0, -.05f), (.27f, -.05f), (.27f, .05f), (0, .05f)), 130, 150));

    private static readonly Model risingCairn = new("RisingCairn", s =>
    {
        s.Patch(0x7FE8C8, 0, 0, 2.5f, 2.5f, .03f).Painted(dash => dash.Glow(White).Around(14, 2.5f, (x, z, angle)
            => dash.At(x, .05f, z).Turn(0, angle, 0).Box(.66f, .04f, .17f)));
        // The stones shrink as they rise, and x swings from side to side to make the stack look
        // balanced by hand.
        foreach (var (x, y, radius) in
            new[] { (0f, .55f, 1.6f), (.1f, 1.6f, 1.25f), (-.15f, 2.85f, .98f), (.25f, 4, .72f), (-.1f, 5, .46f) })
        {
            s.Ink(0xF0EAF4, 0x8A84A8).Stone(x, y, 0, radius, .48f);
            // Place and size of the rune follow the radius, so it stays at the front of its stone:
            // on the lowest, with 1.6, it sits at z -1.28 and is about .45 wide.
            s.Painted(rune =>
                rune.Glow(0x3FE8C8).At(x, y + radius * .1f, -radius * .8f).Turn(20, 0, 45).Box(radius * .28f, radius * .28f, .2f));
        }
        // The sweep of 940 degrees goes round more than twice, and the height grows with the
        // angle, so the gems climb in a spiral: y is 1 at 0 degrees and 3 at 460.
        s.Painted(spark => spark.Glow(0xDFFFF4).Around(11, 1.7f, (x, z, angle) => spark.Carved(gem
            => gem.At(x, 1 + angle / 230, z).Size(.7f + angle % 3 * .2f).Lathe(4, (0, -.22f), (.12f, 0), (0, .22f))), 0, 940));
    });

    private static readonly Model road = new("EndlessRoad", s =>
    {
        (float X, float Y, float Z, float Radius)[] isles =
            [(-.3f, -.2f, -2, 2.3f), (1.7f, 1, .8f, 1.4f), (-1.7f, 2.1f, 3, 1), (.6f, 3, 5.2f, .65f)];
        foreach (var (index, (x, y, z, radius)) in isles.Index())
        {
            // The profile is drawn for a radius of 1 and scaled, so one shape serves each isle,
            // and the rock below reaches down by one radius.
            s.Ink(Grass, GrassShade).At(x, y, z).Size(radius).Lathe(20, (.92f, -.16f), (1, -.08f), (.94f, 0), (0, 0));
            s.Ink(Crag, CragShade).Carved(rock => rock.At(x, y, z).Size(radius).Lathe(8, (0, -1), (.6f, -.6f), (.92f, -.12f)));
            s.Patch(Sand, x, z, radius * .55f, radius * .7f, y + .02f);
            // The last isle has no successor, so the second condition keeps it from reading past
            // the end of the array.
            for (var i = 0; i < 6 && index + 1 < isles.Length; i++)
            {
                // Planks cover only shares .26 to .81 of the way between two middles, since the
                // isles themselves fill the ends. Height uses i / 5 instead, so the first plank is
                // level with this isle and the last with the next. From the first isle to the
                // second, x runs from .22 to 1.32, y from -.26 to .94 and the width from about
                // 1.28 to .97. Atan2 takes x before z because a turn is measured from the z axis,
                // here about 35.5 degrees.
                var (next, share) = (isles[index + 1], .26f + i * .11f);
                var wide = float.Lerp(radius, next.Radius, share);
                s.Ink(0xF8DCA4, SandEdge)
                    .Block(float.Lerp(x, next.X, share), float.Lerp(y, next.Y, i / 5f) - .06f, float.Lerp(z, next.Z, share),
                    new(wide * .62f, .16f, .44f), Angles.Degrees(MathF.Atan2(next.X - x, next.Z - z)), 1);
            }
        }
    });

    private static readonly Model roadClouds =
        new("RoadClouds", s => s.Ink(White, 0xB8CCF4).Cloud(-2.6f, -1.3f, -3, 1.1f).Cloud(2.4f, -1.4f, -3, 1.2f)
        .Cloud(0, -1.9f, -3.6f, 1).Cloud(3.2f, -.2f, 1, .8f).Cloud(-3, .7f, 2.5f, .75f)
        .Cloud(1.6f, 2.5f, 6, .7f).Cloud(-.9f, 2.7f, 6.5f, .55f))
    {
        HasOutline = false, CastsShadow = false,
    };

    public static readonly Still Boss = Scene(set => set.Put(woodsFloor).Pose(Troll.Figure, new(0, 0, -.4f), 1.15f, 184, "Asleep", .4f)
        .Put(snores, 1.2f, 4.2f, -1).Put(RustTree, -3, 0, 3, 1.4f).Put(DarkTree, 3.2f, 0, 3.2f, 1.25f)
        .Sow(Plants.Mushroom, 3.4f, (-2.6f, -2), (-2, -2.7f), (2.7f, -2.2f)).Sow(Plants.Fern, 2.2f, (-3, -.6f), (1.6f, -3.2f)));

    public static readonly Still OtherBoss = Scene(set => set.Put(woodsFloor).Put(pond)
        .Pose(Frog.Queen(FrogSkin.All[0]), new(.1f, .1f, 0), 1.3f, 176, "Asleep", .4f).Put(snores, 1.5f, 3.9f, -1)
        .Pose(Frog.Child(FrogSkin.All[0]), new(-2.1f, .12f, -2.3f), .58f, 160).Put(Shore.Lily, -1.9f, .06f, -2.6f, 2.2f, 90)
        .Put(Shore.Lily, 2.3f, .06f, -2, 1.5f).Put(Shore.Reeds, 3, 0, 1.4f, 2).Put(Shore.Reeds, -3.1f, 0, 1, 2.2f, 60)
        .Put(DarkTree, -2.8f, 0, 3.4f, 1.3f).Put(RustTree, 3.1f, 0, 3.6f, 1.25f));

    /// <summary>
    /// The two enemies stand about 3.3 from the middle, outside the stones at 2.85, and are turned
    /// 65 degrees to either side of 180 so that they face inwards.
    /// </summary>
    public static readonly Still Waves =
        Scene(set => set.Put(meadow).Put(arena).Pose(Warrior.Figure, new(0, .1f, -.4f), 1.55f, 170, "Win", 1.3f)
        .Put(RedBanner, -1.3f, 0, 3, 1.5f).Put(BlueBanner, 1.2f, 0, 3, 1.5f).Put(BlueBanner, -3, 0, 1.2f, 1.4f)
        .Put(RedBanner, 3, 0, 1.2f, 1.4f, 180)
        .Pose(Skeleton.Figure, new(-2.4f, 0, -2.3f), 1, 115).Pose(SpearMan.Figure, new(2.5f, 0, -2.2f), 1, 245));

    public static readonly Still Bounty = Scene(set => set.Put(meadow).Put(notice, .6f, 0, .4f, 1, 8).Put(Trees.Green, -3, 0, 3.2f, 1.4f)
        .Pose(Hunter.Figure, new(-2, 0, -2), 1.3f, 140).Put(Bush, 3, 0, 0, 1.4f).Put(purse, 1.9f, 0, -2)
        .Sow(Daisies, 1.4f, (0, -3), (3, -2.2f), (.4f, -1.8f)));

    public static readonly Still Cairns = Scene(set => set.Put(meadow).Put(risingCairn, .4f, 0, .5f).Put(Pine, -3.1f, 0, 3, 1.3f)
        .Put(Pine, 3.3f, 0, 3.4f, 1.05f).Pose(Shaman.Figure, new(-2, 0, -2), 1.25f, 150, "Win", .3f).Light(Spirit, .4f, 1, -1.2f, 4, .6f)
        .Sow(BlueFlowers, 1.4f, (2.6f, -2.4f), (1.9f, -3), (-.2f, -3.2f)));

    /// <summary>
    /// Heights and places repeat the isles table in road: the wizard stands on the first isle at y
    /// -.2, the pines on the second at 1 and the third at 2.1.
    /// </summary>
    public static readonly Still Endless =
        Scene(set => set.Put(road).Put(roadClouds).Pose(Wizard.Figure, new(-.9f, -.2f, -2.1f), 1.15f, 150)
        .Put(Pine, 2.3f, 1, .9f, .6f).Put(Pine, -2.2f, 2.1f, 3, .42f).Put(Lantern.Model, 1.2f, -.2f, -2, 1.1f)
        .Put(Star, .5f, 4.1f, 5.5f, .6f)
        .Put(Star, -2.5f, 4.6f, 2, .26f).Put(Star, 2.6f, 4.2f, 2, .3f));

    private static Still Scene(Action<SceneObject> build) => new(build) { Down = 20, Span = Span, Shift = new(0, -.28f), Outline = 3.5f };

    /// <summary>
    /// Centred at z -2 and stretched by 1.3, the lawn is about 17 units wide, roughly twice the 8.6
    /// units that the picture shows in height, so its sides stay outside a card of ordinary shape.
    /// </summary>
    private static Model Lawn(uint grass, uint light) => new("Lawn", s => s
        .Ink(grass, grass).At(0, 0, -2).Size(1.3f, 1, 1).Lathe(40, (6.6f, -.4f), (6.4f, -.05f), (6, 0), (0, 0))
        .Patch(light, -2, -3.4f, 1.8f, 1.1f, .01f).Patch(light, 2.4f, -.6f, 1.6f, 1.4f, .01f));
}
