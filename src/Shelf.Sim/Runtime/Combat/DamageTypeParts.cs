/*
 * Returns the damage type with one more flag set by bitwise or; the value it is called on stays
 * unchanged, so calls chain, as in type.Spell().Range(), and adding a flag twice has no further
 * effect.
 */
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Adds one more part to a damage type.</summary>
public static class DamageTypeParts
{
    extension(DamageType type)
    {
        public DamageType NoDropOnDeath() => type | DamageType.NoDropOnDeath;
        public DamageType Spell() => type | DamageType.Spell;
        public DamageType Weapon() => type | DamageType.Weapon;
        public DamageType Range() => type | DamageType.Range;
        public DamageType Melee() => type | DamageType.Melee;
        public DamageType FireElemental() => type | DamageType.FireElemental;
        public DamageType ElectricElemental() => type | DamageType.ElectricElemental;
        public DamageType IceElemental() => type | DamageType.IceElemental;
        public DamageType CorruptionElemental() => type | DamageType.CorruptionElemental;
    }
}
