namespace Cairnfall.Sim;

public partial struct ScheduledAttack
{
    /// Nothing was ever pressed.
    public static readonly Fixed Never = Fixed.MaxValue;

    public void ScheduledAttackIfNeeded(Frame frame, InputData input)
    {
        if (!input.IsAttackingActive)
            return;
        lastScheduleTimestamp = frame.Global.simulationTime;
        savedInputData = input;
    }

    /// Attacks do not use the press up: while it is valid, it can start the next one too.
    public readonly bool IsValid(Frame frame) =>
        lastScheduleTimestamp != Never && lastScheduleTimestamp + validityTime >= frame.Global.simulationTime;
}
