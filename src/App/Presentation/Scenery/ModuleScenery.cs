using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// Builds a module's scene from its plan. The views of its map entities are there at once; the scenery is laid out by the worker
/// and appears some frames later.
/// </summary>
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
            CreateView = index => StandView(plan.Things[index], root),
        });
        var dress = ModuleDress.Of(plan, place);
        root.Add(new ModuleLight { Light = Daylights.After(place.Begins, dress.Look.Light), Length = plan.Rows * ModuleBed.Cell });
        Show.Worker.Make(() => LayOut(dress), bed => Raise(bed, place, root), Urgency.Ground);
        return root;
    }

    /// <summary>Plain data only: this runs on the worker thread.</summary>
    internal static ModuleBed LayOut(ModuleDress dress)
    {
        var bed = new ModuleBed(dress);
        ModuleLandmarks.Place(bed);
        bed.Land.FillHoles();
        ModuleJoke.Tell(bed);
        ModuleBorder.Plant(bed);
        ModuleProps.Place(bed);
        ModuleFloor.Lay(bed);
        ModuleLitter.Sow(bed);
        if (bed.Look.IsAloft)
        {
            ModuleCliffs.Hang(bed);
            ModuleBrink.Build(bed);
        }
        return bed;
    }

    private static void Raise(ModuleBed bed, ChainPlace place, SceneObject root)
    {
        if (root.IsDestroyed)
            return;
        var scenery = new SceneObject("Scenery", root);
        var ground = scenery.Add(new GroundRenderer(ModuleGround.Plan(bed, place)));
        foreach (var (model, places) in bed.Instances)
            new SceneObject(model.Name, scenery).Add(new Scatter(model, [.. places]));
        foreach (var add in bed.LiveParts)
            add(scenery);
        ModuleEnds.Close(scenery, bed, ground);
    }

    /// <summary>Creates a map entity's view at its place in the plan; null if it has no look.</summary>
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
