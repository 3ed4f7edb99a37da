using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.HeroSFXController;

namespace Cairnfall.App.Presentation;

/// The sounds common to all heroes; each hero adds its weapon and voice.
public static class HeroSounds
{
    // A fan of arrows hits many targets, and a heap of coins arrives, in one tick. Equal sounds would add up to a bang.
    private static readonly SfxLockOptions once = new(0.05f);

    /// The common entries, followed by the hero's own.
    public static EventSFXData[] With(params EventSFXData[] own) =>
    [
        new(SoundKey.Of<EventWeaponCast>()) { PitchVariation = 0.07f },
        new(SoundKey.Of<EventDashCast>(), Sounds.Roll) { PitchVariation = 0.06f },
        new(SoundKey.Of<EventPerkActivated>(), Sounds.Stones),
        new(SoundKey.Of<EventHeroRespawned>(), Sounds.Return),
        new(SoundKey.Of<EventPreSpawn>(), Sounds.Murmur) { LocalEntityOnly = true, LockOptions = new(0.3f) },
        new(OnDealDamage, Sounds.Knock, Sounds.KnockLow) { PitchVariation = 0.08f, LockOptions = once },
        new(OnReceiveDamage, Sounds.Drum) { PitchVariation = 0.05f, LockOptions = once },
        new(OnFreeze, Sounds.Shiver),
        new(OnChargeFull, Sounds.Sound(0.5f, Sounds.Chord(0.1f, 0.35f, 74, 81))) { LocalEntityOnly = true },
        new(HealthOrbCollected, Sounds.Heart) { LockOptions = once },
        new(CoinCollected, CollectibleSounds.Coins) { Climbs = true, LockOptions = once },
        new(EnergyOrbCollected, Sounds.Spark) { LockOptions = once },
        new(EquipmentOrbCollected, Sounds.Treasure),
        .. HeroPerkSounds.Entries(),
        .. own,
    ];

    /// The entry for what the hero calls out with a spell.
    public static EventSFXData Spell(AudioClipData call) => new(SoundKey.Of<EventSpellCast>(), call) { PitchVariation = 0.04f };

    /// A short cry from the chest.
    public static AudioClipData Voice(float from, float to, float seconds) => Sounds.Sound(0.35f,
        new SoundLayer { Seconds = seconds, Tone = 0.7f, Wave = Wave.Triangle, Pitch = (from, to), Attack = 0.03f, Fall = 3 },
        new SoundLayer
        {
            Seconds = seconds, Tone = 0.35f, Pitch = (from * 2.02f, to * 2), Noise = 0.12f, Filter = (600, 300), Attack = 0.03f, Fall = 4,
        });
}
