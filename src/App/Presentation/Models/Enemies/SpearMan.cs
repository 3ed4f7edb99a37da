/*
 * Sets up an enemy whose weapon is a model apart from his body, handed over through Holds. Model
 * dresses the shared dead body, while Pike and Thrust are two versions of the weapon made by the
 * same Shaft and Blade. The poses lead from a guard through a crouch to a lunge, and Motions puts
 * them into the shared table. Figure reads Model, Pike and Motions, so it must stay below them.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The spearman's figure: one horn, and a pike longer than he is tall. The pike is an object of its own: when he dies, it sticks in the
/// ground.
/// </summary>
public static class SpearMan
{
    public static readonly Model Model = new("SpearMan", s =>
    {
        DeadBody.Sculpt(s);
        s.On("head").Ink(DeadCloth, DeadClothShade).At(0, .42f, -.04f).Turn(-18, 0, 0).Ball(.36f, 16, 7, .52f);
        s.Ink(Iron, IronShade).At(0, .44f, -.04f).Turn(-18, 0, 0).Ring(.345f, .045f, 16)
            .At(0, .66f, .1f).Turn(24, 0, 0).Ring(.14f, .04f, 10);
        s.Ink(0xFFF6E0, 0xC9A878)
            .At(0, 0, 0).Tube(9, (0, .6f, .08f, .14f), (0, .84f, .22f, .11f), (0, 1.08f, .24f, .065f), (0, 1.26f, .14f, .005f));
        s.On("armL").Ink(Iron, IronShade).At(-.04f, .02f, 0).Turn(0, 0, 24).Ball(.18f, 12, 6, .45f).Turn(0, 0, 34).Spike(.06f, .3f);
    }, Bones);

    /// <summary>The pike points forward from the fist.</summary>
    public static readonly Model Pike = new("Pike", s =>
    {
        Shaft(s.Ink(Wood, DarkWood));
        Blade(s.Ink(Steel, SteelShade), 1);
        s.Ink(Gold, GoldShade).At(0, 0, 1.42f).Turn(90, 0, 0).Ring(.055f, .035f, 8);
        s.Ink(0xA468E0, DeadCloth)
            .At(0, 0, 1.28f).Size(1, .3f, 1).Tube(6, (0, 0, 0, .12f), (.22f, -.2f, -.04f, .11f), (.5f, -.1f, -.14f, .005f));
    }) { HasSpot = false };

    /// <summary>The pike during the lunge.</summary>
    public static readonly Model Thrust = new("Thrust", s =>
    {
        Shaft(s.Ink(0xFFC890, Wood));
        Blade(s.Glow(0xFFF1DC), 1.5f);
    }) { HasSpot = false };

    /// <summary>
    /// The right arm's chain aims the pike. In Lunge the tilts of chest, arm, forearm and hand add
    /// up to 36 - 112 - 4 + 82 = 2, so it points almost level; change one of them and the hand must
    /// make up for it. Lunge is built afresh and so drops Guard's shift of the left arm. OtherSkip
    /// swaps the legs by hand, since mirroring would also swap the arms.
    /// </summary>
    private static readonly Pose
        Guard = Pose("""
            hips@ 0 -.06 0; hips 0 24 0; chest 10 14 0; head -26 -36 0; armL -40 40 0; armL@ .06 0 .08; foreL -30 0 0;
            armR -56 -50 0; foreR -44 0 0; handR 0 42 0; legL -24 0 -10; shinL 26 0 0; legR 12 0 10; shinR 14 0 0
            """),
        Bob = Guard.But("hips@ .03 -.11 0; head -24 -30 8; handR -4 46 0; shinL 36 0 0; shinR 26 0 0"),
        Skip = Guard.But("hips@ 0 -.05 0; legL -44 0 -18; shinL 24 0 0; legR 30 0 18; shinR 34 0 0"),
        Close = Guard.But("hips@ 0 .06 0; legL -8 0 0; shinL 40 0 0; legR -12 0 0; shinR 60 0 0; handR 4 40 0"),
        OtherSkip = Skip.But("legR -40 0 14; shinR 24 0 0; legL 26 0 -14; shinL 34 0 0"),
        Crouch = Guard.But("""
            hips@ 0 -.2 -.16; hips 0 40 0; chest 8 30 0; head -26 -66 0; armR 44 0 20; foreR -76 0 0; handR 4 -70 0; legL -62 0 -18;
            shinL 60 0 0; legR -6 0 34; shinR 66 0 0
            """),
        Coiled = Crouch.But("hips@ 0 -.26 -.3; chest 2 38 0; head -22 -74 0; armR 60 0 24; handR -10 -76 0"),
        Lunge = Pose("""
            hips@ 0 -.18 .2; chest 36 -30 0; head -52 26 0; armL 50 0 -40; armR -112 24 0; foreR -4 0 0; handR 82 0 0; legL 70 0 -6;
            shinL 14 0 0; legR -66 0 6; shinR 54 0 0
            """);

    /// <summary>
    /// The attack coils again until .44, lunges within .09 seconds and stays stretched out until
    /// .85 before it returns to Guard.
    /// </summary>
    public static readonly MotionTable Motions = DeadMotions.Table.With(
        ("Idle", new PoseClip(1.6f, true, (0, Guard), (.8f, Bob))),
        ("Walk", new PoseClip(.67f, true, (0, Skip), (.17f, Close), (.33f, OtherSkip), (.5f, Close))),
        ("Warning", new PoseClip(1, false, (0, Guard), (.25f, Crouch), (1, Coiled))),
        ("Attack", new PoseClip(1.1f, false, (0, Crouch), (.44f, Coiled), (.53f, Lunge), (.85f, Lunge), (1.1f, Guard))));

    public static readonly Figure Figure = new(Model, Motions) { WeaponTip = new(0, 0, 1.75f), Holds = [Pike], Height = 2.45f };

    /// <summary>
    /// Shaft and Blade set no colour, so the caller must choose the ink or glow first.
    /// </summary>
    private static void Shaft(Sculptor s) => s.At(0, 0, 0).Tube(8, (0, 0, -.6f, .045f), (0, 0, 1.45f, .042f));

    /// <summary>
    /// After the turn of 90 the lathe's height points forward. Size therefore changes width and
    /// length, while the thickness stays at .4 of the round shape.
    /// </summary>
    private static void Blade(Sculptor s, float size) => s.Carved(blade => blade
        .At(0, 0, 1.42f).Turn(90, 0, 0).Size(size, size, .4f).Lathe(4, (.04f, 0), (.15f, .16f), (0, .6f)));
}
