using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Sounds;
using static Cairnfall.App.Presentation.Throats;

namespace Cairnfall.App.Presentation;

/// <summary>What Mother Croak and her children sound like. Smaller frogs play the same clips higher.</summary>
internal static class FrogSounds
{
    public static readonly AudioClipData Snore = Sound(0.3f, Croak(0.5f, 0.8f, (26, 19), 300));

    public static readonly EnemyVoice Voice = new(Gulps(), Blow: null)
    {
        Offence = [],
        Death = [Pop(FrogMotions.PopsAt)],
        Also =
        [
            // She clears her throat, and then speaks.
            (SoundKey.Of<EventNpcBossWakeUp>(), Heavy(0.6f,
                [.. Croak(0.15f, 0.2f, (42, 52), 460, 0.7f), .. Croak(0.75f, 0.75f, (46, 27), 520), .. Drops(1.4f, 0.3f, 4, 0.15f)])),
            (SoundKey.Of<EventFrogBossJump>(), Heavy(0.4f,
                [Thump(120), .. Croak(0, 0.22f, (60, 75), 560), Rush(0.04f, 0.4f, 260, 820), .. Drops(0.1f, 0.25f, 5, 0.2f)])),
            (SoundKey.Of<EventNpcFinishedAttack>(), Heavy(0.55f,
                [.. Weight(0), Rush(0.02f, 0.45f, 850, 260), Air(0.6f, 0.4f), .. Drops(0.1f, 0.5f, 11, 0.3f)])),
        ],
    };

    /// <summary>Cheeks fill with air: the skin squeaks and climbs in four gulps.</summary>
    private static AudioClipData Gulps() => Sound(0.3f, [.. Enumerable.Range(0, 4).SelectMany(gulp =>
    {
        var squeak = new SoundLayer
        {
            At = gulp * 0.2f, Seconds = 0.2f, Tone = 0.6f + 0.13f * gulp, Pitch = (1050 + gulp * 190, 1450 + gulp * 300),
            Attack = 0.07f, Fall = 0.6f,
        };
        var skin = squeak with { Wave = Wave.Throat, Pitch = (70, 130), Mouth = squeak.Pitch, Tone = squeak.Tone * 0.8f };
        return (SoundLayer[])[squeak, skin];
    })]);

    /// <summary>The skin stretches until it gives, and all the water comes down.</summary>
    private static AudioClipData Pop(float at) => Sound(0.7f,
    [
        new() { Seconds = at, Wave = Wave.Throat, Tone = 0.7f, Pitch = (70, 190), Mouth = (380, 900), Attack = 0.03f, Fall = 0 },
        Click(0.8f) with { At = at }, Thump(330) with { At = at, Seconds = 0.18f },
        Rush(at, 0.5f, 900, 240), Air(0.5f, 0.4f) with { At = at }, .. Drops(at + 0.08f, 0.55f, 12, 0.4f),
    ]);

    private static SoundLayer Rush(float at, float seconds, float from, float to)
        => new() { At = at, Seconds = seconds, Noise = 1.1f, Filter = (from, to), Floor = 170, Attack = 0.02f, Fall = 3 };
}
