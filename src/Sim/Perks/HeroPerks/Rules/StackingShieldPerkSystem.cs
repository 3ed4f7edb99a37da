/*
 * Keeps a damage reduction in the perk's own values and mirrors it in a modifier on the hero. A
 * hit raises it and starts the LastHit timer; once Cooldown passes without another hit, Update
 * swaps to the LastDecay timer, which takes off one step per CooldownInterval. At most one of the
 * two timers runs at a time, and zero means stopped.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>
/// A damage reduction that grows by one step with each hit, and decays step by step after a while without hits. The perk's own
/// DamagePercent holds the present reduction, so the step is read from the content.
/// </summary>
internal sealed class StackingShieldPerkSystem : IHeroPerkSystem, IPerkUpdateSystem, IPerkAfterObjectHitHero, IPerkHeroKilled
{
    private const ParameterType LastHit = TimestampFirst, LastDecay = TimestampSecond;

    /// <summary>
    /// A level gained runs this again, so the reduction built up so far is lost.
    /// </summary>
    public void HeroPerkActivated(Frame frame, HeldPerk perk)
    {
        StopTimers(perk);
        SetShield(perk, 0);
    }

    public void OnObjectHitHero(Frame frame, HeldPerk perk, EntityHandle sourceRef, Fixed damage)
    {
        perk[LastDecay] = 0;
        perk[LastHit] = frame.Global.simulationTime;
        // With a step of 5 and a maximum of 20, hits give 5, 10, 15, 20 and then stay at 20.
        var shield = Fixed.Clamp(perk[DamagePercent] + perk.Configured[DamagePercent], 0, perk.Configured[MaxIncreasePercent]);
        SetShield(perk, shield);
        frame.Events.UpdateStackingShield(perk.Hero, true, shield);
    }

    public void Update(Frame frame, HeldPerk perk)
    {
        if (perk.IsDue(LastHit, perk[Cooldown]))
        {
            perk[LastHit] = 0;
            // Decay is timed from now, so with a Cooldown of 4 and an interval of 1 the first step
            // goes about 5 after the last hit.
            perk[LastDecay] = frame.Global.simulationTime;
        }
        if (!perk.IsDue(LastDecay, perk[CooldownInterval]))
            return;
        var shield = Fixed.Max(perk[DamagePercent] - perk.Configured[DamagePercent], 0);
        LowerShield(frame, perk, shield);
        // The timer restarts while some reduction is left and stops at 0.
        perk[LastDecay] = shield > 0 ? frame.Global.simulationTime : 0;
    }

    public void OnHeroKilled(Frame frame, HeldPerk perk) => RemoveShield(frame, perk);

    private static void RemoveShield(Frame frame, HeldPerk perk)
    {
        StopTimers(perk);
        LowerShield(frame, perk, 0);
    }

    private static void StopTimers(HeldPerk perk) => perk[LastHit] = perk[LastDecay] = 0;

    private static void LowerShield(Frame frame, HeldPerk perk, Fixed percent)
    {
        SetShield(perk, percent);
        frame.Events.UpdateStackingShield(perk.Hero, false, percent);
        frame.Events.BrakeShieldStack(perk.Hero);
    }

    /// <summary>
    /// The modifier is applied again even at 0 percent, not removed.
    /// </summary>
    private static void SetShield(HeldPerk perk, Fixed percent)
    {
        perk[DamagePercent] = percent;
        perk.ApplyModifier(perk.Hero, ModifierType.DamageReductionForStackingShield, 0);
    }
}
