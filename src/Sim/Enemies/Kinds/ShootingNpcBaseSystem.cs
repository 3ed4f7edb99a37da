/*
 * Each NpcAttack creates one projectile, fills it in and launches it. OnCreated caches damage,
 * range and projectile asset from the config, and FillBlackboard passes the range on to the graph.
 * The generic code reaches a kind's data through IShootingNpc, so a kind supplies the component
 * and can override NpcAttack when it does not want to shoot.
 */
namespace Cairnfall.Sim;

/// <summary>The component of an enemy kind that fires a projectile.</summary>
public interface IShootingNpc
{
    AssetId ProjectileAssetRef { get; set; }

    /// <summary>The distance from which the enemy attacks. Its projectiles fly farther.</summary>
    Fixed Range { get; set; }
}

/// <summary>The rule of enemies that fire one projectile along their aim.</summary>
public abstract class ShootingNpcBaseSystem<T> : BaseNpcSystem<T> where T : unmanaged, IComponent, IShootingNpc
{
    /// <summary>Projectiles start straight above the enemy's position, whichever way it faces.</summary>
    private static readonly FixedVec3 Muzzle = FixedVec3.Up;

    protected override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref T own, NpcConfig config)
    {
        npc.damage = config.GetDamageValue(npc.npcLevel);
        own.Range = config.parameters.At(npc.npcLevel)[ParameterType.Range];
        own.ProjectileAssetRef = config.relatedAssets.GetAsset("projectileConfigRef");
    }

    protected override void FillBlackboard(Frame frame, EntityHandle entity, ref Npc npc, ref T own) =>
        BlackboardUtils.SetRange(frame, entity, own.Range);

    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref T own)
    {
        var shot = ProjectileFactory.CreateProjectile(frame, entity, own.ProjectileAssetRef, Shot, LayerUtils.GetNpcTargetsMask(frame));
        // Without a ProjectileComponent there is nothing to aim, so nothing is launched.
        if (!frame.TryGet<ProjectileComponent>(shot, out var found))
            return;
        if (frame.TryGet<UniversalProjectile>(shot, out var universal))
            universal.Value.destructionMask = LayerUtils.GetNpcProjectileHitTargetMask(frame);

        var transform = frame.Get<SimTransform>(entity);
        ref var projectile = ref found.Value;
        // With no direction to the target, the shot goes where the enemy faces. LookRotation below
        // needs a direction that is not zero.
        projectile.direction = npc.attackingData.dirToTarget == FixedVec3.Zero
            ? transform.Rotation.Forward
            : npc.attackingData.dirToTarget;
        projectile.sourcePosition = transform.Position + Muzzle;
        projectile.level = npc.npcLevel;
        // The enemy's own Range does not limit the flight: one that attacks from 8 units still
        // hits a target that has backed away to 10.
        projectile.range = Fixed.MaxValue;
        projectile.damage = npc.damage;
        frame.Get<SimTransform>(shot) = new SimTransform
        {
            Position = projectile.sourcePosition, Rotation = FixedQuat.LookRotation(projectile.direction),
        };
        // Launched last, when direction, damage and transform are all in place.
        ProjectileFactory.Launch(frame, shot);
    }
}
