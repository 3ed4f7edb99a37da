namespace Cairnfall.Sim;

/// Leaves something behind.
public struct DropComponent : IComponent
{
    public AssetId<DropConfig> dropConfig;
    [WorldPosition] public FixedVec3 spawnPos;
    public SimRandom RngSession;
}

/// Gives everything that drops something its own luck.
public sealed class DropSystem : SignalOnlySystem, IComponentAdded<DropComponent>
{
    public void OnAdded(Frame frame, EntityHandle entity, ref DropComponent drop) =>
        drop.RngSession = new SimRandom(frame.RuntimeConfig.Seed + frame.Global.dropComponentCounter++);
}
