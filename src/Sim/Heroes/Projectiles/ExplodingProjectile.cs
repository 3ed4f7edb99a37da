using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>A projectile of the heroes that flies straight and explodes.</summary>
public partial struct ExplodingProjectile : IComponent
{
    /// <summary>The radius of the ball that touches things in flight. The creator sets it.</summary>
    public Fixed radius;

    /// <summary>The radius of the blast. The creator sets it.</summary>
    public Fixed explosionRadius;

    /// <summary>Distance flown so far.</summary>
    public Fixed distance;

    /// <summary>From the template.</summary>
    public Fixed pushMomentum, pushTime;

    /// <summary>Layers that set the explosion off.</summary>
    public int destructionMask;

    /// <summary>Ticks from one step of the flight to the next. Each step comes with an overlap query.</summary>
    public int projectileOverlapFreq;
    public PhysicQueryIndex attackQueryIndex;
    public PhysicQueryIndex explosionQueryIndex;

    /// <summary>No rule uses it.</summary>
    public FixedVec3 size;
}

/// <summary>Explodes one tick after its first contact or the end of its range, and pushes the victims along its flight.</summary>
public sealed class ExplodingProjectileSystem : BaseProjectileSystem<ExplodingProjectile>
{
    public override void OnCreated(Frame frame, EntityHandle entity, ref ProjectileComponent projectile)
    {
        if (!frame.TryGet<ExplodingProjectile>(entity, out var own) || !frame.TryGet<SimTransform>(entity, out var transform))
            return;
        PlaceAtSource(ref transform.Value, projectile);
        if (FindConfig(frame, projectile) is { } config)
            CalculateParameters(frame, config, ref own.Value, ref projectile);
    }

    public override void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref ProjectileComponent projectile)
    {
        if (!frame.TryGet<ExplodingProjectile>(entity, out var found) || !frame.TryGet<SimTransform>(entity, out var transform))
            return;
        ref var own = ref found.Value;
        if (own.explosionQueryIndex.IsScheduled)
            SetProjectileExplosion(frame, transform.Value.Position, projectile, ref own);
        else if (IsCheckTick(frame, own.projectileOverlapFreq))
            SetProjectileOverlap(frame, transform.Value.Position, ref own);
    }

    protected override void UpdateProjectile(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref ProjectileComponent projectile, ref ExplodingProjectile own)
    {
        if (own.explosionQueryIndex.IsReadyToRead(frame))
            ExplodeProjectile(frame, entity, ref projectile, own);
        else if (IsReachedMaxRange(projectile, own.distance))
            own.explosionQueryIndex.Schedule();
        else if (IsCheckTick(frame, own.projectileOverlapFreq))
        {
            CheckProjectileOverlap(frame, projectile, ref own);
            own.distance += Move(frame, ref transform, projectile);
        }
    }

    private static void CalculateParameters(
        Frame frame, ProjectileConfig config, ref ExplodingProjectile own, ref ProjectileComponent projectile)
    {
        projectile.speed = config.parameters.At(projectile.level)[Speed];
        projectile.damageMask = LayerUtils.GetHeroTargetsMask(frame);
        own.destructionMask = LayerUtils.GetExplodingProjectileMask(frame);
        own.projectileOverlapFreq = int.Max(config.projectileOverlapFreq, 1);
    }

    private static void SetProjectileOverlap(Frame frame, FixedVec3 place, ref ExplodingProjectile own) =>
        own.attackQueryIndex.SetIndex(
            frame, frame.Physics.FileOverlap(SimShape.Sphere(own.radius), place, FixedQuat.Identity, own.destructionMask));

    private static void SetProjectileExplosion(
        Frame frame, FixedVec3 place, in ProjectileComponent projectile, ref ExplodingProjectile own) =>
        own.explosionQueryIndex.SetIndex(
            frame, frame.Physics.FileOverlap(SimShape.Sphere(own.explosionRadius), place, FixedQuat.Identity, projectile.damageMask));

    /// <summary>An entity that was destroyed since physics answered sets nothing off.</summary>
    private static void CheckProjectileOverlap(Frame frame, in ProjectileComponent projectile, ref ExplodingProjectile own)
    {
        if (!own.attackQueryIndex.IsReadyToRead(frame))
            return;
        foreach (ref readonly var hit in frame.Physics.Hits(own.attackQueryIndex.VerboseRead(frame)))
        {
            if (hit.IsStatic || hit.Entity != projectile.invoker && frame.Has<SimCollider>(hit.Entity))
                own.explosionQueryIndex.Schedule();
        }
    }

    private static void ExplodeProjectile(Frame frame, EntityHandle entity, ref ProjectileComponent projectile, in ExplodingProjectile own)
    {
        var push = new PushEffectData(projectile.direction, own.pushMomentum, own.pushTime);
        foreach (ref readonly var hit in frame.Physics.Hits(own.explosionQueryIndex.VerboseRead(frame)))
        {
            if (hit.Entity != projectile.invoker && frame.Has<SimCollider>(hit.Entity))
                TryDealDamage(frame, hit.Entity, ref projectile, push);
        }
        frame.Events.ProjectileExploded(entity, own.explosionRadius);
        DestroyProjectile(frame, entity, ProjectileDestructionReason.DestructionMask);
    }
}
