using System.Text;

namespace Cairnfall.Sim;

/// <summary>Fills the enemy pools before the match: for each kind, the most that a module or room brings at once, plus a third.</summary>
public sealed class NpcPoolFillSystem : SignalOnlySystem
{
    private static readonly Fixed Margin = Fixed.FromRaw(87381);

    public override void OnInit(Frame frame)
    {
        var text = new StringBuilder("[NpcPoolFillSystem] Initial NPC pool size:\n");
        var pools = new OrderedDictionary<AssetId<EntityTemplate>, int>();
        foreach (var (kind, most) in CountMostAtOnce(frame))
        {
            // Kinds with the same body share a pool.
            var body = frame.GetNpcConfig(kind, false).prototype;
            var size = frame.IsBoss(kind) ? 1 : (int)Fixed.Ceiling(most * Margin);
            pools[body] = pools.GetValueOrDefault(body) + size;
            text.Append($"{kind}:{size}\n");
        }
        foreach (var (body, size) in pools)
            EntityPoolSystem.CreatePoolForPrototype(frame, body, size);
        SimLog.Log(frame, text.ToString());
        frame.DisableSystem<NpcPoolFillSystem>();
    }

    /// <summary>The kinds are in the order in which the map names them.</summary>
    private static OrderedDictionary<NpcId, Fixed> CountMostAtOnce(Frame frame)
    {
        var most = new OrderedDictionary<NpcId, Fixed>();
        foreach (var (index, module) in frame.RuntimeConfig.proceduralMap.modules.Index())
        {
            var config = module.GetModuleConfig(frame);
            Merge(config.GetInitialEnemySpawnPoints(frame));
            var ofRooms = config.GetEnemyWaveSpawners(frame).Concat(config.GetTimedSpawners(frame));
            foreach (var room in ofRooms.GroupBy(spawner => spawner.GetLockedAreaId(index)))
                Merge(room);
        }
        return most;

        void Merge(IEnumerable<EnemySpawnPointData> spawners)
        {
            foreach (var (kind, count) in Count(spawners))
                most[kind] = Fixed.Max(most.GetValueOrDefault(kind), count);
        }
    }

    /// <summary>A spawner counts as one enemy, split among the kinds of its first entry.</summary>
    private static OrderedDictionary<NpcId, Fixed> Count(IEnumerable<EnemySpawnPointData> spawners)
    {
        var counts = new OrderedDictionary<NpcId, Fixed>();
        foreach (var spawner in spawners)
        {
            var kinds = spawner.spawnWaves[0].types;
            foreach (var kind in kinds)
                counts[kind.id] = counts.GetValueOrDefault(kind.id) + Fixed.One / kinds.Count;
        }
        return counts;
    }
}
