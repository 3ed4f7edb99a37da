using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>
/// A rage that begins at low health. It ends when health is back above the threshold, but not before its Duration. Timestamp is when
/// it began.
/// </summary>
internal sealed class HeroRageOnLowHpPerkSystem : IHeroPerkSystem, IPerkUpdateSystem, IPerkHeroKilled
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk) => perk[Timestamp] = 0;

    public void Update(Frame frame, HeldPerk perk)
    {
        if (!frame.TryGet<LivingObject>(perk.Hero, out var living) || living.Value.IsDead)
            return;
        var isLow = living.Value.CurrentHealth <= living.Value.MaxHealth * perk[HealthPercent] / 100;
        var isRaging = perk.HeroHasModifier(ModifierType.HeroRage);
        if (isLow && !isRaging)
            TurnOnRage(frame, perk);
        else if (!isLow && isRaging && frame.Global.simulationTime >= perk[Timestamp] + perk[Duration])
            TurnOffRage(perk);
    }

    public void OnHeroKilled(Frame frame, HeldPerk perk) => TurnOffRage(perk);

    private static void TurnOnRage(Frame frame, HeldPerk perk)
    {
        perk[Timestamp] = frame.Global.simulationTime;
        perk.ApplyModifier(perk.Hero, ModifierType.HeroRage, 0);
    }

    private static void TurnOffRage(HeldPerk perk) => perk.RemoveHeroModifier(ModifierType.HeroRage);
}
