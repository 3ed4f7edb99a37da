namespace Cairnfall.Sim;

/// <summary>Shortens the time that a dash charge takes to come back, for the whole match.</summary>
internal sealed class DashCooldownDecreaseItemEffectSystem()
    : ModifierItemEffect(ModifierType.DashCooldownDecrease, ParameterType.CooldownDecrease)
{
    public override void ItemEffectActivated(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect)
    {
        base.ItemEffectActivated(frame, heroRef, itemEffect);
        if (frame.TryGet<Hero>(heroRef, out var hero) && frame.TryGet<DashAbility>(hero.Value.dashAbilityRef, out var dash))
            dash.Value.currentCooldown -= dash.Value.currentCooldown * (itemEffect.effectStat / 100);
    }
}
