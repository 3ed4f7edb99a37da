namespace Cairnfall.Sim;

/// A buffered press that came while the weapon could not attack.
public partial struct ScheduledAttack
{
    public Fixed lastScheduleTimestamp;

    /// Seconds for which the press still counts.
    public Fixed validityTime;
    public InputData savedInputData;

    /// The timestamp while no press is buffered.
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
