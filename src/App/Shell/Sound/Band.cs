using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The instruments of the game's music. They leave 1 to 3 kHz nearly free for attack warnings.</summary>
internal static class Band
{
    public static readonly SoundLayer Lute = new() { Tone = 0.5f, Plucked = true };
    public static readonly SoundLayer Bass = new() { Tone = 0.34f, Wave = Wave.Triangle, Attack = 0.01f, Fall = 2.5f };

    /// <summary>Thick strings that are struck. Their overtones carry the lowest notes through small loudspeakers.</summary>
    public static readonly SoundLayer Contrabass = new() { Tone = 0.42f, Wave = Wave.Square, Attack = 0.006f, Fall = 2.5f };
    public static readonly SoundLayer Flute = new()
        { Tone = 0.17f, Noise = 0.015f, Filter = (900, 700), Attack = 0.06f, Held = true, Vibrato = 0.006f };
    public static readonly SoundLayer Fiddle = new() { Tone = 0.15f, Wave = Wave.Triangle, Attack = 0.05f, Held = true, Vibrato = 0.008f };
    public static readonly SoundLayer Brass = new() { Tone = 0.24f, Wave = Wave.Square, Attack = 0.05f, Fall = 1.6f };
    public static readonly SoundLayer Drum = new()
        { Seconds = 0.3f, Tone = 0.8f, Pitch = (120, 58), Noise = 0.15f, Filter = (1500, 200), Fall = 6 };
    public static readonly SoundLayer Rattle = new() { Seconds = 0.09f, Noise = 0.16f, Filter = (900, 600), Fall = 4 };

    /// <summary>The same instrument, farther away: for a second voice.</summary>
    public static SoundLayer Softly(SoundLayer instrument) => instrument with { Tone = instrument.Tone * 0.55f };
}
