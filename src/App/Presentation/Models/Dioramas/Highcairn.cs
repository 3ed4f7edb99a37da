/*
 * Composes the mountain scenes in the clouds. The private fields are models sculpted around their
 * own origin, and each public method calls InClouds on the given set, then puts its models, props
 * and lamps at fixed places. Many shapes here come from loops in which one index drives position,
 * height and turn at once, so a changed factor moves the whole row. Things that stand on rocks,
 * hang in the air or light a model have coordinates worked out from that model's sizes and must
 * follow it.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.DioramaProps;
using static Cairnfall.App.Presentation.IslandGrounds;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The five peaks above the clouds, and the stair that follows them. Each leaves its front left free for the cairn.</summary>
internal static class Highcairn
{
    private const uint Sandstone = 0xF0DCBC, SandstoneShade = 0xB0907C, Ember = 0xFF7A2E;

    private static readonly Model steps = new("GoatSteps", s =>
    {
        s.Ink(Crag, CragShade).Block(1.5f, 0, 1.6f, new(3.1f, 3, 2.8f), 10, .72f).Block(-1.2f, 0, 2, new(2.6f, 2, 2.4f), -12, .75f)
            .Block(2.9f, 0, .1f, new(1.5f, 1.3f, 1.7f), 25, .75f).Stone(2.3f, .2f, -1.6f, .5f);
        // Each cap of grass lies at the top of one of the three blocks: 3, 2 and 1.3.
        s.Ink(0xE4D674, DryShade).Clump(1.5f, 2.98f, 1.6f, 1.3f, .18f).Clump(-1.2f, 1.98f, 2, 1.1f, .2f).Clump(2.9f, 1.3f, .1f, .72f, .22f);
        for (var i = 0; i < 8; i++)
        {
            // The sine bends the flight sideways while z runs from -2.5 to .72 and the height from
            // .2 to 2.72. With its tread of .17, the last step ends at 2.89, just under the top of
            // the large rock.
            var (x, z, height) = (.3f - .75f * MathF.Sin(i * .5f), i * .46f - 2.5f, .2f + i * .36f);
            s.Ink(0xA08C98, CragShade).Block(x, 0, z + .05f, new(1.4f, height, .6f), i * 5 - 16, 1);
            s.Ink(0xFFF0D4, 0xE0C4A4).Block(x, height, z, new(1.55f, .17f, .66f), i * 5 - 16, 1);
        }
    });

    private static readonly Model goat = new("Goat", s =>
    {
        s.Ink(0xFFFBF0, 0xC8BED4).At(0, .8f, 0).Size(.85f, .85f, 1.3f).Ball(.42f, 12, 8).At(0, 1, -.5f).Turn(-35, 0, 0).Spike(.1f, .3f)
            .Pole(.19f, new(0, .9f, .35f), new(0, 1.3f, .52f)).At(0, 1.42f, .64f).Turn(15, 0, 0).Size(.9f, .9f, 1.3f).Ball(.27f, 12, 8)
            .At(0, 1.22f, .82f).Turn(175, 0, 0).Spike(.1f, .36f);
        s.Both(side => side.Ink(0xFFFBF0, 0x6E6080).At(.2f, .6f, .3f).Limb(.1f, .08f, .52f).At(.2f, .6f, -.3f).Limb(.11f, .08f, .52f)
            .Ink(0xFFFBF0).At(.2f, 1.5f, .5f).Turn(0, 0, -100).Spike(.08f, .28f)
            .Ink(OchreShade, Ochre)
            .At(0, 0, 0).Tube(7, (.12f, 1.6f, .6f, .1f), (.17f, 1.98f, .42f, .09f), (.22f, 2, .05f, .06f), (.25f, 1.74f, -.1f, .02f))
            .Painted(eye => eye.Ink(Eye).At(.2f, 1.5f, .76f).Ball(.05f)));
        s.Ink(Gold, GoldShade).At(0, .92f, .64f).Ball(.11f);
    });

    private static readonly Model tower = new("BrokenTower", s =>
    {
        s.Ink(0x6A5E80, 0x4A3F63).Lathe(14, (1.3f, 0), (1.2f, 2.9f), (0, 2.9f));
        for (var row = 0; row < 9; row++)
        {
            // Blocks are about 33 degrees apart, and every other row starts at 16, so joints fall
            // over the middle of the blocks below. Rows rise by .55 with blocks of .56, which
            // leaves no gap.
            s.Around(11, 1.4f - row * .025f, (x, z, angle) =>
            {
                // Decides how high the wall still stands. Around 305 degrees the limit is about
                // 8.7, so all nine rows are there; around 125, at the front right, it drops to
                // about 3.9. The remainder adds up to .8 and makes the edge ragged. The fallen
                // blocks lie on the low side.
                if (row < 6.3f - 2.4f * MathF.Sin(Angles.Radians(angle - 35)) + angle % 2 * .4f)
                    s.Ink((row + (int)angle) % 4 == 0 ? 0xD6BCA4u : Sandstone, 0xC0A28C)
                        .Block(x, row * .55f, z, new(.84f, .56f, .45f), angle, 1);
            }, row % 2 * 16);
        }
        s.Ink(Leather, DarkWood).At(0, .6f, -1.55f).Box(.9f, 1.5f, .3f, .3f, steps: 2).Ink(Socket)
            .At(-.5f, 2.5f, -1.38f).Turn(0, 20, 0).Box(.3f, .7f, .2f, .12f);
        s.Ink(WoodShade).Pole(.1f, new(-1, 3.5f, .2f), new(1.7f, 3.3f, -.3f)).Pole(.1f, new(-.6f, 3.2f, -.7f), new(.9f, 3.8f, .6f));
        s.Ink(Sandstone, SandstoneShade).Block(2.1f, 0, -1.3f, new(.85f, .55f, .5f), 30).Block(2.5f, 0, -.5f, new(.85f, .55f, .6f), -20)
            .Block(2.25f, .5f, -.9f, new(.8f, .5f, .5f), 70, lean: 14).Block(1.3f, 0, -2.9f, new(.6f, .4f, .45f), -30);
        s.Ink(Moss, 0x5E8A4A).Clump(-1.2f, .2f, -1, .55f).Clump(-1.4f, .8f, -.65f, .34f).Clump(-1.3f, 1.3f, -.7f, .24f);
    });

    private static readonly Model quarry = new("Quarry", s =>
    {
        s.Patch(0x8A7480, .7f, -.5f, 2.7f, 2.5f);
        s.Painted(lava =>
            lava.Glow(0xE84A28, .7f).Clump(.5f, 0, -.5f, 1.5f, .04f).Clump(1.4f, 0, -1.3f, .9f, .05f).Clump(-.2f, 0, -1.3f, .7f, .06f)
            .Glow(0xFF9A34, .7f).Clump(.4f, .05f, -.5f, 1.1f, .04f).Clump(1.35f, .05f, -1.25f, .55f, .06f));
        s.Ink(0x5A4458, 0x3A2A44)
            .Around(9, 1.5f, (x, z, angle) => s.Stone(.6f + x * 1.1f, .08f, z * .9f - .75f, .26f + angle % 3 * .06f, .6f));
        for (var ring = 0; ring < 2; ring++)
        {
            // Around leaves out the end of its sweep, so -70 and 168 give -70, -42, -14, 14, 42
            // and 70: a wall symmetric about the back and open to the camera. Blocks get lower
            // towards the sides, in the outer ring from about 2.3 to 1.6.
            s.Around(6, 2.2f + ring * .95f, (x, z, angle) => s.Ink(0xA898B0, 0x54466A)
                .Block(.5f + x * .92f, 0, z - .2f, new(1.2f + ring * .4f, (1 + ring * 1.5f) * (1 - MathF.Abs(angle) / 190), 1.15f), angle),
                -70, 168);
        }
        foreach (var (x, y, z, size) in
            new[] { (.4f, 1.9f, 2.5f, 1.9f), (2.2f, .6f, .7f, .85f), (1.2f, 0, -3.1f, .6f), (-1.2f, .6f, 1, .7f) })
        {
            // The middle crystal is upright and brighter. Its neighbours have .7 of its size, lean
            // 28 degrees outwards and stand .15 nearer the camera.
            for (var i = -1; i <= 1; i++)
                s.Glow(i == 0 ? 0xFFB43Cu : Ember, .5f)
                    .Carved(gem => gem.At(x + i * .25f * size, y, z - i * i * .15f).Turn(0, i * 20, -i * 28)
                    .Size(size * (1 - i * i * .3f)).Lathe(5, (.22f, 0), (.34f, 1), (0, 1.5f)));
        }
        // The rungs start at .35 and follow the poles: .42 up is about .13 in x and .18 in z. If a
        // pole's ends move, these steps must too.
        s.Ink(Wood, WoodShade).Pole(.08f, new(-3.2f, 0, -.3f), new(-2.5f, 2.3f, .7f)).Pole(.08f, new(-2.7f, 0, -.6f), new(-2, 2.3f, .4f))
            .Around(5, 0, (_, _, i) => s.Pole(.06f, new(i * .13f - 3.1f, .35f + i * .42f, i * .18f - .15f),
                new(i * .13f - 2.6f, .35f + i * .42f, i * .18f - .45f)), sweep: 5);
    });

    private static readonly Model ledge = new("StormLedge", s =>
    {
        // The upper three blocks form the overhang. Each starts below the top of the one before,
        // reaches further to the right and leans more, and a taper above 1 makes it wider at the
        // top than at the foot.
        s.Ink(0xA8A2C0, 0x5A5480).Block(-1, 0, 1.6f, new(3.2f, 1.9f, 2.8f), 8, .8f).Block(-2.9f, 0, .7f, new(1.3f, 1, 1.6f), -20, .8f)
            .Block(-.3f, 1.5f, 1.2f, new(3.2f, .8f, 2.4f), 6, 1.1f, 7).Block(1.7f, 1.95f, 1, new(2, .6f, 1.8f), -14, 1.2f, 9)
            .Block(2.9f, 2.3f, .8f, new(1.1f, .4f, 1), 30, 1.3f, 10).Stone(2.2f, .2f, -1.4f, .6f).Stone(2.9f, .1f, -1.9f, .3f);
        s.Ink(0xE4D674, DryShade).Clump(-1, 2.2f, 1.2f, 1.1f, .2f).Clump(0, 2.3f, .8f, .8f, .25f).Clump(-2.9f, 1, .7f, .6f, .25f);
        s.Patch(0x8FB4DC, .5f, -1.9f, 1.1f, .75f, .04f).Patch(0xC8E2F8, .3f, -1.8f, .5f, .25f, .05f);
    });

    private static readonly Model storm = new("Storm", s =>
    {
        s.Ink(0x9A92C8, 0x453C78).Cloud(0, 0, 0, 1.25f).Cloud(-.7f, -.3f, -.7f, .8f);
        s.Glow(0xFFE14D).Carved(bolt => bolt.At(1.05f, -.95f, -.7f).Turn(0, 0, -22).Box(.34f, 1.1f, .16f, .02f, 1.6f)
            .At(1.15f, -1.4f, -.7f).Turn(0, 0, 8).Box(.75f, .28f, .16f, .02f)
            .At(1.4f, -1.3f, -.7f).Turn(0, 0, 160).Size(1, 1, .4f).Spike(.22f, 1.2f, 4));
        // The drops are counted 0 to 6 from left to right, and the remainder puts them at three
        // heights, so they don't form a line.
        s.Painted(rain => rain.Glow(0xBFE4FF, .7f).Around(7, 0, (_, _, i)
            => rain.At(i * .42f - 2.1f, -1.05f - i % 3 * .28f, -.8f).Turn(0, 0, -14).Limb(.02f, .05f, .3f), sweep: 7));
    }) { CastsShadow = false };

    private static readonly Model ring = new("StoneRing", s =>
    {
        s.Ink(Sandstone, SandstoneShade)
            .Carved(dais => dais.Lathe(14, (3.1f, 0), (3, .25f), (0, .25f)).Lathe(12, (1.3f, .25f), (1.2f, .5f), (0, .5f)));
        s.Painted(line => line.Glow(0xFFC83C).At(0, .25f, 0).Size(1, .2f, 1).Ring(1.7f, .08f, 28));
        // Starting at 22.5 degrees leaves a gap, not a stone, right at the front and at the back.
        s.Around(8, 2.5f, (x, z, angle) =>
        {
            // Stones grow towards the back, from about 1.24 at z = -2.3 to 3.36 at z = 2.3.
            var height = 2.3f + z * .46f;
            s.InkCairn().Block(x, .2f, z, new(1, height, .7f), angle, .78f);
            // The diamond is as deep as the foot of the stone, so one box passes through it and
            // marks both faces.
            s.Painted(rune => rune.Glow(0xFFC83C).At(x, height * .62f, z).Turn(0, angle, 45).Box(.26f, .26f, .7f));
        }, 22.5f);
        // The lintel rests on the two rear stones, whose tops are at about 3.56, so it sinks in by
        // .06. It depends on the height formula above.
        s.InkCairn().Block(0, 3.5f, 2.3f, new(3.1f, .62f, .9f), taper: 1);
        s.Glow(0xFFD84A, .6f).Carved(gem => gem.At(0, 1.9f, 0).Lathe(6, (0, -1), (.62f, 0), (0, 1.1f)));
    });

    private static readonly Model stair = new("StarStair", s =>
    {
        for (var i = 0; i < 13; i++)
        {
            // Steps shrink from 1 to about .38, which makes the stair seem to lead further away
            // than it does.
            var size = 1 - i * .052f;
            // The sideways swing and the rise per step also fade as i grows; the last step stands
            // at about 3.7. The turn below uses a cosine of the same pace, so the steps roughly
            // face along the curve.
            var (x, y) = (.6f + 2.1f * MathF.Sin(i * .52f - .2f) * (1 - i * .025f), i * .36f * (1 - i * .012f));
            s.Ink(0xFFE9A0, 0xE09A4C).Block(x, y, i * .42f - 1.8f, new(2.4f * size, .46f, 1.2f * size), 26 * MathF.Cos(i * .52f), 1.08f);
            s.Painted(tread => tread.Glow(0x7A5CF0, .2f).At(x, y + .45f, i * .42f - 1.8f).Turn(0, 26 * MathF.Cos(i * .52f), 0)
                .Box(1.2f * size, .06f, 1.3f * size, .02f));
        }
        s.InkCairn().Block(-2.4f, 0, -1.5f, new(2.2f, .3f, 1.3f)).Block(-2.4f, .3f, -1.5f, new(1.8f, 1.6f, .9f), taper: .96f)
            .Ink(0xFFD65A, GoldShade).Block(-2.4f, 1.85f, -1.5f, new(2, .24f, 1.1f), taper: 1);
        s.At(-2.4f, 2.05f, -1.5f).Lathe(14, (.34f, 0), (.1f, .15f), (.1f, .35f), (.42f, .6f), (.5f, 1.1f), (0, 1))
            .At(-2.9f, 2.85f, -1.5f).Turn(90, 0, 0).Ring(.2f, .06f).At(-1.9f, 2.85f, -1.5f).Turn(90, 0, 0).Ring(.2f, .06f);
    });

    /// <summary>
    /// The first goat and the first pine stand on rocks that are 3 and 2 high, so their heights
    /// follow the blocks in `steps`.
    /// </summary>
    public static void GoatSteps(SceneObject set) => set.InClouds().Put(steps).Put(goat, 1.6f, 3.1f, 1.5f, 1.15f, 240)
        .Put(goat, 1.9f, 0, -2.5f, .62f, 130).Put(Pine, -1.6f, 2, 2.2f, .75f).Put(Pine, -3.2f, 0, .7f, .85f)
        .Sow(BlueFlowers, 1.1f, (-1, -3), (3.2f, -1.6f));

    public static void BrokenTower(SceneObject set) => set.InClouds().Put(tower, .3f, 0, 1).Put(RedBanner, -.5f, 3.1f, 1.2f, .95f, 180)
        .Put(Pine, -2.9f, 0, 1.2f, .95f).Put(Pine, 3, 0, 1.9f, .7f).Sow(Daisies, 1.1f, (-.6f, -3), (.3f, -2.2f));

    public static void Quarry(SceneObject set) => set.InClouds().Put(quarry).Light(Ember, .7f, .9f, -.6f, 4.5f, 1.3f);

    /// <summary>
    /// The lamp has the colour of the lightning and hangs beside it: the storm's place plus the
    /// lowest part of the bolt is about (2.3, 3.85, -.1). Move it with the storm.
    /// </summary>
    public static void StormLedge(SceneObject set) => set.InClouds().Put(ledge).Put(storm, .9f, 5.15f, .6f).Put(Pine, -1.7f, 2, 1.4f, .7f)
        .Put(Sheep, 1.6f, 0, -.1f, .95f, 200).Light(0xFFE14D, 2.2f, 3.3f, 0, 3, 1);

    public static void StoneRing(SceneObject set)
        => set.InClouds().Put(ring, .6f, 0, .7f).Put(Star, -1.9f, 4.9f, 1, .42f).Put(Star, 3, 4.5f, 1, .3f)
        .Put(BlueBanner, -3.2f, 0, 1, .9f, 180).Light(0xFFD060, .6f, 1.6f, 0, 3.6f, .9f);

    /// <summary>
    /// The largest star floats above the last step, which ends at about x = .25, y = 4.2 and z =
    /// 3.2.
    /// </summary>
    public static void Stair(SceneObject set) => set.InClouds().Put(stair).Put(Star, .4f, 4.75f, 2.8f, .85f).Put(Star, -2.7f, 4.6f, 1, .42f)
        .Put(Star, 3.2f, 4.9f, 1, .5f).Put(Star, 3.9f, 3, 1, .28f).Put(Star, -3.7f, 3.1f, 1, .26f);
}
