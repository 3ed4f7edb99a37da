/*
 * Turns the shared dead body into a caster whose candle flame shows how far the spell has come.
 * Model adds the candle and the robe, the poses scale the flame's bone along with the body, and
 * Motions replaces just the warning and the attack in the shared table. Figure puts the weapon's
 * tip into the flame.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Skeleton Mage's figure: it carries a candle on its skull and throws the flame.</summary>
public static class SkeletonMage
{
    public static readonly Model Model = new("SkeletonMage", s =>
    {
        DeadBody.Sculpt(s);
        Candle(s);
        Robe(s);
    }, Bones);

    /// <summary>
    /// The flame's scale on topEnd goes from 1.5 in Cupped to 2 in Swollen and drops to .3 in
    /// Thrown, as if it had left the candle.
    /// </summary>
    private static readonly Pose
        Cupped = Pose("""
            hips@ 0 -.04 -.04; chest -8 0 0; head -10 0 0; armL -150 0 8; foreL -64 0 0; armR -150 0 -8; foreR -64 0 0;
            legL -12 0 -8; legR 10 0 8; topEnd* 1.5 1.6 1.5
            """),
        Swollen = Cupped.With(Bones, "hips@ 0 -.1 -.08; chest -18 0 0; topEnd* 2 2.1 2"),
        Thrown = Pose("""
            hips@ 0 -.08 .12; chest 34 0 0; head -40 0 0; armL -78 0 -6; foreL -6 0 0; armR -78 0 6; foreR -6 0 0; legL -44 0 -6;
            shinL 40 0 0; legR 30 0 8; topEnd* .3 .3 .3
            """);

    /// <summary>
    /// The throw takes .08 seconds, from .42 to .5. The small flame is held until .6 and grows back
    /// on the way to Rest.
    /// </summary>
    public static readonly MotionTable Motions = DeadMotions.Table.With(
        ("Warning", new PoseClip(1, false, (0, Rest), (.25f, Cupped), (1, Swollen))),
        ("Attack", new PoseClip(.67f, false, (0, Cupped), (.42f, Swollen), (.5f, Thrown), (.6f, Thrown), (.67f, Rest))));

    public static readonly Figure Figure = new(Model, Motions) { WeaponBone = "topEnd", WeaponTip = new(0, .25f, .2f), Height = 2.6f };

    /// <summary>The candle is tilted forward to stand upright on the tilted-back skull.</summary>
    private static void Candle(Sculptor s)
    {
        s.On("top").Ink(0xFFD98A, 0xF7EBD2)
            .At(0, -.1f, .04f).Turn(24, 0, 0).Lathe(12, (.21f, -.03f), (.15f, .07f), (.135f, .46f), (.08f, .48f), (0, .45f));
        // The wax runs keep the candle's ink and repeat its turn of 24, so that they lie along its
        // side.
        foreach (var (x, z, length) in new[] { (.13f, .12f, .22f), (-.12f, -.02f, .3f), (-.08f, .2f, .16f), (.05f, -.06f, .2f) })
            s.At(x, .25f, z + .08f).Turn(24, 0, 0).Limb(.045f, .055f, length, 6);
        // The flame sits on its own bone, so that it can grow and go out.
        s.On("topEnd").Glow(0xFF8A2E).At(0, .17f, .24f).Turn(24, 0, 0).Size(1, 1.3f, 1).Ball(.13f, 11, 7)
            .At(0, .28f, .29f).Turn(24, 0, 0).Spike(.1f, .26f, 9);
        s.Painted(core => core.Glow(FlameCore).At(0, .2f, .17f).Turn(24, 0, 0).Size(1, 1.5f, 1).Ball(.08f, 9, 6));
    }

    private static void Robe(Sculptor s)
    {
        s.On("chest").Ink(DeadCloth, DeadClothShade).At(0, .4f, 0).Turn(6, 0, 0).Ring(.27f, .1f, 14);
        // The skirt has no ink of its own and keeps the cloth colours from the collar.
        s.On("hips").At(0, .04f, 0).Lathe(12, (.4f, -.42f), (.34f, -.2f), (.24f, .08f));
        s.Ink(Gold, GoldShade).At(0, .07f, 0).Ring(.24f, .04f);
    }
}
