namespace Cairnfall.Sim;

public static class ModifierHelper
{
    /// <summary>True for the modifiers that an element applies to its victim.</summary>
    public static bool IsElemental(ModifierType type) => type
        is ModifierType.FireElemental or ModifierType.ElectricElemental or ModifierType.CorruptionElemental or ModifierType.IceElemental;

    /// <summary>True for the modifiers that add an element to their owner's hits.</summary>
    public static bool IsElementalDamage(ModifierType type) => type
        is ModifierType.FireElementalDamage or ModifierType.ElectricElementalDamage
        or ModifierType.IceElementalDamage or ModifierType.CorruptionElementalDamage;

    /// <summary>Any hit ends a freeze, so a freeze applied before the damage would end at once.</summary>
    public static bool ShouldApplyAfterAttack(ModifierType type) => type == ModifierType.IceFreeze;
}
