using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The looks of the helpers that fight for a hero. They are built like enemies, but mark no ground and wear a dim
/// turquoise ring, which is never taken for the hero's own.
/// </summary>
public static class AllyLooks
{
    private static readonly Color spirit = Color.Hex(0x7CCFC0, 0.55f);

    private static readonly EnemyVoice
        helperVoice = new(Quiet(), EnemyVoice.Whoosh(0.3f, 0.16f, 380, 800))
        {
            Offence = [],
            Also = [(SoundKey.OnInit, Sound(0.5f, [.. Timbre.Bone.Run(0.07f, 0.16f, 1, 4, 6), .. Hum(0.1f, 0.35f, 1, 4), Click(0.4f)]))],
        },
        // Boulders knock together. Their pitch does not fall, or they would sound like the drum of a hero who is hurt.
        golemVoice = new(Quiet(), Sound(0.6f,
        [
            Click(0.5f), new SoundLayer { Seconds = 0.25f, Noise = 1.2f, Filter = (900, 300), Floor = 200, Attack = 0.002f },
            .. Timbre.Stone.Struck(104, 0.3f, 0.6f), .. Timbre.Stone.Struck(247, 0.3f, 1.2f),
            .. Timbre.Stone.Struck(415, 0.16f, 0.8f, at: 0.035f), .. Grit(0.02f),
        ]))
        {
            Offence = [],
            Death = [EnemyVoice.Rattle(0.5f, 0.7f, knocks: 7, 260, 130, hurry: 1, ring: 0.14f)],
        };

    public static readonly EntityLook[] All =
    [
        Ally("allies/bone-friend", BoneFriend.Figure, helperVoice, ring: 0.45f, reach: 1.5f),
        Ally("allies/risen", BoneFriend.Figure, helperVoice, ring: 0.45f, reach: 1.5f),
        Ally("allies/golem", Golem.Figure, golemVoice, ring: 0.9f, reach: 2.6f),
        new("things/corpse", root =>
        {
            root.Add<ExplosiveCorpseView>();
            root.Add(new CorpseSFXController { SfxDatas = [new(SoundKey.ControlledDestruction, Blasts.Corpse)] });
        }) { ViewDestructionDelay = Blasts.Corpse.Clip!.Seconds },
    ];

    /// <summary>`ring` is the radius of the ring underfoot, `reach` that of the slash.</summary>
    private static EntityLook Ally(string path, Figure figure, EnemyVoice voice, float ring, float reach)
        => new EnemyLook(path, figure)
        {
            Voice = voice,
            Effects = () => new AllyEffectsController(),
            Also = root =>
            {
                var underfoot = new SceneObject("Ring", root);
                underfoot.Add(new GroundMark
                {
                    Shape = MarkShape.Ring, Radius = ring, InnerRadius = ring - 0.12f, Material = MarkLooks.Ally,
                });
                root.Add(new AllyNpcView { Ring = underfoot });
                root.Add(new GlassFriend { HalfWidth = ring * 0.6f });
                root.Get<AllyEffectsController>()!.AttackSlash = Slash.Create(root, reach, angle: 100, spirit, height: 0.6f);
            },
        }.ToEntityLooks().First();

    /// <summary>A low breath in place of a warning.</summary>
    private static AudioClipData Quiet() => EnemyVoice.Whoosh(0.12f, 0.3f, 200, 420);
}
