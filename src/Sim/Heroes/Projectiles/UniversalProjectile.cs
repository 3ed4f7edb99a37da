using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>A projectile that flies straight and hits what its box touches.</summary>
public partial struct UniversalProjectile : IComponent
{
    /// <summary>Distance flown so far.</summary>
    public Fixed distance;
    public Fixed pushMomentum, pushTime;

    /// <summary>Layers that destroy the projectile.</summary>
    public int destructionMask;

    /// <summary>Half extents of its box.</summary>
    public FixedVec3 size;

    /// <summary>Ticks between two overlap queries.</summary>
    public int projectileOverlapFreq;
    public PhysicQueryIndex attackQueryIndex;
}

/// <summary>
/// Moves a straight projectile and damages each target that its box touches once. The projectile ends at the first hit in its
/// destruction mask and passes through targets that are only in its damage mask.
/// </summary>
public sealed class UniversalProjectileSystem : BaseProjectileSystem<UniversalProjectile>
{
    private const int EveryLayer = -1;

    public override void OnCreated(Frame frame, EntityHandle entity, ref ProjectileComponent projectile)
    {
        if (!frame.TryGet<UniversalProjectile>(entity, out var own) || !frame.TryGet<SimTransform>(entity, out var transform))
            return;
        PlaceAtSource(ref transform.Value, projectile);
        if (FindConfig(frame, projectile) is { } config)
            CalculateParameters(config, ref own.Value, ref projectile);
    }

    public override void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref ProjectileComponent projectile)
    {
        if (!frame.TryGet<UniversalProjectile>(entity, out var own) || !frame.TryGet<SimTransform>(entity, out var transform)
            || !IsCheckTick(frame, own.Value.projectileOverlapFreq))
            return;
        var box = SimShape.Box(own.Value.size);
        own.Value.attackQueryIndex.SetIndex(frame, frame.Physics.FileOverlap(
            box, transform.Value.Position, transform.Value.Rotation, EveryLayer));
        if (frame.HasNot<DangerMarker>(entity))
            DangerMarker.AddDynamicDanger(
                frame, entity, projectile.damage, box, projectile.damageMask, projectile.direction, projectile.speed);
    }

    protected override void UpdateProjectile(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref ProjectileComponent projectile, ref UniversalProjectile own)
    {
        if (IsReachedMaxRange(projectile, own.distance))
        {
            DestroyProjectile(frame, entity, ProjectileDestructionReason.RangeExceeded);
            return;
        }
        own.distance += Move(frame, ref transform, projectile);
        if (IsCheckTick(frame, own.projectileOverlapFreq) && own.attackQueryIndex.IsReadyToRead(frame))
            CheckProjectileOverlap(frame, entity, ref projectile, own);
    }

    private static void CalculateParameters(ProjectileConfig config, ref UniversalProjectile own, ref ProjectileComponent projectile)
    {
        var numbers = config.parameters.At(projectile.level);
        projectile.speed = numbers[Speed];
        own.pushMomentum = numbers[PushMomentum];
        own.pushTime = numbers[PushTime];
        own.projectileOverlapFreq = int.Max(config.projectileOverlapFreq, 1);
        own.size = config.projectileSize;
    }

    /// <summary>Damages all targets of the overlap, even when the projectile ends there. Entities destroyed since do not stop it.</summary>
    private static void CheckProjectileOverlap(
        Frame frame, EntityHandle entity, ref ProjectileComponent projectile, in UniversalProjectile own)
    {
        using var struck = frame.Rent<EntityHandle>();
        var damaged = frame.JexResolveHashSet(projectile.damageHistory);
        var isOver = false;
        foreach (ref readonly var hit in frame.Physics.Hits(own.attackQueryIndex.VerboseRead(frame)))
        {
            if (!hit.IsStatic
                && (hit.Entity == projectile.invoker || damaged.Contains(hit.Entity) || frame.HasNot<SimCollider>(hit.Entity)))
                continue;
            isOver |= LayerUtils.IsLayerIncludedInMask(frame, hit.Layer, own.destructionMask);
            if (hit.IsStatic || !LayerUtils.IsLayerIncludedInMask(frame, hit.Layer, projectile.damageMask))
                continue;
            damaged.Add(hit.Entity);
            struck.Add(hit.Entity);
        }
        foreach (var target in struck)
            TryDealDamage(frame, target, ref projectile, new PushEffectData(projectile.direction, own.pushMomentum, own.pushTime));
        var reason = struck.Count > 0 ? ProjectileDestructionReason.LivingObjectHit : ProjectileDestructionReason.DestructionMask;
        if (isOver)
            DestroyProjectile(frame, entity, reason);
    }
}
