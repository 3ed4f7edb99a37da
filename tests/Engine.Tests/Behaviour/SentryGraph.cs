/*
 * Defines two state graphs with the actions and decisions they are built from. Write puts a line
 * into the diary of the Night it is given, so the order of the lines shows the order in which
 * enter, update and exit actions ran. SeesIntruder and Stumble read the Sentry component, through
 * which a test steers the machine, and Raise sends an event to the agent of the entity that is
 * being updated.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>An example state machine: a sentry's night.</summary>
public sealed class SentryGraph : StateMachine<Night>
{
    public static readonly MachineEvent Bell = new("Bell"), Miss = new("Miss");

    public SentryGraph()
    {
        var doze = State("Doze");
        var alarm = State("Alarm");
        var aim = alarm.State("Aim");
        var shoot = alarm.State("Shoot");

        // AnyState's Stumble runs before the update actions of the active state, so a sentry who
        // dies there does not get to snore.
        AnyState.OnEnter(new Write("comes on duty")).OnUpdate(new Stumble()).On(Bell, alarm);
        // Write stands before Stumble so that "jumps up" is in the diary even when the exit throws
        // or destroys the sentry.
        doze.OnEnter(new Write("sits down")).OnUpdate(new Write("snores")).OnExit(new Write("jumps up"), new Stumble())
            .GoTo(alarm, when: new SeesIntruder());
        alarm.OnEnter(new Write("lights a torch")).OnExit(new Write("puts it out"))
            .GoTo(doze, when: !new SeesIntruder());
        aim.OnEnter(new Write("aims")).GoTo(shoot, when: new After(Fixed.One));
        // Raise comes before Write, yet the diary reads "misses, aims": the machine answers the
        // event only after the update's actions.
        shoot.OnEnter(new Write("shoots")).OnUpdate(new Raise(Miss), new Write("misses")).On(Miss, aim);
    }
}

/// <summary>Two states that raise each other's event without end.</summary>
internal sealed class EchoGraph : StateMachine<Night>
{
    public EchoGraph()
    {
        var echo = new MachineEvent("Echo");
        var (hill, valley) = (State("Hill"), State("Valley"));
        hill.OnEnter(new Write("hello"), new Raise(echo)).On(echo, valley);
        valley.OnEnter(new Write("hello"), new Raise(echo)).On(echo, hill);
        // Entering either state raises the event that leads to the other, so one Raise starts the
        // chain, and this one starts it anew in an update that enters nothing by itself.
        AnyState.OnUpdate(new Raise(echo));
    }
}

/// <summary>The actions' context: a diary for what happens.</summary>
public readonly record struct Night(List<string>? Diary);

public struct Sentry : IComponent
{
    public FrameBool seesIntruder;
    public Mishap mishap;
}

public enum Mishap { None, Falls, Dies }

internal sealed class Write(string line) : MachineAction<Night>
{
    public override void Update(Frame frame, EntityHandle entity, in Night night) => night.Diary?.Add(line);
}

internal sealed class Raise(MachineEvent what) : MachineAction<Night>
{
    public override void Update(Frame frame, EntityHandle entity, in Night night) =>
        frame.Get<StateMachineAgent>(entity).Raise(frame, entity, what, night);
}

internal sealed class Stumble : MachineAction<Night>
{
    public override void Update(Frame frame, EntityHandle entity, in Night night)
    {
        switch (frame.Get<Sentry>(entity).mishap)
        {
            case Mishap.Falls: throw new InvalidOperationException("fell down the stairs");
            case Mishap.Dies: frame.Destroy(entity); break;
        }
    }
}

internal sealed class SeesIntruder : MachineDecision<Night>
{
    public override bool Decide(Frame frame, EntityHandle entity, in Night night) => frame.Get<Sentry>(entity).seesIntruder;
}

/// <summary>StateMachineTest updates its machines in every fourth tick, and each update counts the time of one tick.</summary>
internal sealed class After(Fixed seconds) : MachineDecision<Night>
{
    /// <summary>
    /// At 32 ticks a second, eight updates count 8/32 of a second, and four times that reaches
    /// Fixed.One; seven updates give only 28/32.
    /// </summary>
    public override bool Decide(Frame frame, EntityHandle entity, in Night night) =>
        4 * frame.Get<StateMachineAgent>(entity).TimeInState >= seconds;
}
