using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Swarms;

namespace Cairnfall.App.Presentation;

public static class CommonEffects
{
    public static readonly Dictionary<CommonVFXType, EffectLook> All = new()
    {
        [CommonVFXType.Death] = new(Death, BoneChips),
        [CommonVFXType.Damage] = new(HitStar, Hit with { LiesAhead = true, Spread = 65 }) { Kind = () => new BlowVFX() },
        [CommonVFXType.FireDamage] = new(Tinted(Licks, 0xFFD65A, 0xFF7A2E)) { Aside = .6f },
        [CommonVFXType.ElectricDamage] = new(Tinted(Glint, 0xFFF7B0, 0xFFE14D)) { Aside = .6f },
        [CommonVFXType.NpcSpawn] = new(Rising(0xCDB0FF, 0x8F62B5, seconds: 1.5f), Glimmer)
        {
            Kind = () => new NPCSpawnVFX(), Also = SpawnRing.Lay,
        },
        [CommonVFXType.AttackWarning] = new(Flare, Tightening, Spent) { Kind = () => new AttackWarningVFX() },
        [CommonVFXType.Champion] = new(Crown) { Kind = () => new CustomColorVFX(), StartsItself = true },
        [CommonVFXType.NpcInstantSpawn] = new(Tinted(Puff, 0xCDB4E6, 0x8F62B5)),
        [CommonVFXType.HeroRespawn] = new(Beams(0x5FE0D0), Ring(0xC8FFF4, 1.6f, .45f), Tinted(Upwards, 0x5FE0C8, 0x61DC4A)),
        [CommonVFXType.HeroResurrect] = new(Beams(0x5FE0D0), Tinted(Upwards, 0x5FE0C8, 0x61DC4A), Stars),
        [CommonVFXType.CrateDestroyed] = new(Splinters, Puff),
        [CommonVFXType.HeroPerkPickUp] = new(Ring(0xFFE39A, 1.5f, .5f), Stones),
        [CommonVFXType.Teleport] = new(Ring(0xB8B4C4, 1.3f, .35f), Tinted(Puff, 0xD8D4E0, 0x8E8A9C)),
        [CommonVFXType.AllyNpcTeleport] = new(Ring(0x5FE0D0, 1, .3f), Tinted(Upwards, 0xA8FFF0, 0x33B7A5)),
        [CommonVFXType.BarrelExplosion] = Blast(0xF9802A, 0x6A5A66, Rubble) with { Radius = 2 },
        [CommonVFXType.FireballExplosion] = Blast(0xFF7A2E, 0x6A5A66),
        [CommonVFXType.CorpseExplosion] = Blast(0x5FE0D0, 0x5A6E78) with { Radius = 5 },
        [CommonVFXType.FrogBossExplosion] = Blast(0x7CD25B, 0x4F9B58) with { Radius = 2 },
        [CommonVFXType.ShamanMinionSpawn] = new(
            Tinted(Stones, 0x8E582E, 0x5A3621), Tinted(Puff, 0xB79E7C, 0x8E582E), Ring(0xB98CFF, 1.1f, .5f),
            Rising(0xCDB0FF, 0x8F62B5, seconds: 1.2f) with { Rate = 14, EmitterRadius = .45f }),
        [CommonVFXType.TreantTeleport] = new(
            Tinted(GroundDust, 0xB98A5C, 0x7A5238) with { Burst = 14, EmitterRadius = .4f, Speed = (2, 4) },
            Tinted(Stones, 0x8E582E, 0x5A3621), Tinted(Leaves, 0xE8707A, 0xA83850)),
        [CommonVFXType.TreantRootShow] = new(Tinted(Stones, 0x8E582E, 0x5A3621)),
        [CommonVFXType.Splash] = new(
            Ring(0xE8FBFF, .55f, .6f), Droplets with { Burst = 4, Speed = (1.6f, 3), Size = (.06f, .11f), EmitterRadius = .1f }),
        [CommonVFXType.LaserHit] = new(Tinted(Hit, 0xFFFFFF, 0x7FE3FF)),
        [CommonVFXType.ElectricArc] = new()
        {
            Kind = () => new ElectricArcLineRendererVFX(), Also = root => root.Add(Lightning.Bolt(0.26f)),
        },
        [CommonVFXType.HealthOrbCollected] = new(Healing) { Aside = .75f },
        [CommonVFXType.CoinCollected] = new(Tinted(Glint, 0xFFE39A, 0xFFC652)) { Aside = .6f },
        [CommonVFXType.EnergyOrbCollected] = new(Tinted(Glint, 0xCDEBFF, 0x5BBEF6)) { Aside = .6f },
        [CommonVFXType.EquipmentOrbCollected] = new(Stars, Ring(0xFFFFFF, 1.2f, .4f)) { Kind = () => new CustomColorVFX() },
    };

    /// <summary>An explosion: a short warm core, coloured lobes, smoke. VFX.PlayWithRadius makes it as wide as it hurts.</summary>
    public static EffectLook Blast(uint color, uint smoke, params ParticleLook[] more) => new(
    [
        Ball(0xFFE08A, .45f, .07f), Ring(0xFFF1DC, 1, .18f) with { Fades = false }, Lobes(color, 24, heat: 0), Lobes(color, 8, heat: .8f),
        BlastSmoke(smoke), Tinted(Hit, 0xFFF0A0, color), .. more,
    ])
    {
        Shake = 1,
    };
}
