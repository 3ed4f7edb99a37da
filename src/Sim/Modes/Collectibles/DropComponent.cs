namespace Cairnfall.Sim;

/// The entity drops collectibles when it dies or breaks.
public partial struct DropComponent : IComponent
{
    public AssetId<DropConfig> dropConfig;
    [WorldPosition] public FixedVec3 spawnPos;
    public SimRandom RngSession;
}

/// Seeds the random generator of each DropComponent.
public sealed class DropSystem : SignalOnlySystem, IComponentAdded<DropComponent>
{
    public void OnAdded(Frame frame, EntityHandle entity, ref DropComponent drop) =>
        drop.RngSession = new SimRandom(frame.RuntimeConfig.Seed + frame.Global.dropComponentCounter++);
}
