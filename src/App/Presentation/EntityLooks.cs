using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The look of entities of one config or template. Build adds children to the view's root, which moves with the entity.</summary>
public sealed record EntityLook(string Path, Action<SceneObject> Build)
{
    /// <summary>Seconds for which the view stays for its final effect.</summary>
    public float ViewDestructionDelay { get; init; }

    /// <summary>Creates the view; that of a map entity goes below its module.</summary>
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

/// <summary>The table of all entity looks, by the content path of the config or template.</summary>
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

    /// <summary>Null for an entity without a look.</summary>
    public static EntityLook? Find(AssetId id) => all.GetValueOrDefault(id);
}
