/*
 * Builds the Warrior's EntityLook from factories for his effects, animation and sound controllers,
 * his sword slashes and his synthesised weapon clips. The clips are made once, when the class is
 * first used, and the sound factory hands the same arrays to each controller it creates. Swing and
 * Whirl mix air, struck iron and the noise from Gust into single clips. Blade is passed along as
 * the Also step and fills in the slashes on the effects controller.
 */
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The Warrior's effects and sounds. His figure is in Models/Heroes.</summary>
public static class WarriorLook
{
    private static readonly Color steel = Color.Hex(0xEAF6FF, 0.95f), white = Color.Hex(0xFFF4D0, 0.95f);

    private static readonly AudioClipData[]
        swings = [Swing(220, 480, 3350), Swing(250, 430, 3600), Swing(200, 520, 3150), Swing(235, 455, 3480)],
        whirls = [Whirl(3300), Whirl(3520)];

    public static readonly EntityLook Look = new HeroLook("heroes/warrior", Warrior.Figure)
    {
        Effects = () => new WarriorEffectsController { AttackDelay = 0.15f, SpecialDelay = 0.29f },
        Animation = () => new HeroAnimationController
        {
            AnimatorCastTriggers = ["Cast", "CastBack"], CastDuration = 0.36f, SpecialCastDuration = 0.58f,
        },
        Charge = new(ChargeModels.Blade),
        Sounds = () => new HeroSFXController
        {
            InstanceName = "Warrior",
            WalkClips = Sounds.Steps,
            NormalWeaponClips = swings,
            SpecialWeaponClips = whirls,
            SfxDatas = HeroSounds.With(
                HeroSounds.Spell(HeroSounds.Voice(150, 230, 0.36f)),
                new(HeroSFXController.WeaponGrunt, HeroSounds.Voice(190, 145, 0.26f)),
                new(HeroSFXController.HappyGrunt, HeroSounds.Voice(165, 240, 0.34f))),
        },
        Also = Blade,
    }.ToEntityLook();

    /// <summary>Adds the slashes, sized to the sword's hit area.</summary>
    private static void Blade(SceneObject figure)
    {
        // The controller is looked up from the figure, so it must be attached before this step
        // runs; without it the next assignment throws.
        var effects = figure.GetAbove<WarriorEffectsController>()!;
        effects.AttackSlashes =
        [
            Slash.Create(figure, radius: 2.9f, angle: -130, steel, lean: 8),
            Slash.Create(figure, radius: 2.9f, angle: 130, steel, lean: 8),
        ];
        effects.SpecialAttack = Slash.Create(figure, radius: 3.1f, angle: -350, white);
    }

    /// <summary>Air piles up before the broad blade and falls in behind it, and the steel sings.</summary>
    private static AudioClipData Swing(float from, float to, float steel) => Sounds.Sound(0.5f,
    [
        .. Gust(0, 0.32f, from, to), Sounds.Air(0.35f, 0.24f) with { At = 0.04f, Attack = 0.1f },
        .. Timbre.Iron.Struck(steel, 0.3f, 0.07f, at: 0.1f),
    ]);

    /// <summary>The blade comes round twice, the second time with all its weight.</summary>
    private static AudioClipData Whirl(float steel) => Sounds.Sound(0.75f,
    [
        .. Gust(0, 0.34f, 200, 430), .. Gust(0.2f, 0.5f, 220, 540), .. Gust(0.24f, 0.5f, 180, 380),
        Sounds.Air(0.45f, 0.5f) with { Attack = 0.24f }, Sounds.Thump(95) with { At = 0.3f, Seconds = 0.35f, Tone = 0.35f },
        .. Timbre.Iron.Struck(steel, 0.6f, 0.1f, at: 0.26f),
    ]);

    /// <summary>
    /// Noise swells while its filter moves from one pitch to the other, then dies away as the
    /// filter moves back. Each part lasts 60% of the time and the second starts at 40%, so they
    /// overlap: for 0.32 s the first runs from 0 to 0.192 s and the second from 0.128 to 0.32 s.
    /// </summary>
    private static SoundLayer[] Gust(float at, float seconds, float from, float to) =>
    [
        new() { At = at, Seconds = seconds * 0.6f, Noise = 1.5f, Filter = (from, to), Floor = 160, Attack = seconds * 0.35f, Fall = 1 },
        new()
        {
            At = at + seconds * 0.4f, Seconds = seconds * 0.6f, Noise = 1.5f, Filter = (to, from), Floor = 140,
            Attack = seconds * 0.1f, Fall = 3,
        },
    ];
}
