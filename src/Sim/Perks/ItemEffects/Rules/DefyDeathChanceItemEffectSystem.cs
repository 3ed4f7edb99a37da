using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>Which deadly hits the hero survives: a list of results drawn in advance and used in turn.</summary>
public partial struct DefyDeathItemEffectComponent : IComponent
{
    public int step;
    public DefyDeathChances chances;

    /// <summary>Uses up the next result; after the last one the list starts over.</summary>
    public bool CanDefyDeath()
    {
        if (step == DefyDeathChances.Length)
            step = 0;
        return chances[step++];
    }
}

[InlineArray(Length)]
public partial struct DefyDeathChances
{
    public const int Length = 5;

    private FrameBool first;
}

/// <summary>Draws the results of the chance to survive a deadly hit. AttackHelper uses them.</summary>
internal sealed class DefyDeathChanceItemEffectSystem : IItemEffectSystem
{
    public void ItemEffectActivated(Frame frame, EntityHandle heroRef, in HeroItemEffect itemEffect)
    {
        if (!frame.TryGet<AllModifiersComponent>(heroRef, out var modifiers))
            return;
        modifiers.Value.ActivateModifier(frame, ModifierType.DefyDeathChance, 0);
        var defiance = new DefyDeathItemEffectComponent();
        foreach (ref var survives in defiance.chances)
            survives = itemEffect.effectStat / 100 >= modifiers.Value.rng.Next();
        frame.Set(heroRef, defiance);
    }
}
