using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// An enemy as it is described: a body, a voice, how it falls, and what warns of its blow. Its champion looks the same, only more so.
public sealed record EnemyLook(string Path, Figure Figure)
{
    public required EnemyVoice Voice { get; init; }

    /// None stays whole when it falls.
    public Crumbling? Crumbling { get; init; } = new() { Last = "head" };

    /// Of the camera, when the blow lands.
    public float Shake { get; init; }

    /// Views that only this kind has, on the entity's own object.
    public Action<SceneObject>? Also { get; init; }

    // Kinds with a way of their own.
    public Func<NPCAnimationDataProvider> Provider { get; init; } = () => new NPCAnimationDataProvider();
    public Func<NPCEffectsController> Effects { get; init; } = () => new NPCEffectsController();
    public Func<CharacterHitpointsView> Numbers { get; init; } = () => new CharacterHitpointsView();

    /// Who comes from a pool may be a champion in one life and none in the next.
    public IEnumerable<EntityLook> ToEntityLooks() => [new(Path, Build), new(Path + "-champion", Build)];

    private void Build(SceneObject root)
    {
        var effects = Effects();
        effects.CameraShakeStrength = Shake;
        root.Add<PoolObjectView>();
        root.Add(Provider());
        root.Add(Numbers());
        root.Add(new NPCSFXController { InstanceName = Figure.Name, SfxDatas = Voice.ToEntries() });
        CharacterBody.Stand(root, Figure, effects).Add(new NPCAnimationController { Crumbling = Crumbling });
        Also?.Invoke(root);
    }
}
