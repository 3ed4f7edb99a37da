using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Finds the views that stand in the loaded modules.
public sealed class SimulationMapData : Behaviour
{
    private ProceduralMap? map;

    public void Refresh(ProceduralMap loaded) => map = loaded;

    /// Whether everything stands here that the match stands on.
    public bool Covers(in DynamicMapData loaded)
    {
        for (var index = loaded.from; index < loaded.to; index++)
        {
            if (map?.Modules[index].IsLoaded != true)
                return false;
        }
        return true;
    }

    /// None while the module is not loaded, and for what has no view.
    public EntitySceneView? Find(MapEntity entity)
    {
        if (map?.Modules[entity.moduleIndex].ModuleComponent is not { IsDestroyed: false } module)
            return null;
        return module.MapEntityReferences[entity.place];
    }
}
