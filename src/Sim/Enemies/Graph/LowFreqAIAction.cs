namespace Cairnfall.Sim;

/// <summary>An action that runs only once per cooldown. Actions with the same timer index share the timer.</summary>
public abstract class LowFreqAIAction(int timerIndex, Fixed cooldown) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!mind.Ai.actionTimers[timerIndex].NotStartedOrCompleted(frame))
            return;
        LowFreqUpdate(frame, entity, mind);
        mind.Ai.actionTimers[timerIndex].SetAndStartTimer(frame, cooldown);
    }

    protected abstract void LowFreqUpdate(Frame frame, EntityHandle entity, in AIContext mind);
}

/// <summary>Starts an action timer, for a graph that waits for it.</summary>
public sealed class StartActionTimer(int timerIndex, NodeParameter<Fixed> duration) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) =>
        mind.Ai.actionTimers[timerIndex].SetAndStartTimer(frame, duration.Of(frame, entity));
}
