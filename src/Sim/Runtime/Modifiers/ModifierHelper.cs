namespace Cairnfall.Sim;

public static class ModifierHelper
{
    /// True for the modifiers that an element applies to its victim.
    public static bool IsElemental(ModifierType type) => type
        is ModifierType.FireElemental or ModifierType.ElectricElemental or ModifierType.CorruptionElemental or ModifierType.IceElemental;

    /// True for the modifiers that add an element to their owner's hits.
    public static bool IsElementalDamage(ModifierType type) => type
        is ModifierType.FireElementalDamage or ModifierType.ElectricElementalDamage
        or ModifierType.IceElementalDamage or ModifierType.CorruptionElementalDamage;

    /// Any hit ends a freeze, so a freeze applied before the damage would end at once.
    public static bool ShouldApplyAfterAttack(ModifierType type) => type == ModifierType.IceFreeze;
}
