using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>One entity's state in its state machine. A new agent enters the first state only in its first update.</summary>
public partial struct StateMachineAgent : IComponent
{
    public AssetId<StateMachine> root;
    public AssetId<AIConfig> config;

    /// <summary>The innermost state; 0 means the machine's first.</summary>
    internal int state;

    /// <summary>How many states of the path from the outermost to the current one have been entered.</summary>
    internal int entered;

    /// <summary>The machine is running; events raised meanwhile are queued.</summary>
    internal FrameBool isBusy;
    internal RaisedEvents raised;

    /// <summary>Seconds in the current state, counted only in the machine's updates.</summary>
    public Fixed TimeInState { get; internal set; }

    public void Update<TContext>(Frame frame, EntityHandle entity, Fixed deltaTime, in TContext context)
    {
        if (frame.Find(root) is { } machine)
            new MachineRun<TContext>(machine, frame, entity, ref this, context).Update(deltaTime);
    }

    /// <summary>Handles the event at once, or right after the running update. An unknown event is ignored.</summary>
    public void Raise<TContext>(Frame frame, EntityHandle entity, MachineEvent what, in TContext context)
    {
        if (frame.Find(root) is { } machine)
            new MachineRun<TContext>(machine, frame, entity, ref this, context).Raise(what);
    }

    /// <summary>For a reused entity: exits the current states; the first state is entered at the next update.</summary>
    public void ForceInitialState<TContext>(Frame frame, EntityHandle entity, in TContext context)
    {
        if (frame.Find(root) is { } machine)
            new MachineRun<TContext>(machine, frame, entity, ref this, context).Reset();
    }

    public readonly string StateName(Frame frame) => frame.Find(root)?.NameOf(state) ?? "";
}

/// <summary>The queue of pending event numbers, in the order of raising; 0 ends it.</summary>
[InlineArray(Length)]
internal partial struct RaisedEvents
{
    public const int Length = 8;

    private int first;
}
