namespace Cairnfall.Sim;

/// <summary>Regions of the walkable ground, as masks. Bosses stay in their room.</summary>
public static class NavMeshHelper
{
    public const long AllMask = NavRegions.All;
    public const long JexDefaultMask = 2;
    public const long BossRoomMask = 4;

    public static long GetMaskByNpcType(NpcId npcId) => npcId is NpcId.TrollBoss or NpcId.FrogBoss ? BossRoomMask : AllMask;

    public static long GetMaskByModuleType(ModuleTypeEnum moduleType) =>
        moduleType == ModuleTypeEnum.Boss ? BossRoomMask : JexDefaultMask;
}
