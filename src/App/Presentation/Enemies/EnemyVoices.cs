/*
 * Builds enemy sounds out of short synthesized layers, each with its own start, length, pitch and
 * noise band. The fixed voices are static fields made once, and a voice names a warning, a blow
 * and, where needed, sounds for offence, death or particular events. Entries in `Also` pair a
 * sound key with a clip, so an event or a controller's own key can reach a sound that the usual
 * slots don't hold. The methods build clips from parameters: some fit a length given in seconds,
 * others vary pitch, volume or start. Clips hold no state of an enemy, so one voice can serve
 * many.
 */
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.EnemyVoice;

namespace Cairnfall.App.Presentation;

/// <summary>The voices that need more than one line in the table of enemies.</summary>
public static class EnemyVoices
{
    /// <summary>
    /// The string, the wooden stock and the click all start together, while a fifth of a second of
    /// noise sinks from 950 to 200 beneath them.
    /// </summary>
    public static readonly AudioClipData Crossbow = Sounds.Sound(0.6f,
    [
        .. Timbre.Gut.Struck(140, 0.2f), .. Timbre.Wood.Struck(330, 0.08f), Sounds.Click(0.6f),
        new SoundLayer { Seconds = 0.2f, Noise = 1, Filter = (950, 200), Floor = 150 },
    ]);

    /// <summary>
    /// The rattle's knocks fall slightly, from 150 to 130. The stun sound hangs on
    /// `LancerNpcSFXController.OnStun`, which that controller plays when a stun modifier becomes
    /// active, so the key here and the key there must stay the same.
    /// </summary>
    public static readonly EnemyVoice Lancer =
        new(Snorts(0.42f, 0.93f, 1500), Rattle(0.5f, 0.8f, knocks: 8, 150, 130, hurry: 1, ring: 0.09f))
    {
        // The skull rings, and so does the wall that it ran into.
        Also = [(LancerNpcSFXController.OnStun, Sounds.Heavy(0.5f, [.. Sounds.Weight(0), .. Timbre.Bone.Struck(392, 0.3f, 0.8f),
            .. Timbre.Stone.Struck(196, 0.25f, 0.6f), .. Throats.Growl(0.16f, 0.4f, (105, 62), (640, 380), 0.6f)]))],
    };

    /// <summary>
    /// The warning is a single layer of 0.93 seconds whose pitch climbs from 1850 to 2500 and which
    /// has no fall, so it doesn't die away before the blast. There is no blow: the explosion is
    /// keyed to its own event below.
    /// </summary>
    public static readonly EnemyVoice Kamikaze = new(
        Sounds.Sound(0.26f, new SoundLayer
        {
            Seconds = 0.93f, Tone = 0.8f, Pitch = (1850, 2500), Noise = 0.7f, Filter = (2600, 2800), Floor = 1700, Attack = 0.6f, Fall = 0,
        }),
        Blow: null)
    {
        // `KamikazeNpcSFXController` starts the warning with the length of the simulation's
        // warning, and stops it when the attack is interrupted or the view is destroyed.
        IsFuse = true,
        Offence = [Giggle(0.3f, 620)],
        Death = [Thud(0.4f, 0.2f, 420, 140)],
        Also = [(SoundKey.Of<EventKamikazeExplode>(), Blasts.Keg)],
    };

    /// <summary>
    /// The blow throws four pots 0.05 seconds apart. Each lasts 0.14 seconds, so they overlap and
    /// the last ends at 0.29. Each also starts and ends higher than the one before: the first
    /// glides from 240 to 520, the fourth from 360 to 730.
    /// </summary>
    public static readonly EnemyVoice Thrower = new(
        Rattle(0.75f, 0.8f, knocks: 10, 1400, 1150, hurry: 1, ring: 0.06f, Timbre.Clay),
        Sounds.Sound(0.45f, [.. Enumerable.Range(0, 4).Select(pot => new SoundLayer
        {
            At = pot * 0.05f, Seconds = 0.14f, Tone = 1, Pitch = (240 + pot * 40, 520 + pot * 70), Noise = 0.3f, Filter = (500, 800),
        })]))
    {
        // The pots break 0.36 seconds into the death, not at its start.
        Death = [Shatter(0.55f, at: 0.36f)],
    };

