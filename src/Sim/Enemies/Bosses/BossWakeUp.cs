namespace Cairnfall.Sim;

/// Tells the views that the boss begins to wake up.
public sealed class BossWakeUp : MachineAction<AIContext>
{
    /// Sends the event that leads a boss's graph out of its sleep. A boss thinks from then on, however far away the heroes are.
    internal static void Trigger(Frame frame, EntityHandle boss, MachineEvent awake)
    {
        if (!frame.TryGet<StateMachineAgent>(boss, out var agent) || !frame.TryGet<AI>(boss, out var ai))
            return;
        ai.Value.isAiEnabled = true;
        agent.Value.Raise(frame, boss, awake, new AIContext(frame, boss));
    }

    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        frame.Events.NpcFinishRotation(entity);
        frame.Events.NpcBossWakeUp(entity);
    }
}
