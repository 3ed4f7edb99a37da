using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A large thing to look at, on two by two cells beside the way. It faces the camera.</summary>
internal sealed record Landmark(Model Model)
{
    /// <summary>It stands in water or hangs in the sky; every other landmark gets an islet where there is no land.</summary>
    public bool Floats { get; init; }

    /// <summary>A bridge: it is staged on the way itself and takes no cells.</summary>
    public bool SpansTheWay { get; init; }

    /// <summary>Adds what moves or glows, below an object at the landmark's place.</summary>
    public Action<SceneObject>? Life { get; init; }

    public void Stand(ModuleBed bed, Vector3 spot)
    {
        bed.Stand(Model, spot, 0);
        Enliven(bed, spot);
    }

    public void Enliven(ModuleBed bed, Vector3 spot)
    {
        if (Life is { } life)
            bed.LiveParts.Add(scenery => life(new SceneObject(Model.Name, scenery) { LocalPosition = spot }));
    }
}

/// <summary>Places a module's landmarks where the camera passes them: beside both doorways first, then along the sides.</summary>
internal static class ModuleLandmarks
{
    /// <summary>The least distance between two of a kind, in units; half as much for those that float.</summary>
    private const float Apart = 27;

    private static readonly (int Right, int Far)[] Footprint = [(-1, -1), (0, -1), (-1, 0), (0, 0)];

    public static void Place(ModuleBed bed)
    {
        // The landmark that has waited longest is tried first; each variant begins with another.
        var begin = bed.Dress.Variant % bed.Look.Landmarks.Length;
        List<Landmark> waiting = [.. bed.Look.Landmarks[begin..], .. bed.Look.Landmarks[..begin]];
        var taken = new List<(Landmark Landmark, Vector3 Spot)>();
        foreach (var (landmark, x, z) in bed.Look.Staged)
        {
            if (landmark.SpansTheWay)
                landmark.Stand(bed, new Vector3(x, 0, z));
            else if (!TryPlace(bed, landmark, new Vector3(x, 0, z)))
                throw new InvalidOperationException($"{bed.Plan.Name} has no room for {landmark.Model.Name} at {x}, {z}.");
            taken.Add((landmark, new Vector3(x, 0, z)));
        }
        foreach (var spot in Spots(bed))
        {
            var near = taken.Where(other => Vector3.Distance(other.Spot, spot) < (other.Landmark.Floats ? Apart / 2 : Apart))
                .Select(other => other.Landmark).ToList();
            if (waiting.Find(landmark => !near.Contains(landmark) && TryPlace(bed, landmark, spot)) is not { } placed)
                continue;
            taken.Add((placed, spot));
            waiting.Remove(placed);
            waiting.Add(placed);
        }
    }

    /// <summary>The places to try, in this order: corners between four cells.</summary>
    private static IEnumerable<Vector3> Spots(ModuleBed bed)
    {
        var (entrance, exit, side) = (bed.Plan.Entrance.X, bed.Plan.Exit.X, bed.Plan.Columns);
        if (bed.Plan.Type != ModuleTypeEnum.Rune)
        {
            yield return new Vector3(exit - 8, 0, bed.Length - 4);
            yield return new Vector3(entrance + 8, 0, 4);
            yield return new Vector3(exit + 10, 0, bed.Length - 4);
            yield return new Vector3(entrance - 10, 0, 4);
        }
        foreach (var room in bed.Plan.Rooms.Where(room => room.EntranceRow > 6))
        {
            yield return new Vector3(-side + 4, 0, room.EntranceRow * ModuleBed.Cell);
            yield return new Vector3(side - 4, 0, (room.EntranceRow + 1) * ModuleBed.Cell);
        }
        var inset = bed.Plan.Type == ModuleTypeEnum.Rune ? 2 : 0;
        for (var row = 3; row < bed.Plan.Rows - 2; row += 3)
            yield return new Vector3(row % 2 == 0 ? inset - side : side - inset, 0, row * ModuleBed.Cell);
    }

    private static bool TryPlace(ModuleBed bed, Landmark landmark, Vector3 spot)
    {
        var (column, row) = bed.CellAt(spot.X, spot.Z);
        var isFree = Footprint.All(cell => !bed.Land.IsTaken(column + cell.Right, row + cell.Far)
            && bed[column + cell.Right, row + cell.Far] is var kind
            && (kind == CellKind.Water || (kind == CellKind.Cliff && !landmark.Floats)));
        if (!isFree || !bed.TryStand(landmark.Model, spot, 0))
            return false;
        foreach (var (right, far) in Footprint)
            bed.Land.Take(column + right, row + far, landmark.Floats);
        landmark.Enliven(bed, spot);
        return true;
    }
}
