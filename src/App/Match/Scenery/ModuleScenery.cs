using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Builds the scene of a module from its plan: the ground, what grows on it, and the views of what stands there.
public static class ModuleScenery
{
    public static SceneObject Build(string reference)
    {
        var config = SimulationAssets.Find<MapModuleConfig>(reference)
            ?? throw new InvalidOperationException($"There is no module '{reference}'.");
        var plan = config.Plan!;
        var root = new SceneObject(plan.Name);
        ModuleGround.Lay(plan, root);
        root.Add(new MapModule { MapModuleConfig = config, MapEntityReferences = [.. plan.Things.Select(thing => View(thing, root))] });
        return root;
    }

    /// Asleep below the ground of nowhere until the match has made the entity: its view is moved there by itself.
    private static EntitySceneView? View(MapThing thing, SceneObject root)
    {
        if (EntityLooks.Find(Engine.AssetId.Of(thing.Template))?.Stand(root) is not { } view)
            return null;
        view.Object.LocalPosition = thing.Place.ToStage();
        return view;
    }
}
