namespace Cairnfall.Sim;

public sealed partial class MapModuleConfig
{
    // With the kinds of enemies that this match allows.
    public List<EnemySpawnPointData> GetInitialEnemySpawnPoints(Frame frame) =>
        throw new NotImplementedException("enemies from the beginning");
    public List<EnemySpawnPointData> GetEnemyWaveSpawners(Frame frame) => throw new NotImplementedException("spawners of waves");
}

public partial struct EnemySpawnPointData
{
    public readonly int GetLockedAreaId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _lockedAreaId);
    public readonly int GetAggroTriggerId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _aggroTriggerId);
}

public partial struct DynamicMapModuleData
{
    public readonly MapModuleConfig GetModuleConfig(Frame frame) =>
        frame.Find<MapModuleConfig>(frame.Find<SimMap>(mapAssetRef)!.ModuleConfig)!;
}
