namespace Cairnfall.Sim;

/// <summary>
/// An item effect that raises maximum and current health, by an amount or by a percentage of the maximum so far. It does nothing under
/// the world perk FragileLife.
/// </summary>
internal sealed class HealthItemEffect(bool isPercent) : IItemEffectSystem
{
    public void ItemEffectActivated(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect)
    {
        if (frame.Global.currentWorldPerk == WorldPerkId.FragileLife || !frame.TryGet<LivingObject>(heroRef, out var living))
            return;
        var bonus = isPercent ? living.Value.MaxHealth * (itemEffect.effectStat / 100) : itemEffect.effectStat;
        living.Value.SetHealth(frame, living.Value.CurrentHealth + bonus, living.Value.MaxHealth + bonus);
    }
}
