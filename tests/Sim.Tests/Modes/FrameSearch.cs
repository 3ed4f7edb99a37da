namespace Cairnfall.Sim.Tests.Modes;

/// Finds the holders of a component for a test.
internal static class FrameSearch
{
    /// In slot order, without the dead and the pooled.
    public static List<EntityHandle> Living<T>(this Frame frame) where T : unmanaged, IComponent
    {
        var holders = new List<EntityHandle>();
        foreach (var holder in frame.FilterAlive<T>())
            holders.Add(holder.Entity);
        return holders;
    }
}
