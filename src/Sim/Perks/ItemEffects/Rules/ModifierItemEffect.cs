namespace Cairnfall.Sim;

/// <summary>
/// An item effect that gives the hero a modifier for the rest of the match, with the effect's strength as its parameter. The same
/// effect on a second item replaces the first.
/// </summary>
internal class ModifierItemEffect(ModifierType modifier, ParameterType strength) : IItemEffectSystem
{
    /// <summary>A second parameter of the modifier. Its value is the effect's parameter of that name, unless SecondValue is set.</summary>
    public ParameterType? Second { get; init; }
    public Fixed? SecondValue { get; init; }

    public virtual void ItemEffectActivated(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect)
    {
        if (!frame.TryGet<AllModifiersComponent>(heroRef, out var modifiers))
            return;
        var template = new ModifierTemplate(modifier);
        template.AddParameter(strength, itemEffect.effectStat);
        if (Second is { } second)
            template.AddParameter(second, SecondValue ?? itemEffect.GetParameterValue(second));
        modifiers.Value.ActivateModifier(frame, template);
    }
}
