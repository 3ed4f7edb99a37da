namespace Cairnfall.Sim;

/// <summary>Raises maximum health by a share of base health. The healthier the hero, the more of the increase is healed at once.</summary>
internal sealed class MoreHpPerkSystem : IHeroPerkSystem
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk)
    {
        SimLog.Log("Perks: MoreHpPerk activated");
        if (!frame.TryGet<LivingObject>(perk.Hero, out var found))
            return;
        ref var living = ref found.Value;
        var increase = living.baseMaxHealth * perk[ParameterType.IncreasePercent] / 100;
        var maxHealth = living.MaxHealth + increase;
        living.SetHealth(frame, living.CurrentHealth + increase * (living.CurrentHealth / maxHealth), maxHealth);
    }
}
