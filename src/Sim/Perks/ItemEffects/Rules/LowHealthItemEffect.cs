namespace Cairnfall.Sim;

/// <summary>An item effect whose modifier is active exactly while the hero's health is at or below the effect's HealthPercent.</summary>
internal sealed class LowHealthItemEffect(ModifierType modifier, ParameterType strength) : IItemEffectSystem, IItemEffectUpdateSystem
{
    public void ItemEffectActivated(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect) { }

    public void Update(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect)
    {
        if (!frame.TryGet<LivingObject>(heroRef, out var living) || !frame.TryGet<AllModifiersComponent>(heroRef, out var modifiers))
            return;
        if (living.Value.CurrentHealthNormalized <= itemEffect.GetParameterValue(ParameterType.HealthPercent) / 100)
            modifiers.Value.ActivateModifier(frame, modifier, 0, (strength, itemEffect.effectStat));
        else
            modifiers.Value.DeactivateModifierManually(frame, modifier);
    }
}
