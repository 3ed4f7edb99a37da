using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Shows a barricade in each doorway behind which no module is loaded: the match has a wall there.</summary>
internal sealed class ModuleEnds : Behaviour
{
    private GroundRenderer ground = null!;
    private SceneObject? near, far;

    public static void Close(SceneObject scenery, ModuleBed bed, GroundRenderer ground) => scenery.Add(new ModuleEnds
    {
        ground = ground,
        near = Barricade(scenery, bed, bed.Plan.Entrance.X, z: -0.3f),
        far = Barricade(scenery, bed, bed.Plan.Exit.X, bed.Length + 0.3f),
    });

    protected override void OnLateUpdate()
    {
        near?.Active = !ground.IsJoinedNear;
        far?.Active = !ground.IsJoinedFar;
    }

    /// <summary>Null where the module has no doorway.</summary>
    private static SceneObject? Barricade(SceneObject scenery, ModuleBed bed, float x, float z)
    {
        var (column, row) = bed.CellAt(x, z);
        return bed[column, row] == CellKind.Planks ? scenery.AddMesh(Wayside.Barricade, new Vector3(x, 0, z)).Object : null;
    }
}
