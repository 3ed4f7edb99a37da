using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Builds a module's ground: grass, paths, planks and water.
internal static class ModuleGround
{
    /// All modules share the seed, so that their patterns join.
    private const int Seed = 11;

    /// Units of ground that can be seen beside the cells.
    private const float Margin = 16;

    private static readonly Tones Boards = new(0xD3A066, 0xC08A50, 0x7F5232), Flagstones = new(0xC3C6D2, 0xA4A5B1, 0x74768A);

    public static void Lay(ModuleBed bed)
    {
        var (plan, place) = (bed.Plan, bed.Chain);
        var cells = new GroundKind[plan.Columns * plan.Rows];
        for (var i = 0; i < cells.Length; i++)
        {
            var (column, row) = (i % plan.Columns, i / plan.Columns);
            cells[i] = ModuleLanding.IsWayToBoat(bed, column, row) ? GroundKind.Path : KindOf(plan[column, row]);
        }
        var isBridge = cells.Contains(GroundKind.Water);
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
            Before = bed.IsLanding ? GroundKind.Water : null,
            Paving = isBridge ? Boards : Flagstones,
            Slab = isBridge ? (4, 0.5f) : (1.25f, 0.85f),
            Grass = bed.Look.Grass,
            Tuft = Plants.Tuft,
        }));
    }

    private static GroundKind KindOf(CellKind cell) => cell switch
    {
        CellKind.Path => GroundKind.Path,
        CellKind.Planks => GroundKind.Paving,
        CellKind.Water or CellKind.Edge => GroundKind.Water,
        CellKind.Cliff => GroundKind.Thicket,
        _ => GroundKind.Grass,
    };
}
