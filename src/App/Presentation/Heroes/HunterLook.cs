using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The Hunter's effects and sounds. Her figure is in Models/Heroes.</summary>
public static class HunterLook
{
    private static readonly AudioClipData[]
        shots = [Shot(196), Shot(185), Shot(207), Shot(175)],
        fans = [Fan(-4, -1, 1, 2, 4), Fan(-6, -4, -1, 1, 4)];

    /// <summary>The hum of the charged bow: pairs of tones that beat against each other.</summary>
    private static readonly AudioClipData song = new(new SoundClip(loopSeconds: 2,
        Held(220), Held(221), Held(330), Held(331.5f)), 0.09f);

    public static readonly EntityLook Look = new HeroLook("heroes/hunter", Hunter.Figure)
    {
        Effects = () => new ArcherEffectsController { WeaponParticles = Swarms.Snap },
        Animation = () => new HeroAnimationController { CastDuration = 0.3f, SpecialCastDuration = 0.4f },
        Charge = new(ChargeModels.Fan),
        Sounds = () => new HeroSFXController
        {
            InstanceName = "Hunter",
            WalkClips = Sounds.Steps,
            NormalWeaponClips = shots,
            SpecialWeaponClips = fans,
            SfxDatas = HeroSounds.With(
                HeroSounds.Spell(HeroSounds.Voice(360, 480, 0.2f)),
                new(HeroSFXController.OnCharged, song) { IsContinuous = true, LocalEntityOnly = true },
                new(HeroSFXController.WeaponGrunt, HeroSounds.Voice(330, 420, 0.16f)),
                new(HeroSFXController.HappyGrunt, HeroSounds.Voice(350, 520, 0.3f))),
        },
    }.ToEntityLook();

    /// <summary>The string snaps back and hums; the arrow hisses away.</summary>
    private static AudioClipData Shot(float pitch) => Sounds.Sound(0.5f,
    [
        .. Timbre.Gut.Struck(pitch, 0.2f, 0.8f), Sounds.Thump(pitch * 0.8f) with { Tone = 0.5f }, Sounds.Click(0.5f),
        new SoundLayer { Seconds = 0.24f, Noise = 0.9f, Filter = (820, 240), Floor = 170, Attack = 0.02f, Fall = 3 },
        Sounds.Air(0.22f, 0.2f),
    ]);

    /// <summary>All strings of a harp at once: a chord of the Pentatonic, and a gust.</summary>
    private static AudioClipData Fan(params int[] steps) => Sounds.Sound(0.65f,
    [
        .. Timbre.Gut.Run(0.018f, 0.45f, steps), Sounds.Thump(110),
        new SoundLayer { Seconds = 0.4f, Noise = 1.6f, Filter = (850, 220), Floor = 150, Attack = 0.03f, Fall = 3 }, Sounds.Air(0.5f, 0.3f),
    ]);

    /// <summary>A tone of even loudness for a loop of two seconds; whole periods fit it.</summary>
    private static SoundLayer Held(float pitch) => new() { Seconds = 4, Tone = 0.4f, Pitch = (pitch, pitch), Attack = 2, Fall = 0 };
}
