using Cairnfall.Engine;

namespace Cairnfall.Shelf;

/// <summary>Runs once a tick for every entity that holds the component.</summary>
public abstract class FilterTickSystem<T> : TickSystem where T : unmanaged, IComponent
{
    public sealed override void Update(Frame frame)
    {
        foreach (var item in frame.Each<T>())
            Update(frame, item);
    }

    protected abstract void Update(Frame frame, Ref<T> item);
}
