using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Swarms;

namespace Cairnfall.App.Presentation;

/// The table of perk effects, one line each.
public static class PerkEffects
{
    /// The shield's punch on each new stack, as a share of its size.
    private static readonly Vector3 punch = new(0.25f);

    public static readonly Dictionary<PerkVFXType, EffectLook> All = new()
    {
        [PerkVFXType.MaxHealthChanged] = new(Healing),
        [PerkVFXType.EnemyExploded] = CommonEffects.Blast(0xFF9A3C, 0x6A5A66),
        [PerkVFXType.LifeSteal] = new(Stream(0xFF8A8A, 0xE8505B)) { Kind = () => new DirectionVFX() },
        [PerkVFXType.DamageReturned] = new(Stream(0xD4FF8A, 0x7CC24A)) { Kind = () => new DirectionVFX() },
        [PerkVFXType.StackingShield] = new(Plates, Sheen)
        {
            Kind = () => new StackingShieldVFX
            {
                ParticleParams = [new(0, .15f, 2, .3f), new(.15f, .3f, 4, .5f), new(.3f, .45f, 6, .7f), new(.45f, 1, 9, 1)],
            },
            Also = root => root.Add(new StoredTween(shield => shield.PunchScale(punch, 0.25f))),
        },
        [PerkVFXType.BreakShieldStack] = new(Tinted(BoneChips, 0xC3C6D2, 0x74768A)),
        [PerkVFXType.WaveAfterDamage] = new(Ring(0xFFF1DC, 2.5f, .4f)),
    };
}
