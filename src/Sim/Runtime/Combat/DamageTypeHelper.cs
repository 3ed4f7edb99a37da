/*
 * Combines and tests DamageType flags bitwise, so one attack can carry several at once, such as
 * weapon plus fire.
 */
namespace Cairnfall.Sim;

public static class DamageTypeHelper
{
    public const DamageType None = DamageType.None;

    public const DamageType ElementMask =
        DamageType.FireElemental | DamageType.ElectricElemental | DamageType.IceElemental | DamageType.CorruptionElemental;

    public static DamageType Special(this DamageType type) => type | DamageType.Special;
    /// <summary>
    /// &amp; binds before |, so bits of element outside ElementMask are dropped before the merge.
    /// </summary>
    public static DamageType Elemental(this DamageType type, DamageType element) => type | element & ElementMask;

    /// <summary>
    /// One shared bit is enough, so requiring two flags takes two calls, as in IsWeaponSpecial.
    /// </summary>
    public static bool Has(this DamageType type, DamageType part) => (type & part) != 0;

    /// <summary>True when any element flag is set. AttackHelper.IsElementalDamage tests for purely elemental damage.</summary>
    public static bool IsElemental(this DamageType type) => type.Has(ElementMask);

    public static bool IsWeaponSpecial(this DamageType type) => type.Has(DamageType.Weapon) && type.Has(DamageType.Special);

    public static bool CanDropCollectible(this DamageType type) => !type.Has(DamageType.NoDropOnDeath);
}
