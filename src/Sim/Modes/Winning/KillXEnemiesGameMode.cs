namespace Cairnfall.Sim;

public partial struct KillXEnemiesGameModeSingleton : ISingletonComponent
{
    public NpcId npcId;

    /// <summary>The number of enemies to kill.</summary>
    public int amount;

    /// <summary>The number killed so far.</summary>
    public int counter;
}

/// <summary>A hunt: won by killing a given number of enemies of one kind, which is drawn among the kinds of the last module.</summary>
public sealed class KillXEnemiesGameMode : IGameModeSystem
{
    /// <summary>The rooms have already drawn their waves, so their enemies can be counted.</summary>
    public void OnInit(Frame frame)
    {
        var candidates = GetEnemiesInLastModule(frame);
        var kind = candidates[frame.Rng.NextInt(0, candidates.Count)];
        var amount = GetAllEnemiesInModules(frame).Count(enemy => enemy == kind);
        if (amount > 0)
            SimLog.Log(frame, $"Kill {amount} {kind} enemies.");
        frame.Events.InitKillEnemies(kind, amount);
        frame.SetSingleton(new KillXEnemiesGameModeSingleton { npcId = kind, amount = amount });
    }

    public bool CheckVictoryCondition(Frame frame)
    {
        var goal = frame.GetSingleton<KillXEnemiesGameModeSingleton>();
        return goal.counter >= goal.amount;
    }

    public bool CheckDefeatCondition(Frame frame) => FinishGameSystem.CheckIfAllHeroesDied(frame);

    /// <summary>Every death of the kind counts, also of enemies that are no part of the amount.</summary>
    public void OnNpcKilled(Frame frame, NpcId npcId)
    {
        ref var goal = ref frame.GetSingleton<KillXEnemiesGameModeSingleton>();
        if (npcId != goal.npcId)
            return;
        goal.counter++;
        frame.Events.EnemyKilled(goal.counter, goal.amount);
    }

    /// <summary>The kinds that can be the goal, in order of first appearance. Skeleton is one only when there is no other.</summary>
    private static List<NpcId> GetEnemiesInLastModule(Frame frame)
    {
        var last = frame.RuntimeConfig.proceduralMap.ModulesCount - 1;
        var kinds = new List<NpcId>();
        foreach (var kind in GetInitialEnemies(frame, last).Concat(GetRoomEnemies(frame, last)))
            TryAddNonSkeletonId(kind, kinds);
        if (kinds.Count > 0)
            return kinds;
        SimLog.LogError(frame, "Last module was made of only skeletons, add skeleton id as enemy as the last resort");
        return [NpcId.Skeleton];
    }

    private static void TryAddNonSkeletonId(NpcId id, List<NpcId> kinds)
    {
        if (id != NpcId.Skeleton && !kinds.Contains(id))
            kinds.Add(id);
    }

    /// <summary>One entry per enemy that the heroes are sure to meet. They may run past the initial enemies of earlier modules.</summary>
    private static IEnumerable<NpcId> GetAllEnemiesInModules(Frame frame)
    {
        var count = frame.RuntimeConfig.proceduralMap.ModulesCount;
        return GetInitialEnemies(frame, count - 1).Concat(Enumerable.Range(0, count).SelectMany(module => GetRoomEnemies(frame, module)));
    }

    private static IEnumerable<NpcId> GetInitialEnemies(Frame frame, int module) =>
        from spawner in frame.RuntimeConfig.proceduralMap.modules[module].GetModuleConfig(frame).GetInitialEnemySpawnPoints(frame)
        from entry in spawner.spawnWaves
        from kind in entry.types
        select kind.id;

    private static List<NpcId> GetRoomEnemies(Frame frame, int module)
    {
        var kinds = new List<NpcId>();
        foreach (var room in frame.JexResolveDictionary(frame.Global.lockedAreas))
        {
            if (room.Value.globalModuleIndex == module)
                AddDrawnEnemies(frame, room.Value, kinds);
        }
        return kinds;
    }

    private static void AddDrawnEnemies(Frame frame, in SimLockedArea room, List<NpcId> kinds)
    {
        var waves = frame.JexResolveList(room.spawnWaves);
        for (var wave = 0; wave < waves.Count; wave++)
        {
            foreach (var spawner in frame.JexResolveList(waves[wave].waveSpawners))
                kinds.Add(frame.JexResolveList(spawner.waves)[wave].type.id);
        }
        foreach (var spawner in frame.JexResolveList(room.timedSpawners))
        {
            foreach (var entry in frame.JexResolveList(spawner.waves))
                kinds.Add(entry.type.id);
        }
    }
}
