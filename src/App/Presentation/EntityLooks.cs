using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The look of the entities of one config or template. Build adds children to the view's root, which moves with the entity.
public sealed record EntityLook(string Path, Action<SceneObject> Build)
{
    /// Seconds for which the view stays for its final effect.
    public float ViewDestructionDelay { get; init; }

    /// Creates the view; that of a map entity goes below its module.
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

/// The table of all entity looks, by the content path of the config or template.
public static class EntityLooks
{
    private static readonly Dictionary<AssetId, EntityLook> all = ((EntityLook[])
    [
        HunterLook.Look,
        WarriorLook.Look,
        WizardLook.Look,
        WizardLook.Beam,
        ShamanLook.Look,
        .. HeroShots.All,
        .. SpellLooks.All,
        .. AllyLooks.All,
        Arrows.Bursting,
        Arrows.Plain,
        Arrows.Special,
        .. ThingLooks.All,
        .. CollectibleLooks.All,
        .. EnemyShots.All,
        .. TrollLook.All,
        .. FrogLook.All,
        .. EnemyLooks.All.SelectMany(enemy => enemy.ToEntityLooks()),
    ]).ToDictionary(look => AssetId.Of(look.Path));

    public static IEnumerable<string> Paths => all.Values.Select(look => look.Path);

    /// Null for an entity without a look.
    public static EntityLook? Find(AssetId id) => all.GetValueOrDefault(id);
}
