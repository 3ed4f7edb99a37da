using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// What the Shaman shows and sounds like.
public static class ShamanLook
{
    private static readonly AudioClipData[]
        flicks = [Flick(520), Flick(470), Flick(580)],
        spirits = [Sound(0.45f,
            new SoundLayer { Seconds = 0.55f, Tone = 0.8f, Pitch = (330, 740), Attack = 0.08f, Fall = 2 },
            new SoundLayer { Seconds = 0.55f, Tone = 0.5f, Pitch = (336, 752), Attack = 0.08f, Fall = 2 },
            new SoundLayer { Seconds = 0.3f, Noise = 0.8f, Filter = (760, 260), Floor = 150, Fall = 4 }, Air(0.25f, 0.4f))];

    /// Beads rattle with every step.
    private static readonly AudioClipData[] steps = [Skip(330, 0.035f), Skip(390, 0.05f), Skip(290, 0.042f)];

    public static readonly EntityLook Look = new HeroLook("heroes/shaman", Shaman.Figure)
    {
        Effects = () => new ShamanEffectsController(),
        Animation = () => new HeroAnimationController { CastDuration = 0.32f, SpecialCastDuration = 0.4f },
        Charge = new(ChargeModels.Spirit) { Sparks = 0x5FE0D0 },
        Sounds = () => new HeroSFXController
        {
            InstanceName = "Shaman",
            WalkClips = steps,
            NormalWeaponClips = flicks,
            SpecialWeaponClips = spirits,
            SfxDatas = HeroSounds.With(
                HeroSounds.Spell(HeroSounds.Voice(440, 310, 0.2f)),
                new(HeroSFXController.WeaponGrunt, HeroSounds.Voice(390, 490, 0.15f)),
                new(HeroSFXController.HappyGrunt, HeroSounds.Voice(380, 480, 0.34f))),
        },
    }.ToEntityLook();

    /// A swish, then the three clacks of the skull's jaw.
    private static AudioClipData Flick(float pitch) => Sound(0.45f,
        new SoundLayer { Seconds = 0.16f, Noise = 1.1f, Filter = (380, 820), Floor = 170, Attack = 0.03f, Fall = 3 },
        Clack(0.1f, pitch), Clack(0.2f, pitch * 1.12f), Clack(0.3f, pitch * 0.9f) with { Tone = 0.25f });

    private static SoundLayer Clack(float at, float pitch)
        => new() { At = at, Seconds = 0.045f, Tone = 0.45f, Pitch = (pitch, pitch * 0.8f), Attack = 0.001f };

    private static AudioClipData Skip(float filter, float gap) => Sound(0.16f,
        new SoundLayer { Seconds = 0.09f, Noise = 1, Filter = (filter * 1.35f, filter), Floor = 170 },
        Click(0.5f) with { At = gap }, Click(0.35f) with { At = 2 * gap }, Click(0.2f) with { At = 3.2f * gap });
}
