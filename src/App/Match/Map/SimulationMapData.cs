using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Finds the views of map entities in the loaded modules.
public sealed class SimulationMapData : Behaviour
{
    private ProceduralMap? map;

    public void Refresh(ProceduralMap loaded) => map = loaded;

    /// Whether every module that the simulation has loaded also has its scene loaded.
    public bool Covers(in DynamicMapData loaded)
    {
        for (var index = loaded.from; index < loaded.to; index++)
        {
            if (map?.Modules[index].IsLoaded != true)
                return false;
        }
        return true;
    }

    /// Null while the module is not loaded, and for an entity without a view.
    public EntitySceneView? Find(MapEntity entity)
    {
        if (map?.Modules[entity.moduleIndex].ModuleComponent is not { IsDestroyed: false } module)
            return null;
        return module.MapEntityReferences[entity.place];
    }
}
