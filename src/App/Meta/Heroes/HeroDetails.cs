using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// A hero's numbers at one level, without items.
public readonly record struct HeroDetails(int Level, int Health, HeroWeaponDetails WeaponDetails, HeroSpellDetails SpellDetails);

/// `AttackSpeed` is in attacks per second.
public readonly record struct HeroWeaponDetails(int Damage, float AttackSpeed)
{
    /// Damage per second; a tie is rounded to the even number.
    public int Dps => (int)Math.Round((double)(AttackSpeed * Damage));
}

/// `Cooldown` is in whole seconds.
public readonly record struct HeroSpellDetails(Icon Icon, int Cooldown);
