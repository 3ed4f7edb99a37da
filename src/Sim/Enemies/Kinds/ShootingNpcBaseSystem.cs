namespace Cairnfall.Sim;

/// The component of an enemy kind that fires a projectile.
public interface IShootingNpc
{
    AssetId ProjectileAssetRef { get; set; }

    /// The distance from which the enemy attacks. Its projectiles fly farther.
    Fixed Range { get; set; }
}

/// The rule of enemies that fire one projectile along their aim.
public abstract class ShootingNpcBaseSystem<T> : ISubSystem<Npc>, INpcSystem where T : unmanaged, IComponent, IShootingNpc
{
    private const DamageType Shot = DamageType.Character | DamageType.Range | DamageType.Weapon;

    /// Projectiles start straight above the enemy's position, whichever way it faces.
    private static readonly FixedVec3 Muzzle = FixedVec3.Up;

    public virtual void OnCreated(Frame frame, EntityHandle entityRef, ref Npc npc)
    {
        if (!frame.TryGet<T>(entityRef, out var own))
            return;
        var config = frame.Find(npc.npcConfig)!;
        npc.damage = config.GetDamageValue(npc.npcLevel);
        own.Value.Range = config.parameters.At(npc.npcLevel)[ParameterType.Range];
        own.Value.ProjectileAssetRef = config.relatedAssets.GetAsset("projectileConfigRef");
        FillBlackboardWithStartValues(frame, entityRef, ref npc);
    }

    public void FillBlackboardWithStartValues(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (frame.TryGet<T>(entity, out var own))
            BlackboardUtils.SetRange(frame, entity, own.Value.Range);
    }

    public virtual void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (!frame.TryGet<T>(entity, out var own) || !frame.TryGet<SimTransform>(entity, out var transform))
            return;
        var shot = ProjectileFactory.CreateProjectile(
            frame, entity, own.Value.ProjectileAssetRef, Shot, LayerUtils.GetNpcTargetsMask(frame));
        if (!frame.TryGet<ProjectileComponent>(shot, out var found))
            return;
        if (frame.TryGet<UniversalProjectile>(shot, out var universal))
            universal.Value.destructionMask = LayerUtils.GetNpcProjectileHitTargetMask(frame);

        ref var projectile = ref found.Value;
        projectile.direction = npc.attackingData.dirToTarget == FixedVec3.Zero
            ? transform.Value.Rotation.Forward
            : npc.attackingData.dirToTarget;
        projectile.sourcePosition = transform.Value.Position + Muzzle;
        projectile.level = npc.npcLevel;
        projectile.range = Fixed.MaxValue;
        projectile.damage = npc.damage;
        frame.Get<SimTransform>(shot) = new SimTransform
        {
            Position = projectile.sourcePosition, Rotation = FixedQuat.LookRotation(projectile.direction),
        };
        ProjectileFactory.Launch(frame, shot);
    }

    public virtual void PrePhysicsUpdate(Frame frame, EntityHandle entityRef, ref Npc npc) { }
    public virtual void Update(Frame frame, EntityHandle entityRef, ref Npc npc) { }
    public void OnWarningReceived(Frame frame, EntityHandle entityRef) { }
    public void OnFinishedAttack(Frame frame, EntityHandle entityRef) { }
}
