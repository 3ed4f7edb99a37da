using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// One entity's state in its state machine. A new agent has not entered the first state yet; that happens in its first update.
public partial struct StateMachineAgent : IComponent
{
    public AssetId<StateMachine> root;
    public AssetId<AIConfig> config;

    /// The innermost state; 0 means the machine's first.
    internal int state;

    /// How many states of the path from the outermost to the current one have been entered.
    internal int entered;

    /// The machine is running; events raised meanwhile are queued.
    internal FrameBool isBusy;
    internal RaisedEvents raised;

    /// Seconds in the current state, counted only in the machine's updates.
    public Fixed TimeInState { get; internal set; }

    public void Update<TContext>(Frame frame, EntityHandle entity, Fixed deltaTime, in TContext context)
    {
        if (frame.Find(root) is { } machine)
            new MachineRun<TContext>(machine, frame, entity, ref this, context).Update(deltaTime);
    }

    /// Handles the event at once, or right after the running update. An unknown event is ignored.
    public void Raise<TContext>(Frame frame, EntityHandle entity, MachineEvent what, in TContext context)
    {
        if (frame.Find(root) is { } machine)
            new MachineRun<TContext>(machine, frame, entity, ref this, context).Raise(what);
    }

    /// For a reused entity: exits the current states; the first state is entered at the next update.
    public void ForceInitialState<TContext>(Frame frame, EntityHandle entity, in TContext context)
    {
        if (frame.Find(root) is { } machine)
            new MachineRun<TContext>(machine, frame, entity, ref this, context).Reset();
    }

    public readonly string StateName(Frame frame) => frame.Find(root)?.NameOf(state) ?? "";
}

/// The queue of pending event numbers, in the order of raising; 0 ends it.
[InlineArray(Length)]
internal partial struct RaisedEvents
{
    public const int Length = 8;

    private int first;
}
