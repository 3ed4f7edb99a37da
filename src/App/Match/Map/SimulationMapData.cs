using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Finds the views of map entities in the loaded modules.</summary>
public sealed class SimulationMapData : Behaviour
{
    private ProceduralMap? map;

    public void Refresh(ProceduralMap loaded) => map = loaded;

    /// <summary>Null while the module is not loaded, and for an entity without a view.</summary>
    public EntitySceneView? Find(MapEntity entity) => ModuleOf(entity)?.MapEntityReferences[entity.place];

    /// <summary>Destroys the view that Find returns, and creates a new one in its place.</summary>
    public EntitySceneView? Replace(MapEntity entity)
    {
        var module = ModuleOf(entity)!;
        module.MapEntityReferences[entity.place]?.Object.Destroy();
        return module.MapEntityReferences[entity.place] = module.CreateView(entity.place);
    }

    /// <summary>For a player who joins late: a thing that was destroyed before never gets an entity, so its view must go.</summary>
    public void HideViewsWithoutEntity()
    {
        foreach (var view in GetAllMapEntityReferences(map!))
        {
            if (view is { EntityRef.IsValid: false })
                view.Object.Active = false;
        }
    }

    private static IEnumerable<EntitySceneView?> GetAllMapEntityReferences(ProceduralMap map)
        => map.Modules.SelectMany(module => module.ModuleComponent?.MapEntityReferences ?? []);

    private MapModule? ModuleOf(MapEntity entity)
        => map?.Modules[entity.moduleIndex].ModuleComponent is { IsDestroyed: false } module ? module : null;
}
