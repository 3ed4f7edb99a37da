using static Cairnfall.Sim.BlackboardUtils;
using static Cairnfall.Sim.BotMemory;

namespace Cairnfall.Sim;

/// <summary>
/// Where a bot walks, most urgent first. Gates and altars need no branch: "Go on" leads through every open entrance and every arch,
/// and "Wait" lets the bot get one step ahead of its leader and no farther.
/// </summary>
public sealed class BotMovementTree() : BotTree(Sensing(Choices())
    .With(new RngService(Luck), 3)
    .With(new WallSensorService(Setting("WallVision")), 1)
    .With(new SafeAreaSensorService(), Tenths(1))
    .With(new ClosestTargetEntitySelectorService(
        Setting("DefendDistance"), Target, CanHit, TargetDistance, TeamThreatened), Tenths(2))
    .With(new TeamLeaderSensorService(Leader, LeaderAhead), Tenths(1))
    .With(new FallenTeammateSensorService(Fallen, HasFallen), Tenths(1))
    .With(new CapturePointSensorService(InCapture, CaptureDistance), Tenths(5))
    .With(new UnreachableTargetDetectorService(), Tenths(5))
    .With(new EnableNavMeshAvoidanceObstacle(), 1))
{
    private static TreeNode<BTContext> Choices() => Selector("Movement",
        Once("Escape", [AtLeast(Danger, "EscapeDanger"), Below(Luck, "EscapeLuck")], new EscapeLeaf(Danger, Setting("SafeDanger"))),
        While("Revive", [Is(HasFallen)], new HelpRespawnTeammateLeaf(Fallen), Stand(10, 15)),
        Guard(InRoom(), TreeAbort.Both, new IsInLockedArea()),
        Guard(OnRoad(), TreeAbort.Both, new IsInLockedArea(false)));

    /// <summary>In a room the bot goes wherever the enemies are, whatever its leader does.</summary>
    private static TreeNode<BTContext> InRoom() => Selector("Room",
        Once("Back to the cairn", [Is(InCapture), AtLeast(CaptureDistance, "CairnLeash")], new CaptureObjectiveLeaf()),
        While("Hold", [new IsCaptureObjectiveArea(), Below(Luck, "HoldLuck")], new CaptureObjectiveLeaf(), Stand(10, 20)),
        Heal(),
        Fight(),
        While("Seek", [new EntityExistDecorator(Target), Below(Luck, "SeekLuck")], new ChaseLeaf(Target, (Fixed)2), Stand(2, 4)),
        // After a kill the target is stale until the next scan; strolling off for that moment would look like dithering.
        While("Look round", [Is(Seen), Below(Luck, "SeekLuck")], Stand(3, 6)),
        Loiter());

    /// <summary>On the road the bot stays with its leader: if it entered a room alone, the player would be teleported after it.</summary>
    private static TreeNode<BTContext> OnRoad() => Selector("Road",
        Once("Keep up", [new IsTeamLeaderFarAhead(Leader, Setting("LeaderLeash"))], new ChaseLeaf(Leader, (Fixed)3)),
        Heal(),
        Defend(),
        Fight(AtLeast(LeaderAhead, "FightLead")),
        Guard(Wait(), TreeAbort.LowerPriority, new IsAnyTeammateAlive(Leader), Below(LeaderAhead, "Lead")),
        Sequence("Go on", new RushLeaf(Fixed.One)),
        Loiter());

    private static TreeNode<BTContext> Wait() => Selector("Wait",
        Once("Make way", [new IsInTeamLeadersWay(Leader, Setting("ElbowRoom"))], new StrafeLeaf(Leader, (Fixed)2, (Fixed)3)),
        Stand(3, 6));

    private static TreeNode<BTContext> Heal() =>
        Once("Heal", [Is(HealthCrates), new HasHeroLowHealthLevel(Setting("LowHealth"))], new ChaseLeaf(Crate, (Fixed)2), Stand(5, 10));

    private static TreeNode<BTContext> Fight(params TreeDecorator<BTContext>[] onlyWhen) =>
        While("Fight", [new EntityExistDecorator(Target), Is(CanHit), Below(TargetDistance, "FightDistance"), .. onlyWhen], Engage());

    /// <summary>An enemy that threatens a player is fought at any distance.</summary>
    private static TreeNode<BTContext> Defend() =>
        While("Defend", [new EntityExistDecorator(Target), Is(TeamThreatened)], Engage());

    private static TreeNode<BTContext>[] Engage() =>
    [
        new ChaseLeaf(Target, NodeParameter<Fixed>.From(StrikingDistance)),
        Selector("Stance",
            new StrafeLeaf(Target, Setting("StrafeNear"), Setting("StrafeFar"), Fixed.Half).When(Not(IsMeleeHero)),
            Stand(3, 6)),
    ];

    private static TreeNode<BTContext> Loiter() => Sequence("Loiter", new RandomMoveAroundTargetLeaf(Leader, (Fixed)4), Stand(6, 15));

    /// <summary>In tenths of a second.</summary>
    private static StandLeaf Stand(int shortest, int longest) => new(Tenths(shortest), Tenths(longest), Danger, Setting("EscapeDanger"));

    private static Fixed StrikingDistance(Frame frame, EntityHandle bot) => Get(frame, bot, AttackRange) * Tenths(8);
}
