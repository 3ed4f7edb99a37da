using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>
/// Keeps the enemies' attack warnings true under rollback: a false one is cancelled, and one that a false stun or death has ended
/// is shown again for the time it has left.
/// </summary>
internal sealed class ShownWarnings
{
    /// <summary>The states of the behaviour graphs between a warning and its blow.</summary>
    private const string Threaten = "Threaten", Swing = "Swing";

    /// <summary>In ticks. A new view listens to events only from its next drawn frame on.</summary>
    private const int ViewStartup = 2;

    /// <summary>By enemy: the tick in which its latest warning ends, and the tick from which that warning is to be shown again.</summary>
    private readonly Dictionary<EntityHandle, int> ends = [], due = [];

    public void Subscribe(object listener) => SimRunner.Events.Subscribe<EventNpcAttackWarning>(listener, warning =>
    {
        ends[warning.objectRef] = warning.Tick + (int)(warning.time * Frame.TicksPerSecond);
        due.Remove(warning.objectRef);
    });

    /// <summary>Does nothing if the enemy has since begun another attack. To a frog's views, the end of an attack is its landing.</summary>
    public static void Cancel(Frame frame, EntityHandle enemy)
    {
        if (IsWarning(frame, enemy))
            return;
        SimulationEventDispatcher.Tell(new EventNpcAttackInterrupted { objectRef = enemy });
        if (frame.HasNot<FrogBossNpc>(enemy))
            SimulationEventDispatcher.Tell(new EventNpcFinishedAttack { objectRef = enemy });
    }

    public void ShowAgain(Frame frame, EntityHandle enemy)
    {
        if (ends.GetValueOrDefault(enemy) > frame.Number)
            due[enemy] = frame.Number + ViewStartup;
    }

    public void Compare(Frame frame)
    {
        foreach (var (enemy, tick) in due)
        {
            if (tick > frame.Number)
                continue;
            due.Remove(enemy);
            var left = Fixed.Ratio(ends[enemy] - frame.Number, Frame.TicksPerSecond);
            if (left > 0 && IsWarning(frame, enemy))
                SimulationEventDispatcher.Tell(new EventNpcAttackWarning { objectRef = enemy, time = left });
        }
    }

    private static bool IsWarning(Frame frame, EntityHandle enemy) => frame.TryGet<StateMachineAgent>(enemy, out var agent)
        && frame.HasNot<DeadObject>(enemy) && agent.Value.StateName(frame) is Threaten or Swing;
}
