namespace Cairnfall.Engine;

/// A state, or a group of states: what a group does is done in all of them, before what they do themselves.
public sealed class MachineState<TContext>
{
    private readonly StateMachine<TContext> machine;
    private MachineState<TContext>? first;

    internal MachineState(StateMachine<TContext> machine, MachineState<TContext>? group, string name)
    {
        this.machine = machine;
        Name = name;
        Number = machine.States.Count;
        Path = [.. group?.Path ?? [], this];
        machine.States.Add(this);
    }

    public string Name { get; }

    internal int Number { get; }

    /// From the outermost group to this state.
    internal MachineState<TContext>[] Path { get; }

    internal List<MachineAction<TContext>> EnterActions { get; } = [];
    internal List<MachineAction<TContext>> UpdateActions { get; } = [];
    internal List<MachineAction<TContext>> ExitActions { get; } = [];
    internal List<Way> Ways { get; } = [];

    /// Where an entity really is when it goes to this state.
    internal MachineState<TContext> Innermost => first?.Innermost ?? this;

    /// A state inside this one. Who goes to a group comes to its first state.
    public MachineState<TContext> State(string name)
    {
        var state = new MachineState<TContext>(machine, this, name);
        first ??= state;
        return state;
    }

    public MachineState<TContext> OnEnter(params ReadOnlySpan<MachineAction<TContext>> actions) => Add(EnterActions, actions);
    public MachineState<TContext> OnUpdate(params ReadOnlySpan<MachineAction<TContext>> actions) => Add(UpdateActions, actions);
    public MachineState<TContext> OnExit(params ReadOnlySpan<MachineAction<TContext>> actions) => Add(ExitActions, actions);

    /// The first open way is taken, those of the groups before those of the state itself. It is open when all decisions agree.
    /// A group does not lead to where the entity already is; a state may lead back to itself and then begins anew.
    public MachineState<TContext> GoTo(MachineState<TContext> target, params ReadOnlySpan<MachineDecision<TContext>> when) =>
        Add(Ways, [new Way(0, target, when.ToArray())]);

    /// The same, but only tried when the event is raised.
    public MachineState<TContext> On(
        MachineEvent raised, MachineState<TContext> goTo, params ReadOnlySpan<MachineDecision<TContext>> when) =>
        Add(Ways, [new Way(machine.Declare(raised), goTo, when.ToArray())]);

    internal bool Holds(MachineState<TContext> state) => state.Path.Contains(this);

    private MachineState<TContext> Add<T>(List<T> list, ReadOnlySpan<T> items)
    {
        list.AddRange(items);
        return this;
    }

    /// Event 0: it is tried at every update.
    internal sealed record Way(int Event, MachineState<TContext> Target, MachineDecision<TContext>[] When);
}
