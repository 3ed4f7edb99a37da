using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>A trap that runs along a path and damages the characters it touches.</summary>
public partial struct Saw : IComponent
{
    /// <summary>Used in place of EnviroMechanic.level.</summary>
    public int level;
    public FrameBool initialized;
    public Fixed damage;
    public Fixed collisionRadius;
    public Fixed pushTime, pushMomentum;

    /// <summary>Seconds before it hurts the same victim again.</summary>
    public Fixed damageInterval;
    public PhysicQueryIndex physicIndex;

    /// <summary>Offsets from the saw in the template; world positions once initialised.</summary>
    [Owned, WorldPosition] public FrameListPtr<FixedVec3> targetPoints;
    [Owned] public FrameDictionaryPtr<EntityHandle, Timer> DamageHistory;
    public Fixed movementSpeed;
    public Fixed phaseDelay;
    public Timer phaseDelayTimer;

    /// <summary>From one point to the next, 0 to 1.</summary>
    public Fixed movingProgress;
    public int pointIndex;
    public FrameBool movingForward;
    public int targetIndex;
    [WorldPosition] public FixedVec3 achivedPoint;
    [WorldPosition] public FixedVec3 targetPoint;
}

/// <summary>Moves a saw to and fro along an open path, or round a closed one, and cuts each victim once in an interval.</summary>
internal sealed class SawSystem : BaseEnviroMechanicSystem<Saw>
{
    /// <summary>In units: how much room walkers leave around the blade, and how far ahead of it they see the danger.</summary>
    private static readonly Fixed Clearance = Fixed.Ratio(1, 10), DangerAhead = Fixed.Ratio(1, 2);

    protected override void Initialize(Frame frame, EntityHandle entity, ref Saw saw, in EnviroMechanic mechanic)
    {
        var numbers = frame.GetEnviroMechanicConfig(EnviroMechanicId.Saw).parameters.At(saw.level);
        saw.damage = numbers[Damage];
        saw.collisionRadius = numbers[CollisionRadius];
        saw.pushTime = numbers[PushTime];
        saw.pushMomentum = numbers[PushMomentum];
        saw.damageInterval = numbers[DamageInterval];
        saw.movingForward = true;
        saw.targetIndex = -1;
        saw.initialized = true;
        saw.phaseDelayTimer.SetAndStartTimer(frame, saw.phaseDelay);
        ConvertOffsetToGlobalPositions(frame, saw, frame.Get<SimTransform>(entity).Position);
        var radius = saw.collisionRadius + Clearance;
        frame.Set(entity, new NavAvoidanceObstacle { Active = true, Radius = radius, Layer = TrapLayers.Obstacle });
    }

    /// <summary>Every second tick is enough for a blade this wide.</summary>
    protected override void AddAttackQuery(Frame frame, EntityHandle entity, in SimTransform transform, ref Saw saw)
    {
        if (frame.Number % 2 != 0)
            return;
        var blade = SimShape.Sphere(saw.collisionRadius);
        saw.physicIndex.SetIndex(frame, frame.Physics.FileOverlap(blade, transform.Position, FixedQuat.Identity, TrapLayers.Walkers));
        var ahead = (saw.targetPoint - saw.achivedPoint).Normalized * DangerAhead;
        DangerMarker.AddStaticDanger(frame, entity, saw.damage, saw.collisionRadius + Clearance, TrapLayers.Walkers, ahead);
    }

    protected override void UpdateEnviroMechanic(
        Frame frame, EntityHandle entity, ref SimTransform transform, in EnviroMechanic mechanic, ref Saw saw)
    {
        if (!saw.initialized)
            Initialize(frame, entity, ref saw, mechanic);
        if (saw.physicIndex.IsReadyToRead(frame))
            HandlePhysicsResults(frame, entity, transform.Position, ref saw);
        if (saw.phaseDelayTimer.IsCountingCompleted(frame))
            Move(frame, ref transform, ref saw);
    }

    private static void ConvertOffsetToGlobalPositions(Frame frame, in Saw saw, FixedVec3 position)
    {
        foreach (ref var point in frame.Resolve(saw.targetPoints))
            point += position;
    }

    /// <summary>The event also comes while every victim is in its interval: the blade throws sparks as long as it touches one.</summary>
    private void HandlePhysicsResults(Frame frame, EntityHandle entity, FixedVec3 position, ref Saw saw)
    {
        var hits = frame.Physics.Hits(saw.physicIndex.VerboseRead(frame));
        saw.physicIndex.Clear();
        if (hits.Count == 0)
            return;
        var history = frame.JexResolveDictionary(saw.DamageHistory);
        var cut = new Attack(entity, saw.damage, DamageType.EnviroMechanic).AddPushSource(position, saw.pushMomentum, saw.pushTime);
        foreach (ref readonly var hit in hits)
        {
            if (history.TryGet(hit.Entity, out var interval) && !interval.IsCountingCompleted(frame))
                continue;
            interval.SetAndStartTimer(frame, saw.damageInterval);
            history.Set(hit.Entity, interval);
            cut.AddSingleTarget(hit.Entity);
        }
        TryAttack(frame, cut);
        frame.Events.SawTriggered(entity);
    }

    private static void Move(Frame frame, ref SimTransform transform, ref Saw saw)
    {
        var points = frame.Resolve(saw.targetPoints);
        if (points.Count < 2)
            return;
        if (saw.targetIndex < 0 || saw.movingProgress >= 1)
            UpdateNextPointTarget(points, ref saw);
        MovingToNextTarget(frame, ref transform, ref saw);
        SettingTurn(points.Count - 1, ref saw);
    }

    private static void MovingToNextTarget(Frame frame, ref SimTransform transform, ref Saw saw)
    {
        transform.Position = FixedVec3.Lerp(saw.achivedPoint, saw.targetPoint, saw.movingProgress);
        var length = FixedVec3.Distance(saw.achivedPoint, saw.targetPoint);
        saw.movingProgress = Fixed.Clamp01(saw.movingProgress + frame.DeltaTime * saw.movementSpeed / length);
    }

    /// <summary>On a closed path the last point is the first, so the saw never reaches the end at which it would turn.</summary>
    private static void UpdateNextPointTarget(FrameList<FixedVec3> points, ref Saw saw)
    {
        var last = points.Count - 1;
        var next = saw.pointIndex + (saw.movingForward ? 1 : -1);
        saw.targetIndex = next == last && points[last] == points[0] ? 0 : next;
        saw.achivedPoint = points[saw.pointIndex];
        saw.targetPoint = points[saw.targetIndex];
        saw.movingProgress = 0;
        saw.pointIndex = saw.targetIndex;
    }

    private static void SettingTurn(int last, ref Saw saw)
    {
        if (saw.pointIndex == 0 || saw.pointIndex == last)
            saw.movingForward = saw.pointIndex == 0;
    }
}
