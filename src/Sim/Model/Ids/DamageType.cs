namespace Cairnfall.Sim;

/// <summary>Where damage comes from and what it is made of, in any combination.</summary>
[Flags]
public enum DamageType
{
    None = 0,

    /// <summary>Cannot be dodged, reduced or multiplied.</summary>
    Inevitable = 1,
    Character = 2,
    EnviroMechanic = 4,
    NoDropOnDeath = 0x20,
    Spell = 0x100,
    Weapon = 0x200,
    Special = 0x400,
    Range = 0x800,
    Melee = 0x1000,
    FireElemental = 0x40000,
    ElectricElemental = 0x80000,
    IceElemental = 0x100000,
    CorruptionElemental = 0x200000,
}
