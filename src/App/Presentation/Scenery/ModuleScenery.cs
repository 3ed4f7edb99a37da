using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Builds a module's scene from its plan: ground, plants, and the views of its map entities.
public static class ModuleScenery
{
    public static SceneObject Build(string reference)
    {
        var place = ChainPlace.Read(reference);
        var config = SimulationAssets.Find<MapModuleConfig>(place.Module)
            ?? throw new InvalidOperationException($"There is no module '{place.Module}'.");
        var plan = config.Plan!;
        var root = new SceneObject(plan.Name);
        root.Add(new MapModule
        {
            MapModuleConfig = config,
            MapEntityReferences = [.. plan.Things.Select(thing => StandView(thing, root))],
        });
        var bed = new ModuleBed(plan, place, root);
        ModuleGround.Lay(bed);
        ModuleHedges.Plant(bed);
        ModuleProps.Place(bed);
        ModuleLitter.Sow(bed);
        ModuleLanding.Build(bed);
        bed.ShowSown();
        return root;
    }

    /// Creates a map entity's view at its place in the plan; null if it has no look.
    private static EntitySceneView? StandView(MapThing thing, SceneObject root)
    {
        if (EntityLooks.Find(AssetId.Of(thing.Template))?.Stand(root) is not { } view)
            return null;
        view.Object.LocalPosition = thing.Place.ToStage();
        if (thing.Components.OfType<Saw_Prototype>().FirstOrDefault() is { } path)
            view.Object.Get<SawView>()!.LayRails([.. path.targetPoints.Select(stop => stop.ToStage())]);
        return view;
    }
}
