using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.HeroSFXController;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// The sounds of perks at work, the same for every hero.
public static class HeroPerkSounds
{
    private static readonly AudioClipData
        veil = Sound(0.35f, Swell(262, 392, 0.35f), Air(0.3f, 0.3f)),
        bubble = Sound(0.4f, Swell(330, 660, 0.25f), new SoundLayer { At = 0.16f, Seconds = 0.5f, Tone = 0.5f, Pitch = Note(79) }),
        shatter = Sound(0.5f, [.. Chord(0.04f, 0.25f, 79, 74, 67), Click(0.7f), Air(0.5f, 0.35f) with { At = 0.02f }]),
        plate = Sound(0.3f, [.. Chord(0.05f, 0.22f, 69, 76), Click(0.3f)]),
        growl = Sound(0.5f,
            new SoundLayer { Seconds = 0.55f, Tone = 0.8f, Wave = Wave.Triangle, Pitch = (82, 150), Attack = 0.15f, Fall = 2 },
            new SoundLayer { Seconds = 0.5f, Noise = 1, Filter = (200, 520), Floor = 90, Attack = 0.2f, Fall = 2 }),
        volley = Sound(0.45f, [.. Chord(0.03f, 0.14f, 57, 60, 64, 67), Air(0.5f, 0.22f)]),
        glance = Sound(0.25f, new SoundLayer { Seconds = 0.14f, Tone = 1, Pitch = (880, 560), Attack = 0.001f, Fall = 5 }, Click(0.5f));

    public static EventSFXData[] Entries() =>
    [
        new(OnDashShieldOn, veil),
        new(OnNullShieldOn, bubble),
        new(OnNullShieldOff, shatter),
        new(OnStackingShield, plate) { LocalEntityOnly = true, LockOptions = new(0.1f) },
        new(OnRage, growl) { LockOptions = new(0.5f) },
        new(OnArrowsShotOnDash, volley),
        new(OnArrowRicochet, glance) { PitchVariation = 0.08f, LockOptions = new(0.08f) },
    ];

    /// A tone that rises and fades in; hertz and seconds.
    private static SoundLayer Swell(float from, float to, float seconds)
        => new() { Seconds = seconds, Tone = 0.8f, Pitch = (from, to), Attack = seconds * 0.4f, Fall = 2.5f };
}
