using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Swarms;

namespace Cairnfall.App.Presentation;

public static class PerkEffects
{
    /// <summary>The shield's punch on each new stack, as a share of its size.</summary>
    private static readonly Vector3 punch = new(0.25f);

    public static readonly Dictionary<PerkVFXType, EffectLook> All = new()
    {
        [PerkVFXType.MaxHealthChanged] = new(Hearts) { Aside = .9f },
        [PerkVFXType.EnemyExploded] = CommonEffects.Blast(0xFF9A3C, 0x6A5A66),
        [PerkVFXType.LifeSteal] = new(Sips) { Kind = () => new InflowVFX() },
        [PerkVFXType.DamageReturned] = new(Stream(0xD4FF8A, 0x7CC24A)) { Kind = () => new DirectionVFX() },
        [PerkVFXType.StackingShield] = new(Sheen)
        {
            Kind = () => new StackingShieldVFX
            {
                ParticleParams = [new(0, .07f, 2, .3f), new(.07f, .13f, 3, .45f), new(.13f, .19f, 4, .6f), new(.19f, .25f, 5, .8f),
                    new(.25f, 1, 6, 1)],
            },
            Also = root =>
            {
                StackingShieldVFX.AddSlates(root);
                root.Add(new StoredTween(shield => shield.PunchScale(punch, 0.25f)));
            },
        },
        [PerkVFXType.BreakShieldStack] = new(FallingSlate, Tinted(BoneChips, 0xBFE0D0, 0x55617C) with { Burst = 3, EmitterRadius = 1 }),
        [PerkVFXType.WaveAfterDamage] = new(Ring(0xFFFFFF, 1, .3f), Ring(0x9FE4FF, .8f, .3f) with { StartDelay = .07f }),
        [PerkVFXType.HitShared] = new(Stream(0xC8FFF4, 0x2FB3A3) with { Spread = 6 }) { Kind = () => new DirectionVFX() },
        [PerkVFXType.TrapResisted] = new(Tinted(Hit, 0xFFFFFF, 0xB4BED0), Ring(0xD5DCE8, .9f, .25f)),
    };
}
