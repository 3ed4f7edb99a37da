using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The view and voice of Mother Croak and her children. One look serves all three generations, since they share a pool.
public static class FrogLook
{
    private static readonly AudioClipData snore = Sounds.Sound(0.25f, Croak(0.6f, 0.7f, 90, 130));

    /// Cheeks fill with air: a squeak that climbs in gulps.
    public static readonly EnemyVoice Voice = new(
        Sounds.Sound(0.3f, [.. Enumerable.Range(0, 4).Select(gulp => new SoundLayer
        {
            At = gulp * 0.2f, Seconds = 0.2f, Tone = 0.6f + 0.13f * gulp, Pitch = (1050 + gulp * 190, 1450 + gulp * 300),
            Attack = 0.08f, Fall = 0.6f,
        })]),
        Blow: null)
    {
        Offence = [],
        Death =
        [
            Sounds.Sound(0.7f, new SoundLayer { Seconds = FrogMotions.PopsAt, Tone = 0.6f, Pitch = (260, 900), Fall = 0 },
                new SoundLayer { At = FrogMotions.PopsAt, Seconds = 0.25f, Tone = 1, Pitch = (520, 90),
                    Noise = 1, Filter = (900, 200), Fall = 6 },
                Sounds.Click(0.6f) with { At = FrogMotions.PopsAt }),
        ],
        Also =
        [
            (SoundKey.Of<EventNpcBossWakeUp>(), Sounds.Sound(0.7f, [.. Croak(0.2f, 0.14f, 190, 260), .. Croak(0.85f, 0.6f, 170, 112)])),
            (SoundKey.Of<EventFrogBossJump>(), Sounds.Sound(0.45f,
                [.. Croak(0, 0.14f, 180, 240),
                    new SoundLayer { Seconds = 0.4f, Tone = 1, Wave = Wave.Triangle, Pitch = (150, 620), Fall = 3 }])),
            (SoundKey.Of<EventNpcFinishedAttack>(), Sounds.Sound(0.7f,
                new SoundLayer { Seconds = 0.4f, Tone = 1, Wave = Wave.Triangle, Pitch = (150, 44), Noise = 1.1f, Filter = (900, 220) },
                Sounds.Air(0.35f, 0.45f), new SoundLayer { At = 0.16f, Seconds = 0.08f, Tone = 0.25f, Pitch = (420, 820) },
                new SoundLayer { At = 0.29f, Seconds = 0.07f, Tone = 0.18f, Pitch = (520, 940) })),
        ],
    };

    public static readonly EntityLook[] All =
    [
        new("bosses/frog-great", Build),
        new("bosses/frog-middle", Build),
        new("bosses/frog-small", Build),
        new("spells/effects/frog-landing", root => root.Add<FrogBossJumpView>()),
    ];

    private static void Build(SceneObject root)
    {
        root.Add<PoolObjectView>();
        root.Add<FrogBossNpcAnimationDataProvider>();
        root.Add<CharacterHitpointsView>();
        root.Add(new FrogBossNpcSFXController { InstanceName = "Frog", SfxDatas = Voice.ToEntries() });
        var body = CharacterBody.Stand(root, Frog.Queen(FrogSkin.Stone), new FrogBossNpcEffectsController { ShakeStrength = 0.1f });
        body.Add<FrogBossNpcAnimationController>();
        body.Add(new Snoring { Snore = snore, Period = FrogMotions.SnoreLength });
        root.Add<FrogBossEntityView>();
    }

    /// A croak is a quick row of short pulses.
    private static SoundLayer[] Croak(float at, float seconds, float from, float to)
    {
        const float pulse = 0.035f;
        var count = (int)(seconds / pulse);
        return [.. Enumerable.Range(0, count).Select(i => new SoundLayer
        {
            At = at + i * pulse, Seconds = 0.045f, Tone = 0.5f + 0.5f * MathF.Sin(MathF.PI * i / count), Wave = Wave.Square,
            Pitch = (float.Lerp(from, to, i / (float)count) * 1.4f, float.Lerp(from, to, i / (float)count)), Fall = 3,
        })];
    }
}
