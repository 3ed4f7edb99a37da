namespace Cairnfall.Sim;

/// <summary>An unseen enemy that owns the frog fight. It holds the health of the whole family, unspawned frogs included.</summary>
public partial struct FrogBossNpcContainer : IComponent
{
    /// <summary>The first frog.</summary>
    public EntityHandle bossRef;

    /// <summary>The health of the whole family at the start.</summary>
    public Fixed tempHealth;

    /// <summary>The number of splits from the first frog down to the smallest.</summary>
    public int minionDepth;

    /// <summary>The element of the whole family.</summary>
    public DamageType type;

    /// <summary>The number of smaller frogs that leap out of a dead one.</summary>
    public const int SplitCount = 2;

    /// <summary>How far and how high a new frog leaps out of its parent, in units, and how many landing places are tried.</summary>
    private const int SplitRadius = 5, SplitHeight = 1, SplitTries = 3;

    /// <summary>The damage rules have already been applied to the frog that was hit, so the family loses exactly this damage.</summary>
    public static void ApplyReceivedDamage(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, Fixed armorDamage)
    {
        if (!frame.TryGet<LivingObject>(target, out var living))
            return;
        var health = living.Value.CurrentHealth - damage;
        living.Value.SetCurrentHealth(frame, health);
        frame.Events.ObjectDealDamage(
            target, invoker, damage,
            new DamageDetails { damageType = DamageType.Weapon, armorDamageAmount = armorDamage, currentHealth = health });
        if (health > 0)
            return;
        frame.Signals.LivingObjectDied(target, invoker, true, DamageType.Inevitable);
        frame.Destroy(target);
    }

    /// <summary>Lets frogs of the next size leap out of a dead one. The smallest size names no next one.</summary>
    public static void SpawnMinions(Frame frame, EntityHandle entity, int count)
    {
        var parent = frame.Get<FrogBossNpc>(entity);
        var config = frame.Find(frame.Get<Npc>(entity).npcConfig)!;
        if (GetNextSize(frame, config) is not { } smaller)
            return;
        var from = frame.Get<SimTransform>(entity);
        var duration = smaller.parameters.At(frame.Get<Npc>(parent.owner).npcLevel)[ParameterType.SpawnJumpDuration];
        var landing = from.Position;
        for (var i = 0; i < count; i++)
        {
            var frog = CreateBoss(frame, parent.owner, parent.type, config, from);
            if (!frog.IsValid)
                continue;
            landing = GetJumpPos(frame, entity) ?? landing;
            frame.Get<MovingObject>(frog).TryPerformJump(frame, from.Position, landing, SplitHeight, duration);

            // A failed jump search leads to the spawn point, which must not be where the parent died in mid-air.
            frame.Get<AI>(frog).spawnPoint = landing;
        }
    }

    /// <summary>Creates the frog that the parent's config names, at the container's level. Logs and returns None when that fails.</summary>
    public static EntityHandle CreateBoss(Frame frame, EntityHandle container, DamageType type, NpcConfig parent, in SimTransform at)
    {
        var drops = frame.Find<DropConfig>(parent.relatedAssets.GetAsset("minionBossDropConfig"));
        var entity = GetNextSize(frame, parent) is { } config
            ? NpcFactory.CreateNpc(frame, config, drops, at.Position, at.Rotation, MinionNpc.Awake, frame.Get<Npc>(container).npcLevel)
            : EntityHandle.None;
        if (!frame.TryGet<FrogBossNpc>(entity, out var frog))
        {
            SimLog.LogError($"{container} spawns nothing: its frog could not be created");
            return EntityHandle.None;
        }
        frog.Value.owner = container;
        frog.Value.type = type;
        var shots = frame.Find<FrogBossProjectilesConfig>(parent.relatedAssets.GetAsset("projectilesConfig"));
        if (type != DamageType.None && shots != null)
        {
            var shot = shots.GetProjectileData(frame, type);
            frog.Value.projectileRef = shot.projectileRef.Id;
            frog.Value.projectileAngleOffset = shot.angleOffset;
        }
        return entity;
    }

    /// <summary>The first frog for the container's config, the next smaller one for a frog's; null for the smallest.</summary>
    internal static NpcConfig? GetNextSize(Frame frame, NpcConfig config) =>
        config.relatedAssets.TryGetAsset("minionBossConfig", out var next) ? frame.Find<NpcConfig>(next) : null;

    /// <summary>A walkable place near the frog, inside its room; null when none is found.</summary>
    private static FixedVec3? GetJumpPos(Frame frame, EntityHandle entity)
    {
        ref var npc = ref frame.Get<Npc>(entity);
        var here = frame.Get<SimTransform>(entity).Position;
        for (var i = 0; i < SplitTries && frame.GetNavMesh() is { } mesh; i++)
        {
            if (mesh.TryGetRandom(here, SplitRadius, ref npc.npcRNG, npc.navMeshMask, out var place)
                && !FindJumpTargetPosition.IsBarred(frame, here, place))
                return place;
            SimLog.Log("Can't find random spawn position");
        }
        return null;
    }
}
