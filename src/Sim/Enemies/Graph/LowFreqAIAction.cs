namespace Cairnfall.Sim;

/// Something that need not be done at every thought. Actions with the same timer share its rhythm.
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

/// For a graph that waits until the timer is over.
public sealed class StartActionTimer(int timerIndex, NodeParameter<Fixed> duration) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) =>
        mind.Ai.actionTimers[timerIndex].SetAndStartTimer(frame, duration.Of(frame, entity));
}
