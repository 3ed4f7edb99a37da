/*
 * Sculpts the golem from faceted boulders on the shared Biped skeleton and gives it its own
 * motions. Model holds the shape, the poses feed the clips in Motions, and Figure joins both with
 * size and weapon tip. Static fields are set from top to bottom, so poses must stay above Motions,
 * and Model and Motions above Figure. Boulder dents a ball with sines of position and seed,
 * without chance, so a seed gives the same stone at each build.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Shaman's golem: a cairn of three stones with a flower on top, and two more stones for fists.</summary>
public static class Golem
{
    private const uint Stone = 0xC9CCDA, StoneShade = 0x7E8098;

    public static readonly Model Model = new("Golem", s =>
    {
        Boulder(s.On("hips").Ink(0xD8C4A4, 0x94806E).At(0, -.15f, 0).Size(1.16f, .62f, 1.04f), .46f, seed: 1);
        Boulder(s.On("chest").Ink(Stone, StoneShade).At(0, .3f, 0).Turn(0, 20, 0).Size(1.2f, .72f, 1.05f), .48f, seed: 2);
        // With no new On call, the moss stays on the chest bone and tilts with it.
        s.Ink(Moss, 0x5E9450).At(.27f, .53f, -.12f).Turn(-10, 0, -24).Size(1, .36f, 1.1f).Ball(.27f, 9, 5);
        s.Painted(rune => rune.Glow(0x4FE8CC, .7f).At(0, .33f, .485f).Turn(80, 0, 0).Size(1, .6f, 1).Ring(.12f, .028f, 12).Ball(.045f, 7, 4)
            .At(0, .36f, -.48f).Turn(-72, 0, 0).Size(1, .6f, 1).Ring(.14f, .03f, 12).Ball(.05f, 7, 4));
        // Limbs sculpts the right side; Both repeats it mirrored for the left.
        s.Both(Limbs);
        Head(s);
    }, Bones);

    /// <summary>
    /// Poses made with Stand.With change just the listed bones and keep the rest of Stand, while
    /// Pose starts from an empty pose. A bare bone name is a turn in degrees, @ a shift and * a
    /// scale: Stacked makes the hips 1.1 wide and .86 tall, the squash as the stones land.
    /// </summary>
    private static readonly Pose
        Stand = Pose("chest 4 0 0; head -20 0 0; armL -6 0 -24; foreL -20 0 0; armR -6 0 24; foreR -20 0 0"),
        Settles = Stand.With(Bones, "chest@ 0 -.03 0; chest 6 0 2; head -18 0 -5; armL -4 0 -28; armR -4 0 28; top 0 0 12"),
        Treads = Stand.With(Bones, "hips 0 0 8; chest 10 16 -6; head -24 -12 4; armL 30 0 -26; armR -40 0 26; legL -40 0 0; legR 30 0 0"),
        Rocks = Stand.With(Bones, "hips@ 0 .08 0; chest@ 0 .05 0; head@ 0 .05 0; chest 8 0 0; legR -10 0 0; top -18 0 0"),
        High = Pose("hips@ 0 .04 -.06; chest -16 0 0; chest@ 0 .1 0; head -14 0 0; head@ 0 .06 0; armL -160 0 -34; armR -160 0 34"),
        Smash = Pose("""
            hips@ 0 -.08 .16; chest 40 0 0; head -48 0 0; armL -92 24 0; armR -92 -24 0; foreL@ 0 -.2 0; foreR@ 0 -.2 0; top 30 0 0
            """),
        Buried = Stand.With(Bones, "hips@ 0 -1.9 0"),
        // The stones shoot up apart and drop onto each other.
        Apart = Pose("hips@ 0 .1 0; chest@ 0 .3 0; chest 0 50 0; head@ 0 .4 0; head -20 -70 0; armL 0 0 -80; armR 0 0 80"),
        Stacked = Stand.With(Bones, "hips* 1.1 .86 1.1"),
        Waves = Stand.With(Bones, "chest 0 0 8; head -24 0 10; armR -20 0 140; foreR 0 0 30; eyes* 1 .4 1"),
        WavesBack = Waves.With(Bones, "armR -20 0 120; foreR 0 0 -30; top 0 0 -20");

    /// <summary>
    /// Warning reaches High and Attack begins there, so the raised fists carry over without a jump.
    /// Attack holds High until .42 s, strikes within .08 s, rests in Smash until .72 s and is back
    /// in Stand at .9 s. Change High and both clips change.
    /// </summary>
    private static readonly MotionTable Motions = DeadMotions.Table.With(
        ("Idle", new PoseClip(2.4f, true, (0, Stand), (1.2f, Settles))),
        ("Walk", Walk(.8f, Treads, Rocks)),
        ("Warning", new PoseClip(1, false, (0, Stand), (.5f, High))),
        ("Attack", new PoseClip(.9f, false, (0, High), (.42f, High), (.5f, Smash), (.72f, Smash), (.9f, Stand))),
        ("Spawn", new PoseClip(1.2f, false, (0, Buried), (.2f, Apart), (.36f, Stacked), (.52f, Waves), (.66f, WavesBack), (.8f, Waves),
            (.94f, WavesBack), (1.2f, Stand))));

    public static readonly Figure Figure = new(Model, Motions) { Size = 1.25f, WeaponTip = new(.2f, 0, 0), Height = 2.4f };

    /// <summary>
    /// Nothing is sculpted on foreR, so the fist floats free of the arm and Smash can shift the
    /// forearm by .2 without stretching a stone.
    /// </summary>
    private static void Limbs(Sculptor s)
    {
        Boulder(s.On("armR").Ink(0xB4B7C8, RockShade).At(.24f, -.06f, 0), .16f, seed: 3);
        Boulder(s.On("handR").Ink(Stone, StoneShade).At(.2f, .04f, .04f).Size(1, 1.08f, 1), .27f, seed: 4);
        s.Ink(Turquoise, DeepTurquoise).At(.21f, .24f, .03f).Ring(.17f, .05f, 10);
        Boulder(s.On("shinR").Ink(0x9EA1B4, RockShade).At(.1f, -.17f, .12f).Size(1, .62f, 1.25f), .19f, seed: 5);
    }

    private static void Head(Sculptor s)
    {
        Boulder(s.On("head").Ink(0xF0E8D8, 0xA89C94).At(0, .26f, .04f).Size(1.15f, .82f, 1), .31f, seed: 6);
        s.Ink(Moss, 0x5E9450).At(-.03f, .45f, -.02f).Turn(-8, 0, 8).Size(1, .4f, .9f).Ball(.26f, 10, 5);
        s.On("eyes").Painted(face => face.Both(eye => eye.Ink(Socket, Socket).At(.13f, 0, .025f).Turn(0, 20, 0).Size(1, 1.2f, .5f)
            .Ball(.075f, 10, 6).Glow(Spirit).At(.13f, .004f, .056f).Size(1, 1.2f, .6f).Ball(.045f, 8, 5)));
        s.On("top").Ink(Leaf, DeepLeaf).At(0, .08f, .04f).Limb(.022f, .026f, .22f, 5);
        s.At(.09f, -.04f, .04f).Turn(0, 0, 30).Size(1, .25f, .55f).Ball(.1f, 7, 4);
        for (var petal = 0; petal < 6; petal++)
        {
            // Six petals stand 60 degrees apart on a ring of radius .125. The ring is tipped
            // forward: .05 down and .115 ahead also make about .125, at some 23 degrees, which
            // fits the 22 degree turn of each petal. Change these numbers together, or the flower
            // loses its round shape.
            var (sine, cosine) = MathF.SinCos(petal * MathF.Tau / 6);
            s.Ink(0xFFB3D4, 0xF080B0).At(sine * .125f, .12f - cosine * .05f, .05f + cosine * .115f).Turn(22, 0, 0).Size(1, .4f, 1)
                .Ball(.085f, 8, 4);
        }
        s.Ink(Gold, GoldShade).At(0, .14f, .06f).Size(1, .7f, 1).Ball(.07f, 8, 5);
    }

    /// <summary>A faceted stone at the current place. The seed picks its dents.</summary>
    private static void Boulder(Sculptor s, float radius, int seed) => s.Carved(cut => cut.Bent(stone => stone.Ball(radius, 9, 6),
        at => at + radius * .055f
            * new Vector3(MathF.Sin(at.Y * 11 + seed), MathF.Sin(at.Z * 9 + seed * 2), MathF.Sin(at.X * 10 + seed * 3))));
}
