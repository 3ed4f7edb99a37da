using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The Hunter's effects and sounds. Her figure is in Models/Heroes.
public static class HunterLook
{
    private static readonly AudioClipData[]
        shots = [Shot(330), Shot(300), Shot(352)],
        fans = [Sounds.Sound(0.65f, [.. Sounds.Chord(0.018f, 0.3f, 50, 57, 62, 66, 69),
            new SoundLayer { Seconds = 0.4f, Noise = 1, Filter = (900, 240), Floor = 150, Fall = 4 }, Sounds.Air(0.5f, 0.25f)])];

    /// The hum of the charged bow: pairs of tones that beat against each other.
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

    private static AudioClipData Shot(float pitch) => Sounds.Sound(0.5f,
        new SoundLayer { Seconds = 0.16f, Tone = 0.9f, Wave = Wave.Triangle, Pitch = (pitch, pitch * 0.6f), Attack = 0.001f, Fall = 7 },
        new SoundLayer { Seconds = 0.22f, Noise = 0.8f, Filter = (800, 260), Floor = 150, Attack = 0.01f, Fall = 4 }, Sounds.Click(0.5f));

    /// The same loudness from end to end; whole periods fit the loop.
    private static SoundLayer Held(float pitch) => new() { Seconds = 4, Tone = 0.4f, Pitch = (pitch, pitch), Attack = 2, Fall = 0 };
}
