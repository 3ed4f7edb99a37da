using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>A lobbed projectile. The entity waits at its landing point; only its view flies the arc.</summary>
public partial struct BallisticProjectile : IComponent
{
    /// <summary>The radius of the strike. The creator sets it.</summary>
    public Fixed radius;
    public Timer fallDurationTimer;
    public PhysicQueryIndex physicQueryIndex;
    public Fixed pushMomentum, pushTime;

    /// <summary>The speed from which the fall duration was calculated.</summary>
    public Fixed savedSpeed;
}

/// <summary>Strikes everything around the landing point 1 / speed seconds after the throw, and pushes it away from there.</summary>
public sealed class BallisticProjectileSystem : BaseProjectileSystem<BallisticProjectile>
{
    public override void OnCreated(Frame frame, EntityHandle entity, ref ProjectileComponent projectile)
    {
        if (!frame.TryGet<BallisticProjectile>(entity, out var own))
            return;
        if (FindConfig(frame, projectile) is { } config)
            CalculateParameters(frame, config, ref own.Value, ref projectile);
        DangerMarker.AddStaticDanger(frame, entity, projectile.damage, own.Value.radius, projectile.damageMask, FixedVec3.Zero);
    }

    public override void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref ProjectileComponent projectile)
    {
        if (!frame.TryGet<BallisticProjectile>(entity, out var found))
            return;
        ref var own = ref found.Value;

        // Perks change the speed after creation.
        if (own.savedSpeed != projectile.speed)
            CalculateAndSetFallDuration(ref own, projectile.speed);
        if (!own.fallDurationTimer.IsCountingCompleted(frame) || !frame.TryGet<SimTransform>(entity, out var transform))
            return;
        own.physicQueryIndex.SetIndex(frame, frame.Physics.FileOverlap(
            SimShape.Sphere(own.radius), transform.Value.Position, FixedQuat.Identity, projectile.damageMask));
        own.fallDurationTimer.StopTimer();
    }

    protected override void UpdateProjectile(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref ProjectileComponent projectile, ref BallisticProjectile own)
    {
        if (!own.physicQueryIndex.IsReadyToRead(frame))
            return;
        TryDealDamageInAOE(frame, transform.Position, ref projectile, own);
        DestroyProjectile(frame, entity, ProjectileDestructionReason.EnvironmentHit);
    }

    private static void CalculateParameters(
        Frame frame, ProjectileConfig config, ref BallisticProjectile own, ref ProjectileComponent projectile)
    {
        var numbers = config.parameters.At(projectile.level);
        own.pushMomentum = numbers[PushMomentum];
        own.pushTime = numbers[PushTime];
        projectile.speed = numbers[Speed];
        CalculateAndSetFallDuration(ref own, projectile.speed);
        own.fallDurationTimer.StartTimer(frame);
    }

    private static void CalculateAndSetFallDuration(ref BallisticProjectile own, Fixed speed)
    {
        own.savedSpeed = speed;
        own.fallDurationTimer.SetTimer(1 / speed);
    }

    /// <summary>An entity has one collider, so the overlap names each victim once.</summary>
    private static void TryDealDamageInAOE(Frame frame, FixedVec3 center, ref ProjectileComponent projectile, in BallisticProjectile own)
    {
        foreach (ref readonly var hit in frame.Physics.Hits(own.physicQueryIndex.VerboseRead(frame)))
        {
            if (!frame.TryGet<SimTransform>(hit.Entity, out var victim))
                continue;
            var away = (victim.Value.Position - center).Normalized;
            TryDealDamage(frame, hit.Entity, ref projectile, new PushEffectData(away, own.pushMomentum, own.pushTime));
        }
    }
}
