using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.EnemyVoice;

namespace Cairnfall.App.Presentation;

/// Old Mossjaw's view and voice. Warnings lie between 1 and 3 kHz; an attack's sound begins 0.53 s before its blow.
public static class TrollLook
{
    private const float Blow = 0.53f;

    public static readonly AudioClipData
        ClubWarning = Creak(0.45f, 0.93f, 1000, 1380, breath: 0.25f),
        AxeWarning = Rattle(0.5f, 0.93f, knocks: 8, 1700, 2500, hurry: 0.75f, ring: 0.12f),
        PileWarning = Rattle(0.85f, 0.8f, knocks: 7, 1250, 1050, hurry: 1, ring: 0.1f),
        ChargeWarning = Snorts(0.55f, 1.07f, 1150);

    private static readonly AudioClipData
        turnWarning = Creak(0.42f, 0.8f, 1200, 1750, breath: 0.4f),
        club = Sounds.Sound(0.7f, [.. Growl(0.2f, 0.4f, 92, 70), .. Swing(Blow, 0.3f), .. Swing(Blow + 0.85f, 0.45f)]),
        heave = Sounds.Sound(0.5f, Growl(0, Blow, 76, 118)),
        stamp = Sounds.Sound(0.8f, [.. Stamp(0), Sounds.Air(0.5f, 0.3f)]),
        hurl = Sounds.Sound(0.6f, [.. Growl(0.25f, 0.3f, 84, 120), .. Swing(Blow, 0.35f)]),
        charge = Sounds.Sound(0.58f, Growl(Blow - 0.1f, 1, 78, 112)),
        bump = Sounds.Sound(0.9f, [.. Stamp(0), // He sees stars.
            .. Timbre.Chime.Run(0.11f, 0.25f, 8, 10, 8, 11).Select(star => star with { At = star.At + 0.3f, Tone = star.Tone * 0.16f })]),
        yawn = Sounds.Sound(0.85f,
            [.. Growl(0.1f, 0.5f, 90, 170), .. Growl(0.45f, 0.55f, 170, 84), .. Stamp(1), .. Growl(0.98f, 0.8f, 104, 66)]),
        fall = Sounds.Sound(0.9f,
        [
            .. Growl(0, 0.5f, 130, 96), .. Growl(0.55f, 0.55f, 160, 70), .. Stamp(TrollMotions.FallsAt),
            .. Stamp(TrollMotions.FallsAt + 0.38f).Select(layer => layer with { Tone = layer.Tone / 3, Noise = layer.Noise / 3 }),
        ]),
        snore = Sounds.Sound(0.4f,
        [
            .. Enumerable.Range(0, 26).Select(flap => new SoundLayer
            {
                At = 0.2f + flap * 0.045f, Seconds = 0.06f, Tone = MathF.Sin(flap * 0.115f + 0.1f), Wave = Wave.Square,
                Pitch = (96 + flap * 2, 70), Noise = 0.15f, Filter = (500, 300), Fall = 3,
            }),
            new SoundLayer { At = 1.6f, Seconds = 0.9f, Tone = 0.16f, Pitch = (760, 480), Noise = 0.2f,
                Filter = (800, 400), Attack = 0.2f, Fall = 1.5f },
        ]);

    private static readonly AudioClipData[] steps = [Thud(0.3f, 0.22f, 96, 44), Thud(0.3f, 0.22f, 84, 40)];

    public static readonly EntityLook[] All =
    [
        new("bosses/troll", Build),
        new("spells/effects/troll-pile", TrollPileView.Stand) { ViewDestructionDelay = 0.5f },
    ];

    public static Snoring Snoring() => new() { Snore = snore, Period = TrollMotions.SnoreLength };

    private static void Build(SceneObject root)
    {
        root.Add<PoolObjectView>();
        root.Add<TrollBossNpcAnimationDataProvider>();
        root.Add<CharacterHitpointsView>();
        root.Add<TrollBossMarkerDataProvider>();
        root.Add<TrollBossDirectionMarkerDataProvider>();
        root.Add(new TrollBossSFXController { InstanceName = Troll.Figure.Name, WalkClips = steps, SfxDatas = Voice() });
        var body = CharacterBody.Stand(root, Troll.Figure, new TrollBossNpcEffectsController { ShakeStrength = 0.07f }, dustSize: 2);
        body.Add<TrollBossNpcAnimationController>();
        body.Add(Snoring());
    }

    private static EventSFXData[] Voice() =>
    [
        new(TrollBossSFXController.OnWarningMelee, ClubWarning), new(TrollBossSFXController.OnAttackMelee, club),
        new(TrollBossSFXController.OnWarningProjectileWaves, AxeWarning), new(TrollBossSFXController.OnAttackProjectileWaves, heave),
        new(TrollBossSFXController.OnWarningTraps, PileWarning), new(TrollBossSFXController.OnAttackTraps, hurl),
        new(TrollBossSFXController.OnWarningCharge, ChargeWarning), new(TrollBossSFXController.OnAttackCharge, charge),
        new(TrollBossSFXController.OnBump, bump), new(SoundKey.Of<EventTrollSecondMeleeWarning>(), turnWarning),
        new(SoundKey.Of<EventNpcBossWakeUp>(), yawn), new(SoundKey.ControlledDestruction, fall),
        new(SoundKey.Of<EventProjectileCreated>(), stamp) { PitchVariation = 0.06f, LockOptions = new(0.3f) },
    ];

    /// Two voices a little out of tune beat against each other, which makes them rough.
    private static SoundLayer[] Growl(float at, float seconds, float from, float to)
    {
        var voice = new SoundLayer { At = at, Seconds = seconds, Tone = 0.5f, Wave = Wave.Square,
            Pitch = (from, to), Attack = seconds / 4, Fall = 1 };
        return [voice, voice with { Pitch = (from * 1.19f, to * 1.23f), Tone = 0.35f, Noise = 0.5f, Filter = (600, 380) }];
    }

    private static SoundLayer[] Swing(float at, float seconds) =>
    [
        new() { At = at - seconds / 3, Seconds = seconds, Noise = 2.4f, Filter = (220, 620), Attack = seconds / 3, Fall = 2 },
        Sounds.Air(0.25f, seconds) with { At = at },
    ];

    private static SoundLayer[] Stamp(float at) =>
    [
        new() { At = at, Seconds = 0.5f, Tone = 1.4f, Wave = Wave.Triangle, Pitch = (130, 38), Noise = 1, Filter = (600, 90) },
        Sounds.Click(0.3f) with { At = at },
    ];
}
