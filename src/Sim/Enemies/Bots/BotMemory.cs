using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// <summary>The blackboard layout of both bot trees. Each tree has its own blackboard and fills only what its services write.</summary>
public sealed class BotMemory() : BlackboardLayout(
    IsMeleeHero, AttackRange, Danger, Luck, Seen, InReach, SpellWorth, Target, CanHit, TargetDistance, Blocked,
    HealthCrates, Crates, CrateDistance, Crate, Leader, LeaderAhead, TeamThreatened, Fallen, HasFallen, InCapture, CaptureDistance)
{
    /// <summary>From 0 to 1, where 1 is about to hit.</summary>
    public static readonly BlackboardKey<Fixed> Danger = new("Danger");

    /// <summary>From 0 to 1, drawn anew every few seconds. It varies what a bot does, and ends what it keeps trying in vain.</summary>
    public static readonly BlackboardKey<Fixed> Luck = new("Luck");

    // The enemies.
    public static readonly BlackboardKey<int> Seen = new("Seen");
    public static readonly BlackboardKey<int> InReach = new("InReach");
    public static readonly BlackboardKey<Fixed> SpellWorth = new("SpellWorth");
    public static readonly BlackboardKey<bool> CanHit = new("CanHit");
    public static readonly BlackboardKey<Fixed> TargetDistance = new("TargetDistance");

    // The crates: one on the path, those in sight, and the most valuable.
    public static readonly BlackboardKey<bool> Blocked = new("Blocked");
    public static readonly BlackboardKey<int> HealthCrates = new("HealthCrates");
    public static readonly BlackboardKey<int> Crates = new("Crates");
    public static readonly BlackboardKey<Fixed> CrateDistance = new("CrateDistance");
    public static readonly BlackboardKey<EntityHandle> Crate = new("Crate");

    // The other heroes. LeaderAhead is in units along the map, and negative when the bot is in front.
    public static readonly BlackboardKey<EntityHandle> Leader = new("Leader");
    public static readonly BlackboardKey<Fixed> LeaderAhead = new("LeaderAhead");
    public static readonly BlackboardKey<bool> TeamThreatened = new("TeamThreatened");
    public static readonly BlackboardKey<EntityHandle> Fallen = new("Fallen");
    public static readonly BlackboardKey<bool> HasFallen = new("HasFallen");

    public static readonly BlackboardKey<bool> InCapture = new("InCapture");
    public static readonly BlackboardKey<Fixed> CaptureDistance = new("CaptureDistance");
}
