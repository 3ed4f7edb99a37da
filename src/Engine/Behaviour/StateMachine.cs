namespace Cairnfall.Engine;

/// <summary>An enemy's hierarchical state machine. It is written in code and shared by all entities.</summary>
public abstract class StateMachine : ConfigAsset
{
    /// <summary>The names of the states that an entity can be in; groups are left out.</summary>
    public abstract IEnumerable<string> StateNames { get; }

    internal abstract string NameOf(int state);
}

/// <summary>A state machine whose actions and decisions get a TContext from the game.</summary>
public abstract class StateMachine<TContext> : StateMachine
{
    private readonly List<MachineEvent> events = [];

    protected StateMachine() => AnyState = new MachineState<TContext>(this, null, "any state");

    public override IEnumerable<string> StateNames => States.Where(state => state.Innermost == state).Select(state => state.Name);

    /// <summary>The group of all states.</summary>
    protected MachineState<TContext> AnyState { get; }

    internal List<MachineState<TContext>> States { get; } = [];

    /// <summary>Adds a top-level state. An entity starts in the first one.</summary>
    protected MachineState<TContext> State(string name) => AnyState.State(name);

    internal MachineState<TContext> At(int state) => States[state].Innermost;

    internal override string NameOf(int state) => At(state).Name;

    /// <summary>The event's number, from 1; 0 if no transition of this machine uses it.</summary>
    internal int NumberOf(MachineEvent what) => events.IndexOf(what) + 1;

    internal int Declare(MachineEvent what)
    {
        if (!events.Contains(what))
            events.Add(what);
        return NumberOf(what);
    }
}
