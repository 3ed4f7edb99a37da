using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The Warrior's effects and sounds. His figure is in Models/Heroes.
public static class WarriorLook
{
    private static readonly Color steel = Color.Hex(0xEAF6FF, 0.85f), white = Color.Hex(0xFFF4D0, 0.95f);

    private static readonly AudioClipData[]
        swings = [Swing(300, 780), Swing(340, 700), Swing(280, 860)],
        whirls = [Sounds.Sound(0.75f,
            new SoundLayer { Seconds = 0.6f, Noise = 1.6f, Filter = (240, 900), Floor = 150, Attack = 0.16f, Fall = 2.5f },
            Sounds.Air(0.5f, 0.5f) with { Attack = 0.2f },
            new SoundLayer { At = 0.26f, Seconds = 0.45f, Tone = 0.3f, Wave = Wave.Triangle, Pitch = (210, 75) })];

    public static readonly EntityLook Look = new HeroLook("heroes/warrior", Warrior.Figure)
    {
        Effects = () => new WarriorEffectsController { AttackDelay = 0.2f, SpecialDelay = 0.29f },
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

    /// Adds the slashes, sized to the sword's hit area.
    private static void Blade(SceneObject figure)
    {
        var effects = figure.GetAbove<WarriorEffectsController>()!;
        effects.AttackSlashes =
        [
            Slash.Create(figure, radius: 2.9f, angle: -130, steel, lean: 8),
            Slash.Create(figure, radius: 2.9f, angle: 130, steel, lean: 8),
        ];
        effects.SpecialAttack = Slash.Create(figure, radius: 3.1f, angle: -350, white);
    }

    private static AudioClipData Swing(float from, float to)
        => Sounds.Sound(0.5f, new SoundLayer { Seconds = 0.3f, Noise = 1, Filter = (from, to), Floor = 160, Attack = 0.11f, Fall = 2.2f },
            Sounds.Air(0.45f, 0.26f) with { Attack = 0.12f });
}
