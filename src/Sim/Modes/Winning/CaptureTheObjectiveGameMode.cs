using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct CaptureTheObjectiveGameModeSingleton : ISingletonComponent
{
    /// <summary>Progress in the present area, 0 to 1.</summary>
    public Fixed captureCounter;

    // Progress per second with one hero on the points, with more, and with none.
    public Fixed captureRate;
    public Fixed captureDoubleRate;
    public Fixed captureReleaseRate;
    [Owned] public FrameListPtr<EntityHandle> activeCapturePoints;
    public Timer captureRateTimer;

    /// <summary>-1 until one was completed.</summary>
    public int lastCompletedLockedAreaId;
}

/// <summary>A capture point as a bot sees it.</summary>
public readonly record struct CaptureObjectiveData(EntityHandle entityRef, FixedVec3 position, Fixed distance);

/// <summary>Capture rooms send waves until the heroes have filled a bar by standing on the points. The last room wins the match.</summary>
public sealed class CaptureTheObjectiveGameMode : IGameModeSystem, ILockedAreaFinished, IComponentAdded
{
    public void OnInit(Frame frame)
    {
        var percent = frame.GetGameModeSystemConfig(GameModeId.CaptureTheObjectiveMode).parameters.At(0);
        frame.SetSingleton(new CaptureTheObjectiveGameModeSingleton
        {
            captureRate = percent[CaptureRate] / 100,
            captureDoubleRate = percent[CaptureDoubleRate] / 100,
            captureReleaseRate = percent[CaptureReleaseRate] / 100,
            lastCompletedLockedAreaId = -1,
        });
    }

    public void Update(Frame frame)
    {
        if (frame.TryGetSingleton<CaptureTheObjectiveGameModeSingleton>(out var capture))
            UpdateCapture(frame, ref capture.Value);
    }

    public bool CheckVictoryCondition(Frame frame) => frame.IsModuleCompleted(frame.RuntimeConfig.proceduralMap.ModulesCount - 1);

    public bool CheckDefeatCondition(Frame frame) => FinishGameSystem.CheckIfAllHeroesDied(frame);

    public void OnCurrentLockedAreaFinished(Frame frame) => KillRemainingEnemiesInLockedArea(frame);

    // The mark names the room with whose capture an enemy dies.
    public void OnLockedAreaEnemyAdded(Frame frame, EntityHandle entity, ref LockedAreaEnemy enemy) =>
        frame.Set(entity, new DeathMark { lockedAreaId = enemy.lockedAreaId });

    public void OnMinionNpcAdded(Frame frame, EntityHandle entity, ref MinionNpc minion)
    {
        if (frame.TryGet<LockedAreaEnemy>(minion.owner, out var owner))
            frame.Set(entity, new DeathMark { lockedAreaId = owner.Value.lockedAreaId });
    }

    public void OnCrateNpcAdded(Frame frame, EntityHandle entity, ref CrateNpc crate) =>
        frame.Set(entity, new DeathMark { lockedAreaId = frame.Global.activeLockedArea });

    /// <summary>The points of the room that is being fought for. The caller disposes the list.</summary>
    public static RentedList<EntityHandle> GetActiveCapturePoints(Frame frame)
    {
        var active = frame.Rent<EntityHandle>();
        foreach (var point in frame.Each<CapturePoint>())
        {
            if (point.Value.IsActive(frame))
                active.Add(point.Entity);
        }
        return active;
    }

    /// <summary>Without an active point: no entity, at the largest distance.</summary>
    public static CaptureObjectiveData GetClosestCapturePoint(Frame frame, FixedVec3 heroPosition)
    {
        var closest = new CaptureObjectiveData(EntityHandle.None, FixedVec3.Zero, Fixed.MaxValue);
        using var points = GetActiveCapturePoints(frame);
        foreach (var point in points)
        {
            var position = frame.Get<SimTransform>(point).Position;
            var distance = FixedVec3.Distance(heroPosition, position);
            if (distance < closest.distance)
                closest = new CaptureObjectiveData(point, position, distance);
        }
        return closest;
    }

    public static bool CheckIfCaptured(in CaptureTheObjectiveGameModeSingleton capture) => capture.captureCounter >= 1;

    private static void UpdateCapture(Frame frame, ref CaptureTheObjectiveGameModeSingleton capture)
    {
        using var points = GetActiveCapturePoints(frame);
        if (points.Count == 0)
            return;
        var occupants = 0;
        foreach (var point in points)
            occupants += frame.Get<CapturePoint>(point).occupantCount;
        var rate = occupants switch { 0 => -capture.captureReleaseRate, 1 => capture.captureRate, _ => capture.captureDoubleRate };
        capture.captureCounter = Fixed.Clamp01(capture.captureCounter + rate * frame.DeltaTime);
        frame.Events.Capturing(capture.captureCounter, frame.Global.activeLockedArea, occupants);
        if (!CheckIfCaptured(capture))
            return;
        capture.captureCounter = 0;
        capture.lastCompletedLockedAreaId = frame.Global.activeLockedArea;
        foreach (var point in points)
            frame.Get<CapturePoint>(point).isCompleted = true;
        frame.Signals.FinishCurrentLockedAreaSignal();
    }

    /// <summary>The dispatcher calls this in every mode; only this one has the singleton.</summary>
    private static void KillRemainingEnemiesInLockedArea(Frame frame)
    {
        if (!frame.TryGetSingleton<CaptureTheObjectiveGameModeSingleton>(out var capture))
            return;
        foreach (var (enemy, mark, _) in frame.FilterAlive<DeathMark, LivingObject>())
        {
            if (mark.Value.lockedAreaId == capture.Value.lastCompletedLockedAreaId)
                DeathMark.UseDeathMark(frame, enemy);
        }
    }
}
