namespace Cairnfall.Engine;

/// A graph of states that enemies think with. It is written in code and belongs to no entity.
public abstract class StateMachine : ConfigAsset
{
    internal abstract string NameOf(int state);
}

/// TContext is what the game hands to every action and decision.
public abstract class StateMachine<TContext> : StateMachine
{
    private readonly List<MachineEvent> events = [];

    protected StateMachine() => AnyState = new MachineState<TContext>(this, null, "any state");

    /// The group of all states.
    protected MachineState<TContext> AnyState { get; }

    internal List<MachineState<TContext>> States { get; } = [];

    /// An entity begins in the first one.
    protected MachineState<TContext> State(string name) => AnyState.State(name);

    internal MachineState<TContext> At(int state) => States[state].Innermost;

    internal override string NameOf(int state) => At(state).Name;

    /// From 1 on; 0 for an event that leads nowhere in this machine.
    internal int NumberOf(MachineEvent what) => events.IndexOf(what) + 1;

    internal int Declare(MachineEvent what)
    {
        if (!events.Contains(what))
            events.Add(what);
        return NumberOf(what);
    }
}
