/*
 * Strings the troll's poses into timed clips and decides when each plays. PoseClip takes a length,
 * whether it loops, and its keys; Table wraps each clip in a motion started by a trigger or held
 * by a state. Clips that follow one another mostly share a pose at the join, so changing a first
 * or last key can make him jerk. The table stands below the clips because static fields are set in
 * order.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.TrollPoses;

namespace Cairnfall.App.Presentation;

/// <summary>The troll's clips. Warnings last a second and are scaled to the warning; blows land 0.53 s into their clip.</summary>
public static class TrollMotions
{
    /// <summary>Seconds into the death clip at which his back hits the ground.</summary>
    public const float FallsAt = 1.15f;

    /// <summary>Seconds of one breath in his sleep.</summary>
    public const float SnoreLength = 2.8f;

    /// <summary>
    /// A loop leaves its end open and returns to the first key: walk has keys a quarter second
    /// apart and uses the last quarter to get back to Step. The club blow falls at .53, late in the
    /// swing from .42 to .56, and the stamp has its key exactly there. Club ends with the hips at
    /// 360 and not 0; with 0 he would spin all the way back between 1.62 and 1.95.
    /// </summary>
    private static readonly PoseClip
        idle = new(2.8f, true, (0, Stand), (1.3f, Breathe), (1.9f, Breathe), (1.98f, Breathe.But("eyes* 1 .2 1")), (2.08f, Breathe)),
        walk = new(1, true, (0, Step), (.25f, Pass), (.5f, OtherStep), (.75f, OtherPass)),
        shuffle = new(.5f, true, (0, Stand), (.12f, Pass), (.25f, Stand), (.37f, OtherPass)),
        clubWarning = new(1, false, (0, Stand), (.35f, Wound), (1, WoundUp)),
        club = new(1.95f, false, (0, Wound), (.42f, WoundUp), (.56f, Swept), (.68f, SweptOn), (1.12f, Coiled), (1.2f, Whirl),
            (1.52f, Whirled), (1.62f, Whirled), (1.95f, Stand.But("hips 0 360 0"))),
        axeWarning = new(1, false, (0, Stand), (.4f, KneeUp), (1, KneeUp)),
        firstStamp = new(.53f, false, (0, KneeUp), (.42f, KneeUp.But("hips@ .12 .18 0")), (.53f, Stamp)),
        stamps = new(.83f, true, (0, Stamp), (.16f, Stamp), (.52f, KneeUp), (.7f, KneeUp.But("hips@ .12 .18 0"))),
        pileWarning = new(1, false, (0, Stand), (.3f, Rummage), (1, Rummage)),
        hurl = new(1.2f, false, (0, Rummage), (.26f, Aloft), (.44f, Aloft.But("chest -18 -42 0")),
            (.54f, Hurled), (.8f, Hurled), (1.2f, Stand)),
        chargeWarning = new(1, false, (0, Stand), (.22f, HeadDown), (.4f, Paw), (.56f, HeadDown), (.74f, Paw), (1, HeadDown)),
        gallop = new(.44f, true, (0, Gallop), (.11f, Bound), (.22f, OtherGallop), (.33f, Bound)),
        dazed = new(1.6f, false, (0, Bumped), (.18f, Bumped), (.5f, Dizzy), (.9f, OtherDizzy), (1.3f, Dizzy), (1.6f, Stand)),
        stunned = new(.9f, true, (0, Dizzy), (.45f, OtherDizzy)),
        doze = new(SnoreLength, true, (0, Doze), (1.5f, Snore)),
        wake = new(1.6f, false, (0, Doze), (.45f, Yawn), (.85f, Yawn.But("chest -18 0 4; jaw 60 0 0; wingL 0 0 -30; wingR 0 0 30")),
            (1.02f, Roar), (1.32f, Roar.But("head -44 0 8; wingL 0 0 -30; wingR 0 0 30")), (1.6f, Stand)),
        fall = new(2.5f, false, (0, Bumped), (.3f, Dizzy), (.55f, OtherDizzy), (.88f, Teeter), (FallsAt, Flat), (1.32f, Bounce),
            (1.55f, Flat), (2.5f, Sleep)),
        rest = new(SnoreLength, true, (0, Sleep), (1.5f, DeepSleep));

    /// <summary>
    /// AbilityCasting needs no fade, as firstStamp ends in Stamp and the stamps loop starts in it.
    /// Rest takes over from Death in the same way, both meeting in Sleep. Idle names neither
    /// trigger nor state.
    /// </summary>
    public static readonly MotionTable Table = new(Bones, new MotionLayer("body", null,
        new Motion("Death", fall) { Trigger = "Death", IsUrgent = true, Fade = .06f },
        new Motion("Dazed", dazed) { Trigger = "Dazed", IsUrgent = true, Fade = .04f },
        new Motion("WakeUp", wake) { Trigger = "WakeUp" },
        new Motion("MeleAttack", club) { Trigger = "MeleAttack" },
        new Motion("AbilityAttack", firstStamp) { Trigger = "AbilityAttack" },
        new Motion("TrapsAttack", hurl) { Trigger = "TrapsAttack" },
        Warning("MeleAttackWarning", clubWarning),
        Warning("AbilityAttackWarning", axeWarning),
        Warning("TrapsAttackWarning", pileWarning),
        Warning("ChargeAttackWarning", chargeWarning),
        new Motion("Rest", rest) { While = "Dead" },
        new Motion("Asleep", doze) { While = "Asleep", Fade = 0 },
        new Motion("Stunned", stunned) { While = "Stunned", Fade = .2f },
        new Motion("Charging", gallop) { While = "Charging" },
        new Motion("AbilityCasting", stamps) { While = "AbilityCasting", Fade = 0 },
        new Motion("Walk", walk) { While = "Moving", Speed = "Velocity", Pace = 3.2f, Fade = .18f },
        new Motion("Turning", shuffle) { While = "Turning", Fade = .15f },
        new Motion("Idle", idle) { Fade = .25f }));

    /// <summary>
    /// The name doubles as the trigger. Clips passed here have to last one second for the scaling
    /// to fit: in a warning of 2 s, the key at .35 comes at .7 s.
    /// </summary>
    private static Motion Warning(string name, PoseClip clip) => new(name, clip) { Trigger = name, Speed = "WarningDuration", Fade = .15f };
}