    /// <summary>
    /// The warning strikes five bells 0.13 seconds apart, the last at 0.52, with strength growing
    /// from 0.6 to 1. In the death the gaps between strikes shrink from 0.25 to 0.06 seconds, the
    /// strength drops from 0.5 to 0.15, and the pitch swaps between 523 and 440.
    /// </summary>
    public static readonly EnemyVoice Shaman = new(
        Sounds.Sound(0.55f, [.. new[] { 12, 13, 14, 13, 16 }.SelectMany((step, i)
            => Timbre.Iron.Struck(Pentatonic.Pitch(step), 0.32f, 0.6f + 0.1f * i, at: i * 0.13f))]),
        Sounds.Sound(0.4f, Sounds.Hum(0, 0.6f, -6, -3, -1)))
    {
        // The bells roll off, each hop shorter than the one before.
        Death = [Bones(21, [.. new[] { 0.3f, 0.55f, 0.73f, 0.86f, 0.95f, 1.01f }
            .SelectMany((at, i) => Timbre.Iron.Struck(i % 2 == 0 ? 523 : 440, 0.3f, 0.5f - 0.07f * i, at))])],
    };

    /// <summary>The lid grinds over stone, light hums out, a skeleton climbs up, and the lid falls shut.</summary>
    public static readonly EnemyVoice Barrow = new(Warning: null, Sounds.Heavy(0.4f,
    [
        new() { Seconds = 0.5f, Wave = Wave.Throat, Tone = 1.2f, Pitch = (30, 58), Mouth = (260, 420), Attack = 0.06f, Fall = 0.8f },
        new() { Seconds = 0.5f, Noise = 0.9f, Filter = (350, 750), Floor = 150, Attack = 0.1f, Fall = 1.5f },
        .. Sounds.Hum(0.2f, 1, -5, -2), .. Sounds.Weight(1.28f, 0.8f), .. Timbre.Stone.Struck(165, 0.2f, 0.5f, at: 1.28f),
    ]))
    {
        // The weight lands at 0.3 seconds and the chimes are pushed back a further 0.25.
        Death = [Blossom(after: 0.3f)],
    };

    /// <summary>
    /// Twenty quick wooden knocks rise from 1080 to 1500 as a warning, and the blow puts a second,
    /// higher knock 0.05 seconds after the first.
    /// </summary>
    public static readonly EnemyVoice Treant =
        new(Rattle(0.7f, 0.67f, knocks: 20, 1080, 1500, hurry: 0.9f, ring: 0.03f),
            Sounds.Heavy(0.4f,
                [.. Sounds.Weight(0, 0.8f), .. Timbre.Wood.Struck(147, 0.2f, 0.8f), .. Timbre.Wood.Struck(220, 0.1f, 0.5f, at: 0.05f)]))
    {
        // Two swishes of air, the second moved to 0.15 seconds so that they are heard as separate
        // strokes.
        Offence = [Sounds.Sound(0.25f, Sounds.Air(1, 0.25f), Sounds.Air(1, 0.35f) with { At = 0.15f })],
        Death = [Blossom(after: 0.15f)],
        Also = [(SoundKey.Of<EventMovingObjectBeginTeleport>(), Sounds.Sound(0.45f,
            [new() { Seconds = 0.5f, Wave = Wave.Throat, Tone = 1, Pitch = (75, 24), Mouth = (460, 200), Fall = 1.5f },
            new() { Seconds = 0.5f, Noise = 1, Filter = (700, 140), Floor = 90, Fall = 2 }, .. Sounds.Grit(0.08f)]))],
    };

    /// <summary>
    /// With no warning and no blow, its giggle is tied to the event of dealing damage instead. In
    /// the death, `coin * 700 % 1500` is worked out from left to right, so the coins ring at 3500,
    /// 4200, 4900, 4100, 4800 and 4000: scattered, yet the same each time.
    /// </summary>
    public static readonly EnemyVoice Imp = new(Warning: null, Blow: null)
    {
        Death = [Sounds.Sound(0.5f, [new SoundLayer { Seconds = 0.6f, Tone = 0.7f, Wave = Wave.Triangle, Pitch = (940, 200), Fall = 1 },
            .. Enumerable.Range(0, 6).SelectMany(coin => Timbre.Iron.Struck(3500 + coin * 700 % 1500, 0.2f, 0.12f, at: coin * 0.07f))])],
        Also = [(SoundKey.Of<EventObjectDealDamage>(), Giggle(0.32f, 800))],
    };

