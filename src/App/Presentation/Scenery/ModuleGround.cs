using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Describes a module's ground: grass, paths, flagstones, boards, and water or sky.</summary>
internal static class ModuleGround
{
    /// <summary>All modules share the seed, so that their patterns join.</summary>
    private const int Seed = 11;

    /// <summary>Units of plain ground beside the landscape, for very wide windows.</summary>
    private const float Margin = 6;

    public static GroundPlan Plan(ModuleBed bed, ChainPlace place) => new()
    {
        Columns = bed.Plan.Columns + 2 * Landscape.Beyond,
        Rows = bed.Plan.Rows,
        Cells = [.. bed.Land.Cells.Select(cell => KindOf(bed, cell.Column, cell.Row))],
        Margin = Margin,
        NearMargin = 0,
        FarMargin = 0,
        Seed = Seed,
        Begins = place.Begins,
        Aside = place.Aside,
        IsAloft = bed.Look.IsAloft,
        Canopy = bed.Look.Canopy,
        Grass = bed.Look.Grass,
        Path = bed.Look.Path,
        Paving = bed.Look.Paving,
        Boards = bed.Look.Boards,
        Water = bed.Look.Water,
        Tuft = Plants.Tuft,
        Tufts = bed.Look.Tufts,
        Clearings = [.. bed.Clearings.Select(clearing =>
            (new Vector2(clearing.Middle.X + bed.Plan.Columns + Landscape.Beyond * ModuleBed.Cell, clearing.Middle.Z), clearing.Radius))],
    };

    /// <summary>Planks are boards where they cross water, and flagstones on land and above the clouds.</summary>
    private static GroundKind KindOf(ModuleBed bed, int column, int row) => bed[column, row] switch
    {
        CellKind.Path => GroundKind.Path,
        CellKind.Planks => !bed.Look.IsAloft && (bed.Land.IsWater(column - 1, row) || bed.Land.IsWater(column + 1, row))
            ? GroundKind.Boards
            : GroundKind.Paving,
        CellKind.Water => GroundKind.Water,
        CellKind.Cliff when !bed.Land.IsTaken(column, row) && bed.Look.HasDarkSoil => GroundKind.Thicket,
        CellKind.Boulder or CellKind.Fence when IsPavedAround(bed, column, row) => GroundKind.Paving,
        CellKind.Grass or CellKind.Boulder when bed.IsPaved(column, row) => GroundKind.Paving,
        CellKind.Boulder when IsWornAround(bed, column, row) => GroundKind.Path,
        CellKind.Cliff or CellKind.Boulder or CellKind.Fence => GroundKind.Shade,
        _ => GroundKind.Grass,
    };

    /// <summary>Above the clouds a post beside a causeway would else stand on a square of grass.</summary>
    private static bool IsPavedAround(ModuleBed bed, int column, int row) => bed.Look.IsAloft
        ? bed.IsBeside(CellKind.Planks, column, row)
        : bed[column, row - 1] == CellKind.Planks && bed[column, row + 1] == CellKind.Planks;

    /// <summary>A stone in the middle of a path has no grass at its foot.</summary>
    private static bool IsWornAround(ModuleBed bed, int column, int row)
        => IsWorn(bed[column - 1, row]) && IsWorn(bed[column + 1, row]) && IsWorn(bed[column, row - 1]) && IsWorn(bed[column, row + 1]);

    private static bool IsWorn(CellKind kind) => kind is CellKind.Path or CellKind.Planks;
}
