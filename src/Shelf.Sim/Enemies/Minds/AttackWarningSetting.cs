using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class AttackWarningSetting
{
    /// In seconds.
    public static Fixed GetAttackWarningDuration(this AiConfigAPI settings) => settings.GetFixedValue("AttackWarningDuration");
}