    /// <summary>A candle's flame that is cupped and grows: it flutters ever quicker.</summary>
    public static AudioClipData Flame(float seconds) => Sounds.Sound(0.4f, [.. Enumerable.Range(0, 12).Select(flicker =>
    {
        // An exponent below 1 packs the later flickers closer. For 1.13 seconds the first gap is
        // about 0.14 seconds and the last about 0.07. The starts are scaled by the length less one
        // flicker, so the last one ends within `seconds`, which must be more than 0.13.
        var share = MathF.Pow(flicker / 12f, 0.8f);
        return new SoundLayer
        {
            At = share * (seconds - 0.13f), Seconds = 0.13f, Attack = 0.04f, Fall = 1,
            Noise = 0.35f + 0.65f * share, Filter = (1300 + 700 * share, 1700 + 800 * share), Floor = 1050 + 450 * share,
            Tone = 0.1f + 0.2f * share, Pitch = (1150 + 700 * share, 1250 + 750 * share),
        };
    })]);

    /// <summary>Two blades slide along each other.</summary>
    public static AudioClipData Sickles(float seconds) => Sounds.Sound(0.33f,
    [
        .. new[] { 1, 1.13f, 1.31f }.Select(blade => new SoundLayer
        {
            Seconds = seconds, Tone = 0.35f, Pitch = (1550 * blade, 2150 * blade), Attack = seconds * 0.7f, Fall = 0.4f,
        }),
        .. Enumerable.Range(0, 18).Select(tooth => new SoundLayer
        {
            At = tooth * (seconds - 0.05f) / 18, Seconds = 0.05f, Fall = 3,
            Noise = 0.3f + 0.04f * tooth, Filter = (2300, 2800), Floor = 1700,
        }),
    ]);

    /// <summary>Clay breaks: a dull knock, then shards above the band of the warnings.</summary>
    public static AudioClipData Shatter(float volume, float at = 0) => Sounds.Sound(volume,
    [
        new SoundLayer { At = at, Seconds = 0.25f, Tone = 1, Wave = Wave.Triangle, Pitch = (280, 90), Noise = 0.9f, Filter = (900, 200) },
        .. Enumerable.Range(0, 6).Select(shard => new SoundLayer
        {
            At = at + shard * 0.045f, Seconds = 0.06f, Tone = 0.2f, Attack = 0.001f,
            Pitch = (3300 + shard * 1100 % 1700, 3300 + shard * 1100 % 1700),
        }),
        .. Timbre.Clay.Struck(390, 0.12f, 0.6f, at), .. Timbre.Clay.Struck(520, 0.09f, 0.3f, at + 0.07f),
    ]);

    /// <summary>
    /// Four syllables of 0.07 seconds start every 0.085, which leaves a short silence between them.
    /// Each falls to 0.8 of `pitch`, but from a lower start each time: at 800 the first goes from
    /// 920 to 640 and the fourth from 776 to 640. They also grow softer, from 1 to 0.64.
    /// </summary>
    private static AudioClipData Giggle(float volume, float pitch)
        => Sounds.Sound(volume, [.. Enumerable.Range(0, 4).Select(ha => new SoundLayer
    {
        At = ha * 0.085f, Seconds = 0.07f, Tone = 1 - 0.12f * ha, Wave = Wave.Triangle,
        Pitch = (pitch * (1.15f - 0.06f * ha), pitch * 0.8f),
        Noise = 0.35f, Filter = (1100, 800), Floor = 300, Attack = 0.01f, Fall = 1.5f,
    })]);

    /// <summary>Something heavy comes to rest, and then flowers open.</summary>
    private static AudioClipData Blossom(float after) => Sounds.Sound(0.55f,
    [
        .. Sounds.Weight(after),
        .. Timbre.Chime.Run(0.08f, 0.5f, 3, 5, 7, 8).Select(note => note with { At = note.At + after + 0.25f, Tone = note.Tone * 0.35f }),
    ]);
}
