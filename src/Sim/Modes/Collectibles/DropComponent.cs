namespace Cairnfall.Sim;

/// <summary>The entity drops collectibles when it dies or breaks.</summary>
public partial struct DropComponent : IComponent
{
    public AssetId<DropConfig> dropConfig;
    [WorldPosition] public FixedVec3 spawnPos;
    public SimRandom RngSession;
}

/// <summary>Seeds the random generator of each DropComponent.</summary>
public sealed class DropSystem : SignalOnlySystem, IComponentAdded<DropComponent>
{
    public void OnAdded(Frame frame, EntityHandle entity, ref DropComponent drop) =>
        drop.RngSession = new SimRandom(frame.RuntimeConfig.Seed + frame.Global.dropComponentCounter++);
}
