using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// What entities of one record or template look like: what is built stands below the entity's root and moves with it.
public sealed record EntityLook(string Path, Action<SceneObject> Build)
{
    /// How long the last effect can be seen when the entity ends with one, in seconds.
    public float ViewDestructionDelay { get; init; }

    /// Things of a module stand below it from the beginning.
    public EntitySceneView Stand(SceneObject? module = null)
    {
        EntitySceneView view = null!;
        new Template(Path, root =>
        {
            view = root.Add(new EntitySceneView { IsPlacedInModule = module is not null });
            root.Add(new EntityLifeTimeManager { ViewDestructionDelay = ViewDestructionDelay });
            Build(root);
        }).Copy(module);
        return view;
    }
}

/// Everything that can be seen of a match, under the paths of what it shows.
public static class EntityLooks
{
    private static readonly Dictionary<AssetId, EntityLook> all = ((EntityLook[])
    [
        HunterLook.Look,
        WarriorLook.Look,
        Arrows.Plain,
        Arrows.Special,
        DestructibleObjectView.Look("things/crate", Crates.Basic),
        DestructibleObjectView.Look("things/health-crate", Crates.Health),
        new("things/dummy", DummyView.Stand),
        new("things/gate", DoorView.Stand),
        .. CollectibleLooks.All,
        .. EnemyShots.All,
        .. EnemyLooks.All.SelectMany(enemy => enemy.ToEntityLooks()),
    ]).ToDictionary(look => AssetId.Of(look.Path));

    public static IEnumerable<string> Paths => all.Values.Select(look => look.Path);

    /// None for what nobody sees.
    public static EntityLook? Find(AssetId id) => all.GetValueOrDefault(id);
}
