using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Places cover, fences, the rims of bridges, a lantern at each gate, and what drifts in the air.</summary>
internal static class ModuleProps
{
    /// <summary>Units between two swarms in the air.</summary>
    private const int AirStep = 18;

    public static void Place(ModuleBed bed)
    {
        foreach (var (column, row) in bed.Land.Cells)
            Place(bed, column, row);
        foreach (var gate in bed.Gates)
            Light(bed, gate);
        for (var z = AirStep / 2; z < bed.Length; z += AirStep)
        {
            var place = new Vector3(0, 1.5f, z);
            bed.LiveParts.Add(scenery => new SceneObject("Air", scenery) { LocalPosition = place }.AddSwarm(bed.Look.Air, plays: true));
        }
    }

    private static void Place(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        switch (bed[column, row])
        {
            case CellKind.Boulder:
                PlaceCover(bed, column, row);
                break;
            case CellKind.Fence:
                bed.Stand(bed.NextInRow(bed.Look.Fences, column, row), middle, RunsAcross(bed, column, row) ? 0 : 90);
                break;
            case CellKind.Planks:
                PlaceRims(bed, column, row);
                break;
        }
    }

    /// <summary>
    /// Cover beside a doorway is a post on one side and something else on the other. A square of four cells is one great pillar if the look
    /// has one.
    /// </summary>
    private static void PlaceCover(ModuleBed bed, int column, int row)
    {
        var middle = bed.MiddleOf(column, row);
        if (bed.Look.Pillar is { } pillar)
        {
            var (left, near) = (IsCover(bed, column - 1, row) ? column - 1 : column, IsCover(bed, column, row - 1) ? row - 1 : row);
            if (IsCover(bed, left + 1, near) && IsCover(bed, left, near + 1) && IsCover(bed, left + 1, near + 1))
            {
                if (column == left && row == near)
                    pillar.Stand(bed, middle + new Vector3(1, 0, 1));
                return;
            }
        }
        if (row < 3 || row >= bed.Plan.Rows - 3)
            PlacePost(bed, column, row);
        else
            bed.Stand(bed.NextAround(bed.Look.Cover, column, row), middle, bed.Between(-25, 25), bed.Between(0.85f, 1.1f));
    }

    /// <summary>In a gate's own row the model is smaller and stands farther out, clear of the gate's post.</summary>
    private static void PlacePost(ModuleBed bed, int column, int row)
    {
        var (middle, post) = (bed.MiddleOf(column, row), bed.IsNewInMirror(bed.Look.Post, column, row)
            ? bed.NextInRow([bed.Look.Post], column, row) : bed.NextAround(bed.Look.Cover, column, row));
        var gate = Array.FindIndex(bed.Gates, gate => MathF.Abs(gate.Z - middle.Z) < 1);
        if (gate < 0)
            bed.Stand(post, middle, 0);
        else
            bed.Stand(post, middle + new Vector3(MathF.Sign(middle.X - bed.Gates[gate].X) * 0.42f, 0, 0), 0, 0.75f);
    }

    private static void PlaceRims(ModuleBed bed, int column, int row)
    {
        for (var side = 0; side < 4; side++)
        {
            var (right, far) = (side % 2 * (2 - side), (1 - side % 2) * (1 - side));
            if (bed.Land.IsWater(column + right, row + far))
                bed.Stand(bed.Look.Kerb, bed.MiddleOf(column, row) + new Vector3(right, 0, far) * 1.05f, side * 90);
        }
    }

    /// <summary>Hangs a lantern beside the gate, where it reaches over a wall.</summary>
    private static void Light(ModuleBed bed, Vector3 gate)
    {
        var isRight = bed.Happens(50);
        var (column, row) = bed.CellAt(gate.X + (isRight ? 3 : -3), gate.Z);
        if (bed[column, row] == CellKind.Cliff)
            bed.LiveParts.Add(scenery => Lantern.Hang(new SceneObject("Gate", scenery) { LocalPosition = gate }, isRight));
    }

    private static bool RunsAcross(ModuleBed bed, int column, int row)
        => IsFence(bed, column - 1, row) || IsFence(bed, column + 1, row)
            || !(IsFence(bed, column, row - 1) || IsFence(bed, column, row + 1));

    private static bool IsFence(ModuleBed bed, int column, int row) => bed[column, row] == CellKind.Fence;

    private static bool IsCover(ModuleBed bed, int column, int row) => bed[column, row] == CellKind.Boulder;
}
