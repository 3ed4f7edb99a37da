namespace Cairnfall.Stage;

/// <summary>A cache of GPU resources by owner. A resource is disposed of when its owner is destroyed.</summary>
internal sealed class Belongings<TOwner, TThing>(Func<TOwner, TThing> make) : IDisposable
    where TOwner : Behaviour
    where TThing : IDisposable
{
    private readonly Dictionary<TOwner, TThing> all = [];
    private readonly List<TOwner> gone = [];

    public TThing Of(TOwner owner)
    {
        if (!all.TryGetValue(owner, out var thing))
            all[owner] = thing = make(owner);
        return thing;
    }

    public void Clean()
    {
        foreach (var owner in all.Keys)
        {
            if (owner.IsDestroyed)
                gone.Add(owner);
        }
        foreach (var owner in gone)
        {
            all[owner].Dispose();
            all.Remove(owner);
        }
        gone.Clear();
    }

    public void Dispose()
    {
        foreach (var thing in all.Values)
            thing.Dispose();
        all.Clear();
    }
}
