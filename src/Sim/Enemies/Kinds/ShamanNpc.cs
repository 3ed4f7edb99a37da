/*
 * This shooter sometimes summons minions instead of firing. NpcAttack follows attackType, which
 * the graph chooses at each warning: it either lets the base class shoot or has RequestPlaces draw
 * positions and attach a validation request to the shaman. Update waits for that request to be
 * done, raises a minion on each free place and removes the request. The attached component is thus
 * the only link between the two halves of a summoning.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public enum ShamanNpcAttackType { None = 0, Spawn = 1, Projectile = 2 }

public partial struct ShamanNpc : IComponent, IShootingNpc, ICharacterLifecycle
{
    public Fixed range;
    public AssetId projectileAssetRef;

    /// <summary>The limit counts the minions of all owners.</summary>
    public int maxMinionsAlive;

    /// <summary>A summoning raises one more than this.</summary>
    public int minionsSpawnCount;

    /// <summary>Every minion that this shaman raised.</summary>
    [Owned] public FrameHashSetPtr<EntityHandle> spawned;

    /// <summary>The next attack.</summary>
    public ShamanNpcAttackType attackType;
    public Timer spawnCooldownTimer;
    public Fixed spawnCooldown;
    public Fixed minionsSpawnRange;

    /// <summary>Seconds for which a new minion cannot move.</summary>
    public Fixed spawningTime;

    /// <summary>Its minions rise around its prey instead of around itself.</summary>
    public FrameBool spawnCloseToTarget;

    public AssetId ProjectileAssetRef { readonly get => projectileAssetRef; set => projectileAssetRef = value; }
    public Fixed Range { readonly get => range; set => range = value; }

    /// <summary>
    /// ShamanSpawnUpdate takes a timer that is not running for a cooldown that is over, so a shaman
    /// that comes back without OnCreated can summon at once.
    /// </summary>
    public void OnPermanentDeath(Frame frame, EntityHandle entity) => spawnCooldownTimer.StopTimer();
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => spawnCooldownTimer.StopTimer();
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}

/// <summary>The rule of the enemy shaman: a shooter that raises a group of minions whenever its summoning cooldown is over.</summary>
public sealed class ShamanNpcSystem : ShootingNpcBaseSystem<ShamanNpc>
{
    /// <summary>How much room a new minion needs, in units.</summary>
    private static readonly Fixed MinionRoom = Fixed.Half;
    private static readonly int Obstacles = GameLayers.Table.MaskOf("Destructible", "Wall", "NotWalkable");

    protected override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref ShamanNpc shaman, NpcConfig config)
    {
        // The base call fills in damage, range and projectile, without which the shaman could not
        // shoot.
        base.OnCreated(frame, entity, ref npc, ref shaman, config);
        var numbers = config.parameters.At(npc.npcLevel);
        shaman.spawnCooldown = numbers[SpawnCooldown];
        shaman.maxMinionsAlive = (int)numbers[MaxMinionsAlive];
        shaman.minionsSpawnCount = (int)numbers[MinionsSpawnCount];
        shaman.minionsSpawnRange = numbers[MinionsSpawnRange];
        shaman.spawningTime = numbers[SpawningTime];
        // This switch is read at level 0, whatever the shaman's level. Exactly 1 turns it on.
        shaman.spawnCloseToTarget = config.parameters.At(0)[SpawnCloseToTarget] == 1;
        // The cooldown starts full, so a new shaman does not summon right away. The attackType set
        // below lasts only until the first warning, when the graph chooses again.
        shaman.spawnCooldownTimer.SetAndStartTimer(frame, shaman.spawnCooldown);
        shaman.attackType = ShamanNpcAttackType.Spawn;
        // Minions of an earlier life are forgotten, so the set holds those of the present one.
        frame.JexResolveHashSet(shaman.spawned).Clear();
    }

    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref ShamanNpc shaman)
    {
        if (shaman.attackType == ShamanNpcAttackType.Projectile)
            base.NpcAttack(frame, entity, ref npc, ref shaman);
        if (shaman.attackType != ShamanNpcAttackType.Spawn)
            return;
        frame.Events.ShamanSkeletonSpawning(entity);
        RequestPlaces(frame, entity, ref npc, shaman);
        // A further NpcAttack before the next warning then shoots instead of summoning again, even
        // if no place was found this time.
        shaman.attackType = ShamanNpcAttackType.Projectile;
    }

    /// <summary>Raises a minion on each requested place that turned out free.</summary>
    protected override void Update(Frame frame, EntityHandle entity, ref Npc npc, ref ShamanNpc shaman)
    {
        if (!frame.TryGet<TS_SafePositionValidationLite>(entity, out var request)
            || request.Value.RequestState != SkillTargetingRequestState.Done)
            return;
        var assets = frame.Find(npc.npcConfig)!.relatedAssets;
        var config = frame.Find<NpcConfig>(assets.GetAsset("spawnNpcConfigRef"));
        var drops = frame.Find<DropConfig>(assets.GetAsset("spawnNpcDropConfigRef"));
        foreach (var place in request.Value.GetResultPositionList(frame))
        {
            if (!place.isAvailable || config == null)
                continue;
            var minion = NpcFactory.CreateNpc(frame, config, drops, place.target, FixedQuat.Identity, MinionNpc.Awake, npc.npcLevel);
            if (MinionNpc.TryBind(frame, minion, entity, shaman.spawningTime))
                frame.JexResolveHashSet(shaman.spawned).Add(minion);
        }
        // Removed even when no place was free or the config is missing, because RequestPlaces
        // refuses to work while a request is attached.
        frame.Remove<TS_SafePositionValidationLite>(entity);
    }

    private static void RequestPlaces(Frame frame, EntityHandle entity, ref Npc npc, in ShamanNpc shaman)
    {
        if (frame.Has<TS_SafePositionValidationLite>(entity))
            return;
        // The prey can be gone by now; without a transform to draw around, the shaman uses its own
        // position.
        var around = shaman.spawnCloseToTarget && frame.Has<SimTransform>(npc.attackingData.target) ? npc.attackingData.target : entity;
        // With minionsSpawnCount 2 and maxMinionsAlive 5, nobody alive gives min(2, 5) + 1 = 3
        // minions, 4 alive give min(2, 1) + 1 = 2, and 5 alive still give 1. With 6 alive the
        // count is 0 and the loop does not run, so a summoning aims at no more than
        // maxMinionsAlive + 1 in total.
        var count = int.Min(shaman.minionsSpawnCount, shaman.maxMinionsAlive - CountAllMinions(frame)) + 1;
        using var places = frame.Rent<FixedVec3>();
        for (var i = 0; i < count; i++)
        {
            // A failed draw is not repeated; the group just gets smaller.
            if (npc.TryDrawSpawnPosition(frame, frame.Get<SimTransform>(around).Position, shaman.minionsSpawnRange, out var place))
                places.Add(place);
        }
        // No request is attached for an empty list, so the next summoning is not held up.
        if (places.Count == 0)
            return;
        // The component is attached first and then initialized in place, so the positions end up
        // in the one that Update will read.
        frame.Set(entity, new TS_SafePositionValidationLite());
        frame.Get<TS_SafePositionValidationLite>(entity).Initialize(frame, places.Items, MinionRoom, Obstacles);
    }

    private static int CountAllMinions(Frame frame)
    {
        var count = 0;
        foreach (var _ in frame.FilterAlive<MinionNpc>())
            count++;
        return count;
    }
}
