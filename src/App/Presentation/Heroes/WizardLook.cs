using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// <summary>What the Wizard and his Prism Rod show and sound like.</summary>
public static class WizardLook
{
    private static readonly AudioClipData
        // A fifth and its octaves, each beating against a neighbour, with a glassy shimmer on top.
        hum = new(new SoundClip(loopSeconds: 1,
            Held(147, 1), Held(150, 0.7f), Held(220, 0.7f), Held(294, 0.6f), Held(441, 0.45f), Held(446, 0.3f), Held(588, 0.2f),
            Held(4704, 0.03f), Held(4711, 0.03f)), 0.2f),
        ignition = Sound(0.75f, [.. Timbre.Glass.Struck(294, 0.3f, 0.5f), .. Ticks(0.2f, 0.15f, 6),
            new SoundLayer { Seconds = 0.24f, Tone = 0.7f, Wave = Wave.Triangle, Pitch = (147, 440), Attack = 0.06f, Fall = 2 },
            new SoundLayer { Seconds = 0.24f, Noise = 0.8f, Filter = (300, 850), Floor = 170, Attack = 0.08f, Fall = 2 }]),

        // The prism empties itself in one blow, and its splinters of light ring on.
        blast = Sound(0.8f, [Click(0.5f), Thump(150) with { Seconds = 0.5f, Tone = 1.4f },
            new SoundLayer { Seconds = 0.5f, Tone = 0.35f, Wave = Wave.Triangle, Pitch = (740, 147), Fall = 3 },
            new SoundLayer { Seconds = 0.6f, Noise = 1.5f, Filter = (900, 130), Floor = 60, Fall = 4 },
            .. Timbre.Chime.Run(0.05f, 0.4f, 9, 6, 4, 1).Select(bar => bar with { Tone = bar.Tone * 0.3f }), .. Ticks(0.25f, 0.5f, 16)]),
        cough = Sound(0.4f, Cough(0.22f, 215), Cough(0.4f, 180));

    public static readonly EntityLook Look = new HeroLook("heroes/wizard", Wizard.Figure)
    {
        Effects = () => new WizardEffectsController(),
        Animation = () => new HeroAnimationController { CastDuration = 0.2f, SpecialCastDuration = 0.5f },
        Sounds = () => new HeroSFXController
        {
            InstanceName = "Wizard",
            WalkClips = Steps,
            SpecialWeaponClips = [cough],
            SfxDatas = HeroSounds.With(
                HeroSounds.Spell(HeroSounds.Voice(200, 300, 0.3f)),
                new(HeroSFXController.HappyGrunt, HeroSounds.Voice(215, 340, 0.36f))),
        },
    }.ToEntityLook();

    public static readonly EntityLook Beam = new("weapons/held/laser", root =>
    {
        root.Add<LaserWeaponView>();
        root.Add(new LaserSFXController
        {
            InstanceName = "Laser",
            MainSFXAudioClip = hum,
            MainSFXBeginningClip = ignition,
            // The hum climbs a fifth, most of it in the last third of the energy.
            PitchCurve = new((0, 1), (0.65f, 1.12f), (1, 1.5f)),
            SfxDatas = [new(LaserSFXController.LaserSpecial, blast)],
        });
    });

    /// <summary>A tone of even loudness for a loop of one second; whole periods fit it.</summary>
    private static SoundLayer Held(float pitch, float loudness)
        => new() { Seconds = 2, Tone = loudness, Pitch = (pitch, pitch), Attack = 1, Fall = 0 };

    private static SoundLayer Cough(float at, float pitch) => new()
    {
        At = at, Seconds = 0.14f, Tone = 0.6f, Wave = Wave.Triangle, Pitch = (pitch, pitch * 0.7f), Noise = 1, Filter = (620, 300),
        Attack = 0.008f, Fall = 3,
    };
}
