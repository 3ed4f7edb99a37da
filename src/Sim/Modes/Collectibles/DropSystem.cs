namespace Cairnfall.Sim;

/// Gives everything that drops something its own luck.
public sealed class DropSystem : SignalOnlySystem, IComponentAdded<DropComponent>
{
    public void OnAdded(Frame frame, EntityHandle entity, ref DropComponent drop) =>
        drop.RngSession = new SimRandom(frame.RuntimeConfig.Seed + frame.Global.dropComponentCounter++);
}
