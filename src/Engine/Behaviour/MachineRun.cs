/*
 * Runs one entity's machine on its agent, which holds what outlasts the call: the state, how many
 * states of its path are entered, and the queue of raised events. Update finishes entering, takes
 * at most one eventless transition, runs update actions from the outermost group inwards, then
 * answers the queue. While isBusy is set, a nested Raise only queues; a nested Reset clears it,
 * which stops the remaining actions.
 */
namespace Cairnfall.Engine;

/// <summary>
/// One update of an entity's state machine, or one event raised in it. The agent is consistent whenever actions run: after an
/// exception the machine can be updated again, and it stops if its entity is destroyed or reset.
/// </summary>
internal readonly ref struct MachineRun<TContext>
{
    private readonly StateMachine<TContext> machine;
    private readonly Frame frame;
    private readonly EntityHandle entity;
    private readonly ref StateMachineAgent agent;
    private readonly ref readonly TContext context;

    public MachineRun(StateMachine machine, Frame frame, EntityHandle entity, ref StateMachineAgent agent, in TContext context)
    {
        this.machine = (StateMachine<TContext>)machine;
        this.frame = frame;
        this.entity = entity;
        this.agent = ref agent;
        this.context = ref context;
    }

    private MachineState<TContext> Present => machine.At(agent.state);

    public void Update(Fixed deltaTime)
    {
        agent.isBusy = true;
        try
        {
            agent.TimeInState += deltaTime;
            Enter();
            TakeWay(0);
            foreach (var state in Present.Path)
                Do(state.UpdateActions);
            AnswerRaised();
        }
        finally
        {
            Rest();
        }
    }

    public void Raise(MachineEvent what)
    {
        var number = machine.NumberOf(what);
        if (number == 0)
            return;
        var row = ((Span<int>)agent.raised).IndexOf(0);
        if (row < 0)
        {
            Log.Error($"{entity} raises events without end in {machine}: {what.Name} is dropped");
            return;
        }
        agent.raised[row] = number;
        if (agent.isBusy)
            return;
        agent.isBusy = true;
        try
        {
            AnswerRaised();
        }
        finally
        {
            Rest();
        }
    }

    public void Reset()
    {
        agent.isBusy = true;
        try
        {
            // State 0 is the outermost group, which resolves to its first leaf; with 0 kept, all
            // entered states exit, and the next Update enters afresh.
            MoveTo(0, 0);
        }
        finally
        {
            Rest();
        }
    }

    private void Rest()
    {
        agent.isBusy = false;
        agent.raised = default;
    }

    private void AnswerRaised()
    {
        // Rows are freed only by Rest, so events raised while answering join this loop, and one
        // run answers at most 8.
        for (var i = 0; i < RaisedEvents.Length && agent.raised[i] != 0; i++)
            TakeWay(agent.raised[i]);
    }

    private void TakeWay(int raised)
    {
        if (!agent.isBusy)
            return;
        var present = Present;
        foreach (var state in present.Path)
        {
            foreach (var way in state.Ways)
            {
                // A group's way to a target that already holds the present state is skipped, or it
                // could restart that state at every update.
                if (way.Event != raised || (state != present && way.Target.Holds(present)) || !IsOpen(way))
                    continue;
                // Keeping one less than the target's depth lets a state's way to itself exit and
                // re-enter it: at depth 3, 2 are kept.
                MoveTo(way.Target.Number, way.Target.Path.Length - 1);
                Enter();
                return;
            }
        }
    }

    private bool IsOpen(MachineState<TContext>.Way way)
    {
        foreach (var decision in way.When)
        {
            if (!decision.Decide(frame, entity, context))
                return false;
        }
        return true;
    }

    /// <summary>Exits, from the inside out, the states that the new one does not share. At most `kept` outer states stay entered.</summary>
    private void MoveTo(int state, int kept)
    {
        var (left, entered) = (Present.Path, agent.entered);
        agent.state = state;
        agent.TimeInState = Fixed.Zero;
        var shared = int.Min(((ReadOnlySpan<MachineState<TContext>>)left).CommonPrefixLength(Present.Path), kept);
        // Stored before the exit actions run: if one throws, no exit runs twice and the next
        // Update enters the new path from here.
        agent.entered = int.Min(entered, shared);
        while (entered > shared)
            Do(left[--entered].ExitActions);
    }

    private void Enter()
    {
        // The count rises before the actions run, so a state whose enter action throws is not
        // entered again, but will still exit.
        while (agent.isBusy && agent.entered < Present.Path.Length)
            Do(Present.Path[agent.entered++].EnterActions);
    }

    private void Do(List<MachineAction<TContext>> actions)
    {
        for (var i = 0; i < actions.Count && agent.isBusy; i++)
            actions[i].Update(frame, entity, context);
    }
}
