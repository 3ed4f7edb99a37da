namespace Cairnfall.Sim;

/// <summary>Travels with a dashing hero and ends with the dash.</summary>
public partial struct DashEffect : IComponent
{
    public EntityHandle abilityEntityRef;
    public FixedVec3 direction;

    // No rule reads these: the hero's MovingObject carries out the dash.
    public Timer durationTimer;
    [WorldPosition] public FixedVec3 sourcePosition;
    public PhysicQueryIndex overlapIndex;
    public Fixed distance;
    public FixedVec3 movement;
}

/// <summary>Follows a dashing hero until the dash ends. Meanwhile enemies neither block nor hit the hero.</summary>
public sealed class DashEffectSystem : TickSystem, ISignalDashEffectCreated
{
    public void DashEffectCreated(Frame frame, EntityHandle effectRef, ref DashAbility dashAbility)
    {
        if (!frame.TryGet<SimCollider>(dashAbility.owner, out var collider)
            || !frame.TryGet<MovingObject>(dashAbility.owner, out var mover))
            return;
        collider.Value.Layer = GameLayers.Table.IndexOf("IgnoreHeroCollision");
        mover.Value.StandardMovementMask = LayerUtils.GetDashObstaclesMask(frame);
        mover.Value.TryPerformDash(
            frame.Get<DashEffect>(effectRef).direction, dashAbility.range, dashAbility.range / dashAbility.duration);
    }

    /// <summary>A dash that was refused, or whose hero died or was stopped, ends here without the DashFinished signal.</summary>
    public override void Update(Frame frame)
    {
        foreach (var (effectRef, transform, effect) in frame.Each<SimTransform, DashEffect>())
        {
            if (!frame.TryGet<DashAbility>(effect.Value.abilityEntityRef, out var dash)
                || !frame.TryGet<SimTransform>(dash.Value.owner, out var hero) || !frame.TryGet<MovingObject>(hero.Entity, out var mover))
            {
                DestroyEffect(frame, effectRef);
                continue;
            }
            var isFinished = mover.Value.dashMovement.dashFinishedOneFrame;
            if (mover.Value.movementState == MovementState.Dash && frame.HasNot<DeadObject>(hero.Entity))
            {
                transform.Value.Position = hero.Value.Position;
                continue;
            }
            GetBackToWalking(frame, hero.Entity, ref mover.Value);
            DestroyEffect(frame, effectRef);
            if (isFinished && frame.HasNot<DeadObject>(hero.Entity))
                frame.Signals.DashFinished(hero.Entity);
        }
    }

    private static void GetBackToWalking(Frame frame, EntityHandle hero, ref MovingObject mover)
    {
        mover.StandardMovementMask = LayerUtils.GetAllObstaclesMask(frame);
        if (frame.TryGet<SimCollider>(hero, out var collider) && frame.HasNot<DeadObject>(hero))
            collider.Value.Layer = GameLayers.Table.IndexOf("Hero");
    }

    private static void DestroyEffect(Frame frame, EntityHandle effectRef)
    {
        frame.Events.ControlledDestruction(effectRef);
        frame.Destroy(effectRef);
    }
}
