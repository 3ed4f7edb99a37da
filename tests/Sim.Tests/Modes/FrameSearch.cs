namespace Cairnfall.Sim.Tests.Modes;

/// <summary>Finds the holders of a component for a test.</summary>
internal static class FrameSearch
{
    /// <summary>In slot order, without the dead and the pooled.</summary>
    public static List<EntityHandle> Living<T>(this Frame frame) where T : unmanaged, IComponent
    {
        var holders = new List<EntityHandle>();
        foreach (var holder in frame.FilterAlive<T>())
            holders.Add(holder.Entity);
        return holders;
    }
}
