using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Finds the views of map entities in the loaded modules.
public sealed class SimulationMapData : Behaviour
{
    private ProceduralMap? map;

    public void Refresh(ProceduralMap loaded) => map = loaded;

    /// Null while the module is not loaded, and for an entity without a view.
    public EntitySceneView? Find(MapEntity entity)
    {
        if (map?.Modules[entity.moduleIndex].ModuleComponent is not { IsDestroyed: false } module)
            return null;
        return module.MapEntityReferences[entity.place];
    }
}
