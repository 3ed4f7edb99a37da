/*
 * Supplies the percent that ElementalNpcsSystem passes along when it activates an enemy's
 * elemental modifier.
 */
namespace Cairnfall.Sim;

/// <summary>What the element of a champion or boss adds to its attacks, in percent.</summary>
public sealed class NpcElementalConfig : ConfigAsset
{
    public Fixed fireElementalDamagePercent;
    public Fixed iceElementalSlowPercent;
    public Fixed corruptionElementalPercent;
    public Fixed electricElementalDamageChancePercent;

    /// <summary>
    /// Types without a field here, such as Armor and None, give 0; IceElementalDamage reads the
    /// slow percent and ElectricElementalDamage the chance.
    /// </summary>
    public Fixed GetElementalPercent(ModifierType modifierType) => modifierType switch
    {
        ModifierType.FireElementalDamage => fireElementalDamagePercent,
        ModifierType.ElectricElementalDamage => electricElementalDamageChancePercent,
        ModifierType.IceElementalDamage => iceElementalSlowPercent,
        ModifierType.CorruptionElementalDamage => corruptionElementalPercent,
        _ => 0,
    };
}
