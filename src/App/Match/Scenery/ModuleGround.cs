using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Grass, paths, planks and water of a module.
internal static class ModuleGround
{
    /// Of every module of a chain: their patterns join.
    private const int Seed = 11;

    /// Units of ground that can be seen beside the cells.
    private const float Margin = 16;

    public static void Lay(ModuleBed bed, ChainPlace place)
    {
        var plan = bed.Plan;
        var cells = new GroundKind[plan.Columns * plan.Rows];
        for (var i = 0; i < cells.Length; i++)
            cells[i] = KindOf(plan[i % plan.Columns, i / plan.Columns]);
        bed.Spot("Ground", default).Add(new GroundRenderer(new GroundPlan
        {
            Columns = plan.Columns,
            Rows = plan.Rows,
            Cells = cells,
            Margin = Margin,
            NearMargin = place.IsFirst ? Margin : 0,
            FarMargin = place.IsLast ? Margin : 0,
            Seed = Seed,
            Begins = place.Begins,
            Grass = bed.Look.Grass,
            Tuft = Plants.Tuft,
        }));
    }

    private static GroundKind KindOf(CellKind cell) => cell switch
    {
        CellKind.Path => GroundKind.Path,
        CellKind.Planks => GroundKind.Paving,
        CellKind.Water or CellKind.Edge => GroundKind.Water,
        _ => GroundKind.Grass,
    };
}
