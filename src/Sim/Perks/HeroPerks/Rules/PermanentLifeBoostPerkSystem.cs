using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>
/// Each kill raises the hero's maximum health by a step that is fixed at the pick and stored as HealthValue. Current health keeps its
/// share of the maximum.
/// </summary>
internal sealed class PermanentLifeBoostPerkSystem : IHeroPerkSystem, IHeroPerkAfterObjectKilled
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk)
    {
        if (frame.TryGet<LivingObject>(perk.Hero, out var living))
            perk[HealthValue] = living.Value.MaxHealth * perk[HealthPercent] / 100;
    }

    public void OnObjectKilledByHero(Frame frame, HeldPerk perk, EntityHandle killedObject)
    {
        if (!frame.TryGet<LivingObject>(perk.Hero, out var found))
            return;
        ref var living = ref found.Value;
        var maxHealth = Fixed.Ceiling(living.MaxHealth + perk[HealthValue]);
        var healed = (maxHealth - living.MaxHealth) * living.CurrentHealthNormalized;
        living.SetHealth(frame, living.CurrentHealth + healed, maxHealth);
        frame.Events.HeroHeal(perk.Hero, living.CurrentHealth, maxHealth, healed);
    }
}
