/*
 * Builds the sound clips of perks at work and ties each to the key under which HeroSFXController
 * plays it. The clips are put together once, as static fields, from layers of tone, noise and
 * struck timbres. Entries wraps them in sound entries, which HeroSounds.With places between the
 * common ones and the hero's own. A key is either one of the controller's SoundKey fields or is
 * derived from an event type with SoundKey.Of, and it has to be the same key that the controller
 * plays.
 */
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.HeroSFXController;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// <summary>The sounds of perks at work, the same for every hero.</summary>
public static class HeroPerkSounds
{
    /// <summary>A bubble that breaks, on a hero or a helper.</summary>
    public static readonly AudioClipData Shatter
        = Sound(0.5f, [.. Timbre.Glass.Run(0.04f, 0.25f, 8, 6, 3), .. Ticks(0.35f, 0.3f, 9), Click(0.7f), Air(0.4f, 0.3f)]);

    /// <summary>
    /// The at and At values place a layer within its clip, in seconds, and so shape the rhythm. In
    /// heartbeat the second beat starts at 0.13 while the first, 0.14 long, is just ending. In
    /// promise two swells of 1.8 seconds start 0.2 apart, so the clip ends at 2.0, and their
    /// pitches stay about a fifth apart (294 / 196 = 1.5).
    /// </summary>
    private static readonly AudioClipData
        veil = Sound(0.35f, Swell(262, 392, 0.35f), Air(0.3f, 0.3f)),
        bubble = Sound(0.4f, [Swell(330, 660, 0.25f), .. Timbre.Glass.Struck(Pentatonic.Pitch(8), 0.5f, 0.6f, at: 0.16f)]),
        gust = Sound(0.3f, Rush(300, 850, 0.6f), Air(0.25f, 0.5f) with { Attack = 0.2f }),
        swish = Sound(0.4f, Rush(620, 240, 0.22f), Air(0.4f, 0.16f)),
        sip = Sound(0.16f, Swell(392, 523, 0.16f)),
        heartbeat = Sound(0.3f, Beat(150, 0), Beat(190, 0.13f)),
        sting = Sound(0.3f, Click(0.7f), Click(0.5f) with { At = 0.05f }, Swell(740, 330, 0.14f) with { Attack = 0.002f }),
        wave = Sound(0.55f, Beat(170, 0) with { Seconds = 0.4f }, Rush(800, 160, 0.45f)),
        pebble = Sound(0.35f, [.. Timbre.Stone.Struck(430, 0.09f), .. Timbre.Stone.Struck(350, 0.09f, 0.6f, at: 0.09f), Click(0.2f)]),
        clank = Sound(0.45f, [Beat(220, 0), .. Timbre.Iron.Struck(540, 0.3f, 0.8f), Click(0.7f)]),
        promise = Sound(0.5f, Swell(196, 392, 1.8f), Swell(294, 587, 1.8f) with { At = 0.2f }),
        share = Sound(0.3f, Timbre.Wood.Run(0.05f, 0.2f, 4, 1, 1)),
        plate = Sound(0.3f, [.. Timbre.Stone.Struck(330, 0.13f), .. Timbre.Stone.Struck(440, 0.16f, at: 0.06f), Click(0.4f)]),
        growl = Sound(0.5f, Throats.Growl(0, 0.6f, (70, 112), (380, 760))),
        volley = Sound(0.45f, [.. Timbre.Gut.Run(0.03f, 0.2f, -1, 0, 2, 3), Air(0.5f, 0.22f)]),
        glance = Sound(0.45f, [.. Timbre.Wood.Struck(620, 0.07f), .. Timbre.Gut.Struck(330, 0.16f, 0.4f), Click(0.6f)]);

    /// <summary>
    /// Each call makes new entries, so controllers share the clips but not the entries. Effects
    /// that can repeat quickly carry a lock, from 0.08 for ricochets to 0.5 for rage and life
    /// steal, since equal sounds close together would add up.
    /// </summary>
    public static EventSFXData[] Entries() =>
    [
        new(OnDashShieldOn, veil),
        new(OnTailwind, gust) { LocalEntityOnly = true },
        new(SoundKey.Of<EventDodge>(), swish) { LockOptions = new(0.1f) },
        new(SoundKey.Of<EventLifeSteal>(), sip) { LocalEntityOnly = true, PitchVariation = 0.06f, LockOptions = new(0.5f) },
        new(SoundKey.Of<EventMaxHealthChanged>(), heartbeat) { LocalEntityOnly = true, LockOptions = new(0.3f) },
        new(SoundKey.Of<EventDamageReturned>(), sting) { LockOptions = new(0.1f) },
        new(SoundKey.Of<EventWaveAfterDamage>(), wave) { LockOptions = new(0.2f) },
        new(SoundKey.Of<EventBrakeShieldStack>(), pebble) { LocalEntityOnly = true },
        new(SoundKey.Of<EventHeroResurrection>(), promise),
        new(OnTrapResisted, clank) { LockOptions = new(0.1f) },
        new(OnHitShared, share) { LockOptions = new(0.2f) },
        new(OnNullShieldOn, bubble),
        new(OnNullShieldOff, Shatter),
        new(OnStackingShield, plate) { LocalEntityOnly = true, LockOptions = new(0.1f) },
        new(OnRage, growl) { LockOptions = new(0.5f) },
        new(OnArrowsShotOnDash, volley),
        new(OnArrowRicochet, glance) { PitchVariation = 0.08f, LockOptions = new(0.08f) },
    ];

    /// <summary>Noise whose colour glides; hertz and seconds.</summary>
    private static SoundLayer Rush(float from, float to, float seconds)
        => new() { Seconds = seconds, Noise = 1, Filter = (from, to), Floor = 140, Attack = seconds * 0.25f, Fall = 2.5f };

    /// <summary>
    /// A thud whose pitch drops to 45 % of its start: Beat(150, 0) falls from 150 to 67.5 Hz in
    /// 0.14 seconds.
    /// </summary>
    private static SoundLayer Beat(float pitch, float at) => new() { At = at, Seconds = 0.14f, Tone = 1, Pitch = (pitch, pitch * 0.45f) };

    /// <summary>A tone that rises and fades in; hertz and seconds.</summary>
    private static SoundLayer Swell(float from, float to, float seconds)
        => new() { Seconds = seconds, Tone = 0.8f, Pitch = (from, to), Attack = seconds * 0.4f, Fall = 2.5f };
}
