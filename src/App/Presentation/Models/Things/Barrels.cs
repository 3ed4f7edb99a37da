/*
 * Sculpts the powder barrel, the bomb, the charge on a crate and the meteor, along with the debris
 * of barrels and bombs. Each model is a static field with a delegate that adds its shapes to a
 * Sculptor. Barrel, bomb and charge end with Wick, which takes the height at which the fuse sits.
 * Stump and Splinters build debris from a seed, and Staves and Shells hold two variants of each.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The models of everything that explodes, and of what is left of it.</summary>
public static class Barrels
{
    private const uint Stave = 0xD0583F, StaveShade = 0x8A2B36, Black = 0x565070, Soot = 0x2A2140, Charred = 0x6A4038;

    public static readonly Model Powder = new("Barrel", s =>
    {
        // The last point lies at 1.16, below the rim at 1.2, so the lid is sunk; the wick starts
        // at that height.
        s.Ink(Stave, StaveShade).Lathe(16, (0, 0), (.48f, 0), (.53f, .08f), (.65f, .6f), (.53f, 1.12f), (.48f, 1.2f), (0, 1.16f));
        // The radii follow the bulge: the wall is about .567 wide at height .24 and .562 at .98,
        // so both hoops stand just proud of it. Change them along with the profile.
        s.Ink(Iron, IronShade).At(0, .24f, 0).Ring(.575f, .05f, 16).At(0, .98f, 0).Ring(.57f, .05f, 16);
        s.Ink(DarkWood).At(0, 1.2f, 0).Ring(.48f, .055f, 16);
        s.Ink(0xFFC652, 0xE9A53C).At(0, .62f, -.62f).Turn(0, 0, 45).Box(.38f, .38f, .08f, .03f);
        // A bar above a dot makes an exclamation mark. It is centred at -.665 because the plate's
        // front lies at -.62 - .04 = -.66.
        s.Ink(Eye, Eye).At(0, .67f, -.665f).Box(.065f, .2f, .03f, .02f).At(0, .5f, -.665f).Ball(.04f, 6, 4);
        Wick(s, 1.16f);
    }) { StandsOut = true };

    public static readonly Model Bomb = new("Bomb", s =>
    {
        s.Ink(Black, Soot).At(0, .55f, 0).Ball(.57f, 20, 12);
        s.Painted(face => face.Ink(0xC8C4E4, 0x8E8AAC).At(-.26f, .98f, -.12f).Turn(0, 0, 30).Size(1.3f, .45f, .8f).Ball(.13f, 9, 5)
            .Ink(Bone, Bone).At(0, .74f, -.46f).Turn(22, 0, 0).Size(1, .9f, .45f).Ball(.24f, 12, 7)
            .At(0, .53f, -.55f).Box(.24f, .16f, .08f, .03f)
            .Both(eye => eye.Ink(Soot, Soot).At(.095f, .76f, -.55f).Size(1, 1.1f, .5f).Ball(.068f, 8, 5)));
        // At the collar's radius of .15 the ball's surface is at about 1.10, so a base at 1.08
        // leaves no gap.
        Wick(s, 1.08f);
    }) { StandsOut = true };

    /// <summary>Marks a plain crate that will explode: a strap, and three sticks of powder on the lid.</summary>
    public static readonly Model Charge = new("Charge", s =>
    {
        s.Ink(Stave, StaveShade).At(0, .6f, 0).Box(1.28f, .26f, 1.28f, .04f);
        foreach (var z in new[] { -.25f, 0, .25f })
            s.Ink(0xF0584E, 0xF0584E).At(0, 1.26f, z).Turn(0, 0, 90).Lathe(9, (0, -.42f), (.13f, -.41f), (.13f, .41f), (0, .42f));
        // The sticks reach .25 + .13 = .38 to either side, so a band .82 deep encloses them.
        s.Ink(Black, Soot).At(0, 1.27f, 0).Box(.16f, .3f, .82f, .05f);
        Wick(s, 1.32f);
    }) { HasSpot = false, StandsOut = true };

    /// <summary>A glowing core that shows through the cracks of its crust.</summary>
    public static readonly Model Meteor = new("Meteor", s =>
    {
        s.Glow(0xFFB02E).At(0, .7f, 0).Ball(.74f, 14, 9);
        for (var i = 0; i < 16; i++)
        {
            // Equal steps in height, from .94 down to -.94, and turns of 2.4 radians, close to the
            // golden angle, spread the 16 plates evenly over the ball.
            var (height, (sine, cosine)) = (1 - (i + .5f) / 8, MathF.SinCos(i * 2.4f));
            // The plates' middles lie .54 from the core's middle. With radii of .33 to .38 they
            // reach .87 to .92, past the core's .74, and the glow shows between them.
            var aside = MathF.Sqrt(1 - height * height) * .54f;
            s.Ink(i % 3 == 0 ? 0x8A6A6Eu : 0x6A5260u, 0x4A3040).Carved(plate => plate
                .At(sine * aside, .7f + height * .54f, cosine * aside).Turn(i * 50, i * 80, 0).Ball(.33f + i % 3 * .025f, 6, 5));
        }
    }) { HasSpot = false, StandsOut = true };

    /// <summary>The fire that a meteor drags behind, along +z from its middle.</summary>
    public static readonly Model MeteorFlame = new("MeteorFlame", s =>
    {
        // Built around the origin, whereas the meteor's middle is at height .7, so the two need
        // different offsets to line up.
        s.Glow(0xFF5A24, .8f).Turn(90, 0, 0).Lathe(12, (0, .7f), (.6f, .9f), (.68f, 1.6f), (.48f, 2.8f), (0, 5.5f));
        foreach (var at in Strew.Ring(5, .46f))
            s.Glow(at.Index % 2 == 0 ? 0xFFD65Au : 0xFF9A2Eu).At(at.X, at.Z, .8f).Turn(90, 0, 0)
                .Lathe(7, (0, 0), (.3f, .7f), (0, 2.4f + at.Luck * 1.4f));
    }) { CastsShadow = false, StandsOut = true };

    public static readonly Model[] Staves = [Stump(1), Stump(2)];
    public static readonly Model[] Shells = [Splinters(3), Splinters(4)];

    private static void Wick(Sculptor s, float height) => s
        .Ink(0x6A6480, Soot).At(0, height, 0).Lathe(8, (.15f, 0), (.14f, .12f), (0, .12f))
        .Ink(Cream).Tube(5, (0, .1f, 0, .045f), (.04f, .26f, 0, .04f), (.16f, .34f, .02f, .035f));

    /// <summary>The charred bottom of a barrel with the stubs of its staves, low enough to walk over, and two staves beside it.</summary>
    private static Model Stump(int seed) => new("Stump", s =>
    {
        // Created inside the delegate with a fixed seed, so the same stump results each time. An
        // added draw changes all later ones.
        var random = new Random(seed);
        s.Ink(0x4A3A48, Soot).Lathe(12, (0, 0), (.46f, 0), (.46f, .05f), (0, .05f));
        for (var i = 0; i < 10; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 10);
            // Between .1 and .32; placing the stave at half its height keeps its foot near the
            // ground.
            var height = .1f + .22f * random.NextSingle();
            s.Ink(i % 3 == 0 ? Charred : 0x9A4A3Cu, Soot).At(sine * .47f, height / 2, cosine * .47f).Turn(14, i * 36, 0)
                .Box(.28f, height, .08f, .02f);
        }
        for (var i = 0; i < 2; i++)
        {
            var (sine, cosine) = MathF.SinCos(seed + i * 2.3f);
            s.Ink(i == 0 ? Charred : 0x9A4A3Cu, Soot).At(sine * .9f, .04f, cosine * .9f).Turn(0, random.Next(180), 0)
                .Box(.24f, .07f, .6f, .02f);
        }
    }) { CastsShadow = false };

    /// <summary>What is left of a bomb's iron shell.</summary>
    private static Model Splinters(int seed) => new("Splinters", s =>
    {
        const float length = .26f;
        var random = new Random(seed);
        for (var i = 0; i < 6; i++)
        {
            // The shift stays below .7, less than the step of 1.05, so the pieces keep their order
            // around the circle.
            var (sine, cosine) = MathF.SinCos(i * 1.05f + random.NextSingle() * .7f);
            var away = length * (.6f + random.NextSingle());
            s.Ink(Black, Soot).At(sine * away, .05f, cosine * away).Turn(4, i * 60 + random.Next(50), 6)
                .Box(.2f, .07f, length * (.6f + .4f * random.NextSingle()), .02f);
        }
        s.Ink(0x7C86A0, Soot).At(.1f, .07f, 0).Turn(6, 0, 4).Ring(length * .6f, .04f, 12);
    }) { CastsShadow = false };
}
