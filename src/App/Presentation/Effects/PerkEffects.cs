using static Cairnfall.App.Swarms;

namespace Cairnfall.App;

/// What perks show when they do something, one line each.
public static class PerkEffects
{
    public static readonly Dictionary<PerkVFXType, EffectLook> All = new()
    {
        [PerkVFXType.MaxHealthChanged] = new(Healing),
        [PerkVFXType.LifeSteal] = new(Tinted(Hit, 0xFF8A8A, 0xE8505B)) { Kind = () => new DirectionVFX() },
        [PerkVFXType.DamageReturned] = new(Tinted(Hit, 0xD4FF8A, 0x7CC24A)) { Kind = () => new DirectionVFX() },
        [PerkVFXType.BreakShieldStack] = new(Tinted(BoneChips, 0xC3C6D2, 0x74768A)),
        [PerkVFXType.WaveAfterDamage] = new(Ring(0xFFF1DC, 2.5f, .4f)),
    };
}
