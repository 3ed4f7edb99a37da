using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Grass, paths, planks and water of a module.
internal static class ModuleGround
{
    public static void Lay(ModulePlan plan, SceneObject root) => new SceneObject("Ground", root).Add(new GroundRenderer(PlanOf(plan)));

    private static GroundPlan PlanOf(ModulePlan plan)
    {
        var cells = new GroundKind[plan.Columns * plan.Rows];
        for (var i = 0; i < cells.Length; i++)
            cells[i] = KindOf(plan[i % plan.Columns, i / plan.Columns]);
        return new GroundPlan { Columns = plan.Columns, Rows = plan.Rows, Cells = cells, Tuft = Plants.Tuft };
    }

    private static GroundKind KindOf(CellKind cell) => cell switch
    {
        CellKind.Path => GroundKind.Path,
        CellKind.Planks => GroundKind.Paving,
        CellKind.Water => GroundKind.Water,
        _ => GroundKind.Grass,
    };
}
