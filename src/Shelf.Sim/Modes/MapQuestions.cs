/*
 * Builds a procedural map from a defined one, and answers small questions about map data and
 * capture points.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class MapQuestions
{
    /// <summary>
    /// The modules keep their order, and each is looked up in the given assets.
    /// </summary>
    public static SimulationProceduralMap ToProceduralMap(this DefinedMapConfig map, AssetDatabase assets) =>
        new([.. map.modules.Select(module => new SimulationMapModule(assets.Find(module)!))]);

    extension(in DynamicMapData map)
    {
        /// <summary>True before the first load.</summary>
        public bool IsEmpty => map.creationFrameNumber == 0 && map.from == 0 && map.to == 0;
    }

    extension(in CapturePoint point)
    {
        public int LockedAreaId => point.lockedAreaId;
    }
}
