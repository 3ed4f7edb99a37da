using Cairnfall.Stage;

namespace Cairnfall.App;

/// What the Warrior shows and sounds like. His body is elsewhere.
public static class WarriorLook
{
    private static readonly Color steel = Color.Hex(0xEAF6FF, 0.85f), white = Color.Hex(0xFFF4D0, 0.95f);

    private static readonly AudioClipData[]
        swings = [Swing(150, 620), Swing(170, 560), Swing(140, 690)],
        whirls = [Sounds.Sound(0.75f,
            new SoundLayer { Seconds = 0.6f, Noise = 1, Filter = (130, 800), Attack = 0.16f, Fall = 2.5f },
            new SoundLayer { At = 0.26f, Seconds = 0.5f, Tone = 0.9f, Pitch = (105, 42) })];

    public static readonly EntityLook Look = new HeroLook("heroes/warrior", Warrior.Figure)
    {
        Effects = () => new WarriorEffectsController { AttackDelay = 0.13f, SpecialDelay = 0.22f },
        Animation = () => new HeroAnimationController
        {
            AnimatorCastTriggers = ["Cast", "CastBack"], CastDuration = 0.36f, SpecialCastDuration = 0.5f,
        },
        Sounds = () => new HeroSFXController
        {
            InstanceName = "Warrior",
            WalkClips = Sounds.Steps,
            NormalWeaponClips = swings,
            SpecialWeaponClips = whirls,
            SfxDatas = HeroSounds.With(
                new("WeaponGrunt", HeroSounds.Voice(150, 118, 0.26f)),
                new("HappyGrunt", HeroSounds.Voice(130, 190, 0.34f))),
        },
        Also = Blade,
    }.ToEntityLook();

    /// As wide as the sword hits.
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
        => Sounds.Sound(0.55f, new SoundLayer { Seconds = 0.3f, Noise = 1, Filter = (from, to), Attack = 0.11f, Fall = 2.2f });
}
