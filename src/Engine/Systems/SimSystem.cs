namespace Cairnfall.Engine;

/// A rule of the match. Its fields are set in its constructor and never change: all state is in the frame.
public abstract class SimSystem
{
    /// Called once, in list order, before the first tick.
    public virtual void OnInit(Frame frame) { }

    /// If true, pause and resume do not switch this system.
    public virtual bool RunsInPause => false;
}

/// Runs every tick while it is enabled.
public abstract class TickSystem : SimSystem
{
    public abstract void Update(Frame frame);
}

/// A system that only handles signals.
public abstract class SignalOnlySystem : SimSystem;

/// A system that files queries before the physics step of the tick.
public interface IPrePhysicsUpdate
{
    void PrePhysicsUpdate(Frame frame);
}
