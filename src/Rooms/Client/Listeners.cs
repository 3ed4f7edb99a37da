namespace Cairnfall.Rooms;

/// <summary>The callback targets of a client. One added during a callback hears the next; one removed hears nothing more.</summary>
internal sealed class Listeners
{
    private readonly List<IRoomListener> targets = [];

    public void Add(IRoomListener target)
    {
        if (!targets.Contains(target))
            targets.Add(target);
    }

    public void Remove(IRoomListener target) => targets.Remove(target);

    public void Tell(Action<IRoomListener> callback)
    {
        foreach (var target in targets.ToArray())
        {
            if (targets.Contains(target))
                callback(target);
        }
    }
}
