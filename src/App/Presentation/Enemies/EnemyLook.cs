using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The description of an enemy kind's view: figure, sounds, death and attack warning. Its champion uses the same look.</summary>
public sealed record EnemyLook(string Path, Figure Figure)
{
    /// <summary>In units: a sphere that holds the largest champion and the HUD over it.</summary>
    private const float CullingHeight = 2, CullingRadius = 4;

    /// <summary>The share by which an enemy's head turns to the camera. More would take its eyes off the hero.</summary>
    private const float HeadTurn = 0.25f;

    public required EnemyVoice Voice { get; init; }

    /// <summary>How the body falls apart at death; null keeps it whole.</summary>
    public Crumbling? Crumbling { get; init; } = new() { Last = "head" };

    /// <summary>Strength of the camera shake when the attack lands.</summary>
    public float Shake { get; init; }

    /// <summary>Radius of the iron bands around an armored champion, in the figure's own units. 0 for a kind without champions.</summary>
    public float Girth { get; init; } = 0.52f;

    /// <summary>The lower share of the figure that its picture leaves out. 0 shows it whole.</summary>
    public float Cut { get; init; }

    /// <summary>How the figure is turned in a picture that leaves out a part of it, in degrees. At 180 it faces the viewer.</summary>
    public float Turn { get; init; } = 168;

    /// <summary>Adds this kind's own views to the entity's root.</summary>
    public Action<SceneObject>? Also { get; init; }

    // Factories to replace for kinds with their own behaviour.
    public Func<CharacterAnimationDataProvider<Npc>> Provider { get; init; } = () => new NPCAnimationDataProvider();
    public Func<NPCEffectsController> Effects { get; init; } = () => new NPCEffectsController();
    public Func<NPCSFXController> Sounds { get; init; } = () => new NPCSFXController();
    public Func<NPCAnimationController?> Animation { get; init; } = () => new NPCAnimationController();
    public Func<CharacterHitpointsView> Numbers { get; init; } = () => new CharacterHitpointsView();

    /// <summary>One look serves both paths: a pooled enemy may be a champion in one life and not in the next.</summary>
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
