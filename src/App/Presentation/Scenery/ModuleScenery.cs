using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Builds the scene of a module from its plan: the ground, what grows on it, and the views of what stands there.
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

    /// Where the thing is drawn, until the match moves it.
    private static EntitySceneView? StandView(MapThing thing, SceneObject root)
    {
        if (EntityLooks.Find(AssetId.Of(thing.Template))?.Stand(root) is not { } view)
            return null;
        view.Object.LocalPosition = thing.Place.ToStage();
        return view;
    }
}
