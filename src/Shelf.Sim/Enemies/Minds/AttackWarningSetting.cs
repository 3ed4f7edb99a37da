/*
 * Looks up the attack warning's duration by its key at each call, keeping no copy.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class AttackWarningSetting
{
    /// <summary>In seconds.</summary>
    public static Fixed GetAttackWarningDuration(this AiConfigAPI settings) => settings.GetFixedValue("AttackWarningDuration");
}
