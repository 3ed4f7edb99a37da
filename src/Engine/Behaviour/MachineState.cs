namespace Cairnfall.Engine;

/// <summary>A state, or a group of states. A group's actions run in all its states, before their own.</summary>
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

    /// <summary>From the outermost group to this state.</summary>
    internal MachineState<TContext>[] Path { get; }

    internal List<MachineAction<TContext>> EnterActions { get; } = [];
    internal List<MachineAction<TContext>> UpdateActions { get; } = [];
    internal List<MachineAction<TContext>> ExitActions { get; } = [];
    internal List<Way> Ways { get; } = [];

    /// <summary>The leaf state that an entity ends up in when it goes to this state.</summary>
    internal MachineState<TContext> Innermost => first?.Innermost ?? this;

    /// <summary>Adds a state inside this one. A transition to a group enters its first state.</summary>
    public MachineState<TContext> State(string name)
    {
        var state = new MachineState<TContext>(machine, this, name);
        first ??= state;
        return state;
    }

    public MachineState<TContext> OnEnter(params ReadOnlySpan<MachineAction<TContext>> actions) => Add(EnterActions, actions);
    public MachineState<TContext> OnUpdate(params ReadOnlySpan<MachineAction<TContext>> actions) => Add(UpdateActions, actions);
    public MachineState<TContext> OnExit(params ReadOnlySpan<MachineAction<TContext>> actions) => Add(ExitActions, actions);

    /// <summary>
    /// Adds a transition, taken when all its decisions hold. The first that holds wins; a group's come before its states'. A
    /// group's transition never re-enters the current state; a state's own may, which restarts it.
    /// </summary>
    public MachineState<TContext> GoTo(MachineState<TContext> target, params ReadOnlySpan<MachineDecision<TContext>> when) =>
        Add(Ways, [new Way(0, target, when.ToArray())]);

    /// <summary>Like GoTo, but tried only when the event is raised.</summary>
    public MachineState<TContext> On(
        MachineEvent raised, MachineState<TContext> goTo, params ReadOnlySpan<MachineDecision<TContext>> when) =>
        Add(Ways, [new Way(machine.Declare(raised), goTo, when.ToArray())]);

    internal bool Holds(MachineState<TContext> state) => state.Path.Contains(this);

    private MachineState<TContext> Add<T>(List<T> list, ReadOnlySpan<T> items)
    {
        list.AddRange(items);
        return this;
    }

    /// <summary>A transition. With Event 0 it is tried at every update.</summary>
    internal sealed record Way(int Event, MachineState<TContext> Target, MachineDecision<TContext>[] When);
}
