namespace Cairnfall.Sim;

/// <summary>Tells the views that the boss begins to wake up.</summary>
public sealed class BossWakeUp : MachineAction<AIContext>
{
    /// <summary>Sends the event that wakes a boss's graph. From then on a boss thinks, however far away the heroes are.</summary>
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
