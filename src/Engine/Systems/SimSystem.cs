namespace Cairnfall.Engine;

/// A rule of the match. What it holds is made in its constructor and never changes: all state lies in the frame.
public abstract class SimSystem
{
    /// Once, in list order, before the first tick.
    public virtual void OnInit(Frame frame) { }

    /// A pause leaves it alone, and so does a resume.
    public virtual bool RunsInPause => false;
}

/// Runs every tick while it is enabled.
public abstract class TickSystem : SimSystem
{
    public abstract void Update(Frame frame);
}

/// Runs once a tick for every entity that holds the component.
public abstract class FilterTickSystem<T> : TickSystem where T : unmanaged, IComponent
{
    public sealed override void Update(Frame frame)
    {
        foreach (var item in frame.Each<T>())
            Update(frame, item);
    }

    protected abstract void Update(Frame frame, Ref<T> item);
}

/// Only answers signals.
public abstract class SignalOnlySystem : SimSystem;

/// Has something to file before the physics step of the tick.
public interface IPrePhysicsUpdate
{
    void PrePhysicsUpdate(Frame frame);
}
