/*
 * Assembles the Shaman's view from her figure, charge look, controllers and clips. The clips are
 * built once as static fields, and HeroLook.ToEntityLook turns the whole into the entity look.
 * Effects, animation and sounds are given as functions, so each view gets controllers of its own
 * while the clips are shared.
 */
using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// <summary>What the Shaman shows and sounds like.</summary>
public static class ShamanLook
{
    /// <summary>
    /// The flicks stay within 9 % of 470 Hz, so casts vary but sound like one weapon. Each wail
    /// rises by about an octave, from 294 to 587 or from 262 to 523 Hz.
    /// </summary>
    private static readonly AudioClipData[]
        flicks = [Flick(470), Flick(430), Flick(510), Flick(450)],
        spirits = [Wail(294, 587), Wail(262, 523)];

    /// <summary>Beads rattle with every step.</summary>
    private static readonly AudioClipData[] steps = [Skip(330, 0.035f), Skip(390, 0.05f), Skip(290, 0.042f)];

    /// <summary>
    /// With no entry for OnCharged, a full charge has the common chime but no hum.
    /// </summary>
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

    /// <summary>A swish, then the three clacks of the skull's jaw.</summary>
    private static AudioClipData Flick(float pitch) => Sound(0.45f,
        [new SoundLayer { Seconds = 0.16f, Noise = 1.1f, Filter = (380, 820), Floor = 170, Attack = 0.03f, Fall = 3 },
        .. Clack(0.1f, pitch, 0.7f), .. Clack(0.19f, pitch * 1.1f, 0.5f), .. Clack(0.27f, pitch * 0.92f, 0.3f)]);

    /// <summary>
    /// Returns several layers, so callers spread it into their list.
    /// </summary>
    private static SoundLayer[] Clack(float at, float pitch, float loudness) => Timbre.Bone.Struck(pitch, 0.07f, loudness, at);

    /// <summary>Three spirits fly up from the skull, each on a breath of its own.</summary>
    private static AudioClipData Wail(float from, float to) => Sound(0.5f,
    [
        .. Enumerable.Range(0, 3).Select(i => new SoundLayer
        {
            At = 0.05f * i, Seconds = 0.6f, Tone = 0.6f, Pitch = (from * (1 + 0.02f * i), to * (1 - 0.03f * i)),
            Noise = 0.5f, Filter = (from * 1.3f, to * 1.3f), Floor = from, Attack = 0.12f, Fall = 2,
        }),
        .. Clack(0, 430, 0.7f), Thump(130), Air(0.25f, 0.4f),
    ]);

    /// <summary>
    /// The gap sets the timing of the whole rattle: Skip(330, 0.035f) clicks at 0.035, 0.07 and
    /// 0.112 seconds, with a faint clack of 693 Hz at 0.049, over a step whose noise sinks from 330
    /// to 231 Hz.
    /// </summary>
    private static AudioClipData Skip(float filter, float gap) => Sound(0.3f,
    [
        new SoundLayer { Seconds = 0.08f, Noise = 1, Filter = (filter, filter * 0.7f), Floor = 90 },
        Click(0.35f) with { At = gap }, Click(0.25f) with { At = 2 * gap }, Click(0.15f) with { At = 3.2f * gap },
        .. Clack(1.4f * gap, filter * 2.1f, 0.12f),
    ]);
}
