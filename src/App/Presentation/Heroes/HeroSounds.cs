using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.HeroSFXController;

namespace Cairnfall.App.Presentation;

/// <summary>The sounds common to all heroes; each hero adds its weapon and voice.</summary>
public static class HeroSounds
{
    /// <summary>A fan of arrows hits many targets, and a heap of coins arrives, in one tick. Equal sounds would add up to a bang.</summary>
    private static readonly SfxLockOptions once = new(0.05f);

    private static readonly AudioClipData chargeFull
        = Sounds.Sound(0.5f, [.. Timbre.Chime.Run(0.1f, 0.4f, 6, 9), .. Sounds.Ticks(0.12f, 0.25f, 6)]);

    /// <summary>The common entries, followed by the hero's own.</summary>
    public static EventSFXData[] With(params EventSFXData[] own) =>
    [
        new(SoundKey.Of<EventWeaponCast>()) { PitchVariation = 0.07f },
        new(SoundKey.Of<EventDashCast>(), Sounds.Rolls) { PitchVariation = 0.06f },
        new(SoundKey.Of<EventPerkActivated>(), Sounds.Stones),
        new(SoundKey.Of<EventHeroRespawned>(), Sounds.Return),
        new(SoundKey.Of<EventPreSpawn>(), Sounds.Murmur) { LocalEntityOnly = true, LockOptions = new(0.3f) },
        new(OnDealDamage, Sounds.Knocks) { PitchVariation = 0.08f, LockOptions = once },
        new(OnReceiveDamage, Sounds.Drum) { PitchVariation = 0.05f, LockOptions = once },
        new(OnFreeze, Sounds.Shiver),
        new(OnChargeFull, chargeFull) { LocalEntityOnly = true },
        new(HealthOrbCollected, Sounds.Heart) { LockOptions = once },
        new(CoinCollected, CollectibleSounds.Coins) { Climbs = true, LockOptions = once },
        new(EnergyOrbCollected, Sounds.Spark) { LockOptions = once },
        new(EquipmentOrbCollected, Sounds.Treasure),
        .. HeroPerkSounds.Entries(),
        .. own,
    ];

    /// <summary>The entry for what the hero calls out with a spell.</summary>
    public static EventSFXData Spell(AudioClipData call) => new(SoundKey.Of<EventSpellCast>(), call) { PitchVariation = 0.04f };

    /// <summary>A short cry: a breath, then overtones of the throat, of which the mouth favours those near 500 and 850 Hz.</summary>
    public static AudioClipData Voice(float from, float to, float seconds)
    {
        var highest = (int)(1000 / Math.Max(from, to));
        return Sounds.Sound(0.35f,
        [
            Sounds.Air(0.12f, seconds * 0.5f),
            .. Enumerable.Range(1, Math.Max(2, highest)).Select(overtone => new SoundLayer
            {
                Seconds = seconds, Tone = Mouth(overtone * (from + to) / 2), Pitch = (overtone * from, overtone * to),
                Attack = 0.02f + 0.008f * overtone, Fall = 1.5f + 0.5f * overtone,
            }),
        ]);
    }

    private static float Mouth(float pitch) => 0.2f + Near(pitch, 500) + 0.6f * Near(pitch, 850);

    private static float Near(float pitch, float centre) => MathF.Exp(-MathF.Pow((pitch - centre) / 170, 2));
}
