/*
 * Holds the poses and clips that the undead and the Giant start from. Poses are combined into
 * clips, the clips go into an EnemyClips record, and ToTable turns that into the finished Table.
 * An enemy then calls Table.With to swap single clips by name. The order of the fields matters,
 * since static fields are set from top to bottom and each stage reads the one above it.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The animations shared by ordinary enemies: jerky and leaning forward. Warning clips last one second and are scaled to the
/// warning's duration.
/// </summary>
public static class DeadMotions
{
    /// <summary>
    /// A scale such as "chest* 1 .6 1" squashes a bone: Reel flattens the chest under a blow and
    /// Heap crushes it while "head@" moves the skull off the neck. Grave lowers the hips by 1.9 to
    /// put the body underground, and Climb is the stage at -.7 on the way up.
    /// </summary>
    private static readonly Pose
        Slouch = Pose("""
            hips@ 0 -.03 0; chest 16 10 0; head -26 -10 6; armL 14 0 -14; foreL -30 0 0; armR 6 0 18; foreR -50 0 0; handR 20 0 0;
            legL -14 0 -8; shinL 20 0 0; legR 4 0 8; shinR 10 0 0
            """),
        Sag = Pose("""
            hips@ 0 -.07 0; chest 20 8 4; head -22 -4 -10; armL 10 0 -16; foreL -24 0 0; armR 4 0 20; foreR -44 0 0; handR 24 0 0;
            legL -20 0 -8; shinL 30 0 0; legR -2 0 8; shinR 20 0 0
            """),
        Shuffle = Stride.With(Bones, """
            chest 26 16 6; head -36 -12 -8; armL 30 0 -20; foreL -40 0 0; armR -30 0 20; foreR -50 0 0; legL -40 0 -2; legR 32 0 2;
            shinR 36 0 0
            """),
        Drag = Pass.With(Bones, "hips@ 0 .04 0; chest 22 0 -4; head -32 0 10; armL 6 0 -20; foreL -40 0 0; foreR -50 0 0; shinR 70 0 0"),
        Raised = Pose("""
            hips@ 0 -.02 -.08; chest -18 24 0; head -16 -22 0; armL -60 0 -34; foreL -40 0 0; armR -168 0 20; foreR -66 0 0;
            handR -30 0 0; legL -20 0 -10; shinL 18 0 0; legR 20 0 10; shinR 12 0 0
            """),
        Coiled = Raised.With(Bones, "hips@ 0 -.1 -.12; chest -26 30 0; armR -180 0 24; foreR -84 0 0; shinL 34 0 0; shinR 30 0 0"),
        Chop = Pose("""
            hips@ 0 -.14 .18; chest 42 -22 0; head -48 18 0; armL 34 0 -36; foreL -20 0 0; armR -64 0 4; foreR -8 0 0; handR 46 0 0;
            legL -54 0 -6; shinL 50 0 0; legR 36 0 8; shinR 14 0 0
            """),
        Reel = Pose("""
            hips@ 0 -.02 -.1; chest* 1.12 .84 1.12; chest -22 -16 -8; head -34 20 14; armL -40 0 -60; armR -30 0 64; foreL -20 0 0;
            foreR -30 0 0; legL -16 0 -8; legR 20 0 8
            """),
        Heap = Pose("""
            hips@ 0 -.44 0; hips 0 40 0; chest 70 0 30; head 30 0 40; head@ .1 -.5 .2; armL 40 0 -80; armR 20 0 96; legL -90 0 -30;
            legR -70 0 50; shinL 20 0 0; shinR 60 0 0; chest* 1 .6 1
            """),
        Grave = Pose("hips@ 0 -1.9 0; chest 20 0 0; head -30 0 0; armL -170 0 -10; armR -170 0 10"),
        Climb = Pose("hips@ 0 -.7 0; chest 34 0 0; head -46 0 0; armL -80 0 -40; foreL -20 0 0; armR -80 0 40; foreR -20 0 0");

    /// <summary>
    /// Attack goes back over Raised and Coiled, the end of Warning, before Chop lands at .5 and is
    /// held until .58 so that the blow can be read. Hit and Fall both open with Reel, so a deadly
    /// blow looks like a hit at first. Clips that lead back to standing end in Slouch, where Idle
    /// begins.
    /// </summary>
    public static readonly PoseClip
        Idle = new(1.6f, true, (0, Slouch), (0.7f, Sag), (0.9f, Sag.With(Bones, "head -26 14 -14")), (1.6f, Slouch)),
        Walk = Biped.Walk(0.67f, Shuffle, Drag),
        Warning = new(1, false, (0, Slouch), (0.25f, Raised), (1, Coiled)),
        Attack = new(0.67f, false, (0, Raised), (0.40f, Coiled), (0.5f, Chop), (0.58f, Chop), (0.67f, Slouch)),
        Hit = new(0.33f, false, (0, Reel), (0.14f, Reel), (0.33f, Slouch)),
        Fall = new(0.8f, false, (0, Reel), (0.2f, Reel.With(Bones, "hips@ 0 .1 -.2")), (0.55f, Heap),
            (0.8f, Heap.With(Bones, "head@ .2 -.62 .34; head 60 30 50"))),
        Rise = new(2, false, (0, Grave), (0.9f, Climb), (1.5f, Slouch.With(Bones, "head -40 30 20")), (2, Slouch));

    /// <summary>
    /// These bones are used by the stagger layer, which plays Hit on them while hips and legs
    /// follow the body layer. A bone added here stops walking along during a stagger.
    /// </summary>
    public static readonly string[] UpperBody = ["chest", "head", "armL", "foreL", "armR", "foreR"];

    /// <summary>
    /// Aiming borrows the Warning clip but sets no "WarningSpeed", so it isn't scaled like the
    /// warning. Spawn has a Fade of 0 because Rise starts underground: blending into it would show
    /// the body sliding down from its former pose first.
    /// </summary>
    public static readonly EnemyClips Clips = new(Idle, Walk, Warning, Attack, Hit, Fall)
    {
        Own =
        [
            new("Aiming", Warning) { Trigger = "Aiming", Stays = true },
            new("Defense", Hit) { Trigger = "Defense", IsUrgent = true, Fade = 0.04f },
            new("Spawn", Rise) { Trigger = "Spawn", IsUrgent = true, Fade = 0 },
        ],
    };

    /// <summary>
    /// The enemies that call With share this table, so a changed clip reaches all those that don't
    /// replace it.
    /// </summary>
    public static readonly MotionTable Table = Clips.ToTable(Bones, UpperBody);
}
