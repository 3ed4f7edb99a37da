namespace Cairnfall.Sim;

/// <summary>A buffered press that came while the weapon could not attack.</summary>
public partial struct ScheduledAttack
{
    public Fixed lastScheduleTimestamp;

    /// <summary>Seconds for which the press still counts.</summary>
    public Fixed validityTime;
    public InputData savedInputData;

    /// <summary>The timestamp while no press is buffered.</summary>
    public static readonly Fixed Never = Fixed.MaxValue;

    public void ScheduledAttackIfNeeded(Frame frame, InputData input)
    {
        if (!input.IsAttackingActive)
            return;
        lastScheduleTimestamp = frame.Global.simulationTime;
        savedInputData = input;
    }

    /// <summary>Attacks do not use the press up: while it is valid, it can start the next one too.</summary>
    public readonly bool IsValid(Frame frame) =>
        lastScheduleTimestamp != Never && lastScheduleTimestamp + validityTime >= frame.Global.simulationTime;
}
