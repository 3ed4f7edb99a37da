using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The description of an enemy kind's view: figure, sounds, death and attack warning. Its champion uses the same look.
public sealed record EnemyLook(string Path, Figure Figure)
{
    /// In units: a sphere that holds the largest champion and the HUD over it.
    private const float CullingHeight = 2, CullingRadius = 4;

    /// The share by which an enemy's head turns to the camera. More would take its eyes off the hero.
    private const float HeadTurn = 0.25f;

    public required EnemyVoice Voice { get; init; }

    /// How the body falls apart at death; null keeps it whole.
    public Crumbling? Crumbling { get; init; } = new() { Last = "head" };

    /// Strength of the camera shake when the attack lands.
    public float Shake { get; init; }

    /// Radius of the iron bands around an armored champion, in the figure's own units. 0 for a kind without champions.
    public float Girth { get; init; } = 0.52f;

    /// The lower share of the figure that its picture leaves out. 0 shows it whole.
    public float Cut { get; init; }

    /// How the figure is turned in a picture that leaves out a part of it, in degrees. At 180 it faces the viewer.
    public float Turn { get; init; } = 168;

    /// Adds this kind's own views to the entity's root.
    public Action<SceneObject>? Also { get; init; }

    // Factories to replace for kinds with their own behaviour.
    public Func<CharacterAnimationDataProvider<Npc>> Provider { get; init; } = () => new NPCAnimationDataProvider();
    public Func<NPCEffectsController> Effects { get; init; } = () => new NPCEffectsController();
    public Func<NPCSFXController> Sounds { get; init; } = () => new NPCSFXController();
    public Func<NPCAnimationController?> Animation { get; init; } = () => new NPCAnimationController();
    public Func<CharacterHitpointsView> Numbers { get; init; } = () => new CharacterHitpointsView();

    /// One look serves both paths: a pooled enemy may be a champion in one life and not in the next.
    public IEnumerable<EntityLook> ToEntityLooks() => Girth > 0 ? [new(Path, Build), new(Path + "-champion", Build)] : [new(Path, Build)];

    private void Build(SceneObject root)
    {
        var effects = Effects();
        effects.CameraShakeStrength = Shake;
        root.Add<PoolObjectView>();
        root.Add<NpcNavigationComponent>();
        root.Add(new RendererBehaviourCulling { Offset = CullingHeight * Vector3.UnitY, Radius = CullingRadius });
        root.Add(Provider());
        root.Add(Numbers());
        var sounds = Sounds();
        sounds.InstanceName = Figure.Name;
        sounds.SfxDatas = Voice.ToEntries();
        root.Add(sounds);
        var body = CharacterBody.Stand(root, Figure, effects);
        if (Animation() is { } animation)
        {
            body.Add(animation).Crumbling = Crumbling;
            if (Girth > 0 && body.Get<SkinnedRenderer>()!.Bones.Has("head"))
                animation.CameraFacing = new CameraFacing(body, HeadTurn);
        }
        if (Girth > 0)
            root.Add(new ArmorView { Girth = Girth });
        Also?.Invoke(root);
    }
}
