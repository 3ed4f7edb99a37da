namespace Cairnfall.Engine;

/// <summary>A rule of the match. Its fields are set in its constructor and never change: all state is in the frame.</summary>
public abstract class SimSystem
{
    /// <summary>Called once, in list order, before the first tick.</summary>
    public virtual void OnInit(Frame frame) { }

    /// <summary>If true, pause and resume do not switch this system.</summary>
    public virtual bool RunsInPause => false;
}

/// <summary>Runs every tick while it is enabled.</summary>
public abstract class TickSystem : SimSystem
{
    public abstract void Update(Frame frame);
}

/// <summary>A system that only handles signals.</summary>
public abstract class SignalOnlySystem : SimSystem;

/// <summary>A system that files queries before the physics step of the tick.</summary>
public interface IPrePhysicsUpdate
{
    void PrePhysicsUpdate(Frame frame);
}
