using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// <summary>A hero's numbers at one level, without items.</summary>
public readonly record struct HeroDetails(int Level, int Health, HeroWeaponDetails WeaponDetails, HeroSpellDetails SpellDetails);

/// <summary>`AttackSpeed` is in attacks per second.</summary>
public readonly record struct HeroWeaponDetails(int Damage, float AttackSpeed)
{
    /// <summary>Damage per second; a tie is rounded to the even number.</summary>
    public int Dps => (int)Math.Round((double)(AttackSpeed * Damage));
}

/// <summary>`Cooldown` is in whole seconds.</summary>
public readonly record struct HeroSpellDetails(Icon Icon, int Cooldown);
