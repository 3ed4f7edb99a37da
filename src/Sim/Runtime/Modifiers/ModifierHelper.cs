namespace Cairnfall.Sim;

public static class ModifierHelper
{
    /// What an element does to its victim.
    public static bool IsElemental(ModifierType type) => type
        is ModifierType.FireElemental or ModifierType.ElectricElemental or ModifierType.CorruptionElemental or ModifierType.IceElemental;

    /// What lets the hits of its owner carry an element.
    public static bool IsElementalDamage(ModifierType type) => type
        is ModifierType.FireElementalDamage or ModifierType.ElectricElementalDamage
        or ModifierType.IceElementalDamage or ModifierType.CorruptionElementalDamage;

    /// Any hit thaws: ice that came before the damage would be gone at once.
    public static bool ShouldApplyAfterAttack(ModifierType type) => type == ModifierType.IceFreeze;
}
