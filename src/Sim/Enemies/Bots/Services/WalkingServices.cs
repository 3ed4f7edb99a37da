namespace Cairnfall.Sim;

// Services that look after a bot's walking. They write no blackboard entries.

/// <summary>Fills Bot.safeAreaHeatMap: each cell is half danger and half nearness of a wall.</summary>
public sealed class SafeAreaSensorService : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        if (!tree.Frame.TryGet<DangerSensorComponent>(tree.Entity, out var dangers)
            || !tree.Frame.TryGet<WallSensorComponent>(tree.Entity, out var walls))
            return;
        for (var cell = 0; cell < AngleHeatMap.Resolution; cell++)
        {
            var turn = Fixed.Ratio(cell, AngleHeatMap.Resolution);
            var danger = dangers.Value.angleHeatMap.heatMap[IndexAt(turn, AngleHeatMap.Resolution)].value;
            var free = walls.Value.hits[IndexAt(turn, WallSensorComponent.Resolution)];
            mind.Bot.safeAreaHeatMap.heatMap[cell].value = (danger + Ease.InCubic(1 - free)) / 2;
        }
    }

    private static int IndexAt(Fixed turn, int count) => (int)Fixed.Round(turn * (count - 1));
}

/// <summary>Drops the path of a bot that is stuck or faces an obstacle it cannot break. The running leaf then finds a new target.</summary>
public sealed class UnreachableTargetDetectorService : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        var (frame, entity) = (tree.Frame, tree.Entity);
        var isBlocked = SimulationHacks.uHacks.IsNotMoving(frame, entity, ref mind.Ai)
            || (frame.TryGet<ObstacleSensorComponent>(entity, out var sensor)
                && sensor.Value.obstacleInFrontOfCharacter is ObstacleType.Gate or ObstacleType.Unknown);
        if (isBlocked && frame.TryGet<NavPathfinder>(entity, out var pathfinder))
            pathfinder.Value.Stop(frame, entity);
    }
}

/// <summary>From now on the bot walks round heroes and traps; unless it fights at close range, round enemies too.</summary>
public sealed class EnableNavMeshAvoidanceObstacle : TreeService<BTContext>
{
    public override void OnEnter(in TreeUpdate tree, in BTContext mind)
    {
        if (tree.Frame.TryGet<NavAvoidanceAgent>(tree.Entity, out var agent))
            agent.Value.Mask = mind.Hero.IsMeleeHero(tree.Frame)
                ? LayerUtils.GetMeleeHeroAvoidanceLayers(tree.Frame)
                : LayerUtils.GetDistanceHeroAvoidanceLayers(tree.Frame);
    }
}
