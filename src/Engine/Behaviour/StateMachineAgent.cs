using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// Where one entity stands in the state machine that it thinks with. A new one stands before the first state:
/// what that state does on entering waits for the first update.
public struct StateMachineAgent : IComponent
{
    public AssetId<StateMachine> root;
    public AssetId<AIConfig> config;

    /// The innermost one; 0 means the machine's first.
    internal int state;

    /// How many states of the way from the outermost to the present one have been entered.
    internal int entered;

    /// The machine is running: what is raised meanwhile waits in its row.
    internal FrameBool isBusy;
    internal RaisedEvents raised;

    /// Since it came into its present state, by the clock of its updates.
    public Fixed TimeInState { get; internal set; }

    public void Update<TContext>(Frame frame, EntityHandle entity, Fixed deltaTime, in TContext context)
    {
        if (frame.Find(root) is { } machine)
            new MachineRun<TContext>(machine, frame, entity, ref this, context).Update(deltaTime);
    }

    /// Switches at once, or right after the update that is under way. A machine that does not know the event ignores it.
    public void Raise<TContext>(Frame frame, EntityHandle entity, MachineEvent what, in TContext context)
    {
        if (frame.Find(root) is { } machine)
            new MachineRun<TContext>(machine, frame, entity, ref this, context).Raise(what);
    }

    /// For an entity that begins a new life. The states that it leaves clean up; the first one is entered at the next update.
    public void ForceInitialState<TContext>(Frame frame, EntityHandle entity, in TContext context)
    {
        if (frame.Find(root) is { } machine)
            new MachineRun<TContext>(machine, frame, entity, ref this, context).Reset();
    }

    public readonly string StateName(Frame frame) => frame.Find(root)?.NameOf(state) ?? "";
}

/// Numbers of the events that are still to be answered, in the order in which they were raised; 0 ends the row.
[InlineArray(Length)]
internal struct RaisedEvents
{
    public const int Length = 8;

    private int first;
}
