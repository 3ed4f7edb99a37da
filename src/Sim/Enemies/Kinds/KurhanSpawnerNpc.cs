using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct KurhanSpawnerNpc : IComponent
{
    /// <summary>The barrow spawns while it has at most this many minions, so one more can be alive.</summary>
    public int maxMinionsAlive;
    public Timer spawnCooldownTimer;

    /// <summary>Seconds between two spawns.</summary>
    public Fixed attackCooldown;
    public Fixed minionsSpawnRange;

    /// <summary>Seconds for which a new minion cannot move.</summary>
    public Fixed spawningTime;
    public EntityHandle lastSpawnedRef;

    /// <summary>The kind of its minions. The template sets it.</summary>
    public NpcId spawnNpcId;
}

/// <summary>The barrow's rule: while it is awake it raises one minion after another. It has no graph and no attack.</summary>
public sealed class KurhanSpawnerNpcSystem : ISubSystem<Npc>
{
    /// <summary>A minion can appear behind obstacles lower than this, in units.</summary>
    private const int MaxObstacleHeight = 2;

    public void OnCreated(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (!frame.TryGet<KurhanSpawnerNpc>(entity, out var barrow))
            return;
        var numbers = frame.Find(npc.npcConfig)!.parameters.At(npc.npcLevel);
        barrow.Value = new KurhanSpawnerNpc
        {
            spawnNpcId = barrow.Value.spawnNpcId,
            attackCooldown = numbers[AttackCooldown],
            maxMinionsAlive = (int)numbers[MaxMinionsAlive],
            minionsSpawnRange = numbers[MinionsSpawnRange],
            spawningTime = numbers[SpawningTime],
        };

        // A pooled barrow keeps its handle; the minions of its last life must not count against the new one.
        foreach (var minion in frame.Each<MinionNpc>())
        {
            if (minion.Value.owner == entity)
                minion.Value.owner = EntityHandle.None;
        }
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref Npc npc) { }

    public void Update(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (!frame.TryGet<KurhanSpawnerNpc>(entity, out var found))
            return;
        ref var barrow = ref found.Value;
        if (!npc.aggroData.isAggressive)
            barrow.spawnCooldownTimer.StopTimer();
        else if (barrow.spawnCooldownTimer.NotStartedOrCompleted(frame) && CountMinions(frame, entity) <= barrow.maxMinionsAlive)
        {
            RequestPlace(frame, entity, ref npc, barrow.minionsSpawnRange);
            barrow.spawnCooldownTimer.SetAndStartTimer(frame, barrow.attackCooldown);
        }
        if (frame.TryGet<TS_SafePositionValidation>(entity, out var request)
            && request.Value is { RequestState: SkillTargetingRequestState.Done, ResultPosition: { } place })
            Raise(frame, entity, npc, ref barrow, Landing.StepClear(frame, frame.Get<SimTransform>(entity).Position, place));
    }

    private static int CountMinions(Frame frame, EntityHandle owner)
    {
        var count = 0;
        foreach (var minion in frame.FilterAlive<MinionNpc>())
            count += minion.Value.owner == owner ? 1 : 0;
        return count;
    }

    /// <summary>A failed draw aims at the origin; the validation keeps the place within range.</summary>
    private static void RequestPlace(Frame frame, EntityHandle entity, ref Npc npc, Fixed range)
    {
        if (frame.Has<TS_SafePositionValidation>(entity))
            return;
        var here = frame.Get<SimTransform>(entity).Position;
        var candidate = npc.TryDrawSpawnPosition(frame, here, range, out var drawn) ? drawn : FixedVec3.Zero;
        frame.Set(entity, new TS_SafePositionValidation(
            frame, here, candidate, range, MaxObstacleHeight, LayerUtils.GetNotTeleportableMask(frame)));
    }

    private static void Raise(Frame frame, EntityHandle entity, in Npc npc, ref KurhanSpawnerNpc barrow, FixedVec3 place)
    {
        frame.Remove<TS_SafePositionValidation>(entity);
        var minion = NpcFactory.CreateNpc(
            frame, barrow.spawnNpcId, npc.isChampion, place, FixedQuat.Identity, MinionNpc.Awake, forcedLevel: npc.npcLevel);
        if (!MinionNpc.TryBind(frame, minion, entity, barrow.spawningTime))
            return;
        barrow.lastSpawnedRef = minion;
        frame.Events.NpcPerformedAttack(entity);
    }
}
