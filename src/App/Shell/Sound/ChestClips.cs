using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A chest lands, hums and bursts; each card answers with a chime that is longer the rarer it is. All in the Pentatonic.</summary>
internal static class ChestClips
{
    /// <summary>The length of the charging sound: as long as the chest trembles.</summary>
    private const float ChargeSeconds = 1.5f;

    public static ChestSounds Create() => new()
    {
        ChestLanding = new(new SoundClip([Thud(0.18f, 190), Knock(0.18f, 310), Knock(0.3f, 420, 0.35f), .. Jingle(0.2f), .. Jingle(0.27f),
            Air(0, 0.2f, 500, 2200, 0.35f),
            new SoundLayer { At = 0.18f, Seconds = 0.5f, Noise = 0.5f, Filter = (1200, 250) }]) { Drive = 2 }, 0.6f),
        PowerUpOpening = new(new SoundClip([.. Charge()]), 0.6f),
        OpeningAftermath = new(new SoundClip(
        [
            Knock(0, 520), Thud(0.1f, 190), Knock(0.1f, 700),
            new SoundLayer { At = 0.1f, Seconds = 1.1f, Noise = 0.45f, Filter = (9000, 3000), Floor = 2500, Fall = 3 },
            .. Chord(0.1f, 1.5f, -5, -2, 0, 2), .. Run(0.16f, 0.05f, 5, 7, 8, 10, 12, 13),
        ]) { Drive = 1.6f }, 0.75f),
        CardThrow = new(new SoundClip(
            Air(0, 0.14f, 900, 4200, 0.8f), Air(0.1f, 0.14f, 1300, 5200, 0.65f), Air(0.21f, 0.18f, 1800, 6000, 0.5f)),
            0.28f),
        ItemLessThanCommon = new(new SoundClip([Knock(0, 640, 0.5f), .. Run(0, 0.07f, 7, 8), .. Jingle(0.1f)]), 0.5f),
        ItemCommon = new(new SoundClip([Knock(0, 560, 0.5f), .. Run(0, 0.07f, 5, 7, 8), .. Chord(0, 0.6f, 0)]), 0.6f),
        ItemRare = new(new SoundClip(
            [Knock(0, 480, 0.5f), .. Run(0, 0.065f, 3, 5, 7, 8, 10), .. Chord(0, 1, -2, 0, 2), .. Jingle(0.34f)]), 0.7f),
        ItemEpic = new(new SoundClip(
        [
            Thud(0, 110), .. Chord(0, 0.4f, -3, -1, 1), .. Chord(0.28f, 1.6f, -5, -2, 0, 2, 3),
            .. Run(0, 0.07f, 4, 6, 7, 9), .. Run(0.28f, 0.06f, 8, 10, 12, 13, 15),
        ]), 0.8f),
    };

    /// <summary>Knocks of the lid and notes of a scale, ever faster and louder, over a hum that climbs.</summary>
    private static IEnumerable<SoundLayer> Charge()
    {
        const int notes = 18;
        for (var i = 0; i < notes; i++)
        {
            var share = i / (float)notes;
            var at = ChargeSeconds * MathF.Pow(share, 0.7f);
            foreach (var layer in Timbre.Wood.Struck(Pentatonic.Pitch(i - 5), 0.16f, 0.15f + 0.4f * share, at))
                yield return layer;
            yield return Knock(at, 240 + 200 * share, 0.1f + 0.3f * share);
        }
        for (var i = 0; i < 6; i++)
        {
            var pitch = 98 * MathF.Pow(2, i / 5f);
            yield return new SoundLayer
            {
                At = i * 0.22f, Seconds = 0.45f, Pitch = (pitch, pitch * 1.33f), Tone = 0.2f + 0.07f * i, Noise = 0.06f * i,
                Filter = (pitch * 8, pitch * 14), Attack = 0.2f, Fall = 0, Wave = Wave.Triangle,
            };
        }
    }

    private static IEnumerable<SoundLayer> Run(float at, float between, params int[] steps)
        => steps.SelectMany((step, i) => Timbre.Chime.Struck(Pentatonic.Pitch(step), 0.8f, 0.4f, at + i * between));

    private static IEnumerable<SoundLayer> Chord(float at, float seconds, params int[] steps) => steps.Select(step => new SoundLayer
    {
        At = at, Seconds = seconds, Tone = 0.22f, Wave = Wave.Triangle, Pitch = (Pentatonic.Pitch(step), Pentatonic.Pitch(step)),
        Attack = 0.02f, Fall = 2,
    });

    private static SoundLayer[] Jingle(float at) => Timbre.Iron.Struck(4100, 0.2f, 0.1f, at);

    private static SoundLayer Thud(float at, float pitch) => new() { At = at, Seconds = 0.35f, Tone = 1, Pitch = (pitch, pitch * 0.4f) };

    private static SoundLayer Knock(float at, float pitch, float loudness = 0.7f)
        => new() { At = at, Seconds = 0.06f, Tone = loudness, Noise = loudness / 2, Pitch = (pitch, pitch * 0.6f), Attack = 0.001f };

    private static SoundLayer Air(float at, float seconds, float from, float to, float loudness)
        => new() { At = at, Seconds = seconds, Noise = loudness, Filter = (from, to), Floor = 400, Attack = seconds / 2, Fall = 0 };
}
