namespace Cairnfall.Sim;

// Services that tell a bot about its team, its goal and its luck.

/// <summary>The leader is the other hero farthest along the map, dead or alive. The distance is positive when it is ahead.</summary>
public sealed class TeamLeaderSensorService(BlackboardKey<EntityHandle> outTeamLeader, BlackboardKey<Fixed> outDistance)
    : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        var (leader, farthest) = (EntityHandle.None, Fixed.Zero);
        foreach (var (hero, _, transform) in tree.Frame.Each<Hero, SimTransform>())
        {
            if (MayLead(tree.Frame, hero, tree.Entity) && (!leader.IsValid || transform.Value.Position.Z > farthest))
                (leader, farthest) = (hero, transform.Value.Position.Z);
        }
        tree.Announce(outTeamLeader, leader);
        tree.Announce(outDistance, farthest - mind.Position.Z);
    }

    /// <summary>Bots do not lead while a human plays: two of them would overtake each other in turn and run away.</summary>
    public static bool MayLead(Frame frame, EntityHandle hero, EntityHandle bot) =>
        hero != bot && (frame.HasNot<Bot>(hero) || frame.Count<RealPlayerInputProvider>() == 0);
}

/// <summary>The nearest fallen hero, whoever plays it.</summary>
public sealed class FallenTeammateSensorService(BlackboardKey<EntityHandle> outFallen, BlackboardKey<bool> outHasFallen)
    : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        var (fallen, least) = (EntityHandle.None, Fixed.MaxValue);
        foreach (var (hero, _, _, transform) in tree.Frame.Each<Hero, DeadObject, SimTransform>())
        {
            var distance = FixedVec3.Distance(mind.Position, transform.Value.Position);
            if (distance < least)
                (fallen, least) = (hero, distance);
        }
        tree.Announce(outFallen, fallen);
        tree.Announce(outHasFallen, fallen.IsValid);
    }
}

/// <summary>Outside a capture room the distance is the largest value.</summary>
public sealed class CapturePointSensorService(
    BlackboardKey<bool> outIsCaptureObjectiveArena, BlackboardKey<Fixed> outDistanceToCapturePoint) : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        var isInArea = IsCaptureObjectiveArea.Holds(tree.Frame);
        tree.Set(outIsCaptureObjectiveArena, isInArea);
        tree.Set(
            outDistanceToCapturePoint,
            isInArea ? CaptureTheObjectiveGameMode.GetClosestCapturePoint(tree.Frame, mind.Position).distance : Fixed.MaxValue);
    }
}

/// <summary>Draws a number from 0 to 1.</summary>
public sealed class RngService(BlackboardKey<Fixed> outRng) : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind) => tree.Set(outRng, mind.Bot.rng.Next());
}
