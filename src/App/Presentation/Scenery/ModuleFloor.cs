using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A round floor at a place in module space.</summary>
internal sealed record Plaza(Model Mosaic, float Radius, float X, float Z)
{
    /// <summary>Grass is paved up to this distance from the middle.</summary>
    public float Paved { get; init; }

    /// <summary>Rings of loose flagstones thin out up to this distance.</summary>
    public float Scattered { get; init; }

    public Vector3 Middle => new(X, 0, Z);
}

/// <summary>Lays what is flat on a module's open ground: its plaza, and patches of leaves, flowers and stone.</summary>
internal static class ModuleFloor
{
    /// <summary>In units.</summary>
    private const float FlagWidth = 1.32f, FlagDepth = 1, PatchRadius = 1, PatchesApart = 3.9f, StoryRadius = 1.35f, StoriesApart = 13;

    /// <summary>The outermost leaves of a patch, or the last molehill, may lie on a path, but not in water. In units.</summary>
    private const float OuterReach = 1.8f;

    public static void Lay(ModuleBed bed)
    {
        if (bed.Look.Plaza is { } plaza)
        {
            bed.Stand(plaza.Mosaic, plaza.Middle, 0);
            bed.Clearings.Add((plaza.Middle, plaza.Radius + 0.1f));
            for (var radius = plaza.Radius + 0.6f * FlagDepth; radius < plaza.Scattered; radius += FlagDepth)
                LayRing(bed, plaza, radius);
        }
        LayStories(bed);
        LayPatches(bed);
        // No grass grows through the grate of a trap, up to its corners.
        bed.Clearings.AddRange(bed.Occupied.Select(cell => (bed.MiddleOf(cell.Column, cell.Row), 0.7f * ModuleBed.Cell)));
    }

    private static void LayRing(ModuleBed bed, Plaza plaza, float radius)
    {
        var left = (plaza.Scattered - radius) / (plaza.Scattered - plaza.Radius);
        foreach (var at in Strew.Ring((int)(MathF.Tau * radius / FlagWidth), radius, bed.Between(0, 360)))
        {
            var place = plaza.Middle + new Vector3(at.X, 0, at.Z);
            if (!bed.Happens((int)(125 * left * left)) || !IsLawn(bed, place, 0.55f))
                continue;
            bed.Stand(bed.OneOf(Mosaics.Flags), place, at.Turn + bed.Between(-14, 14) * (1 - left), 0.72f + 0.3f * left);
            bed.Clearings.Add((place, 0.5f));
        }
    }

    private static void LayStories(ModuleBed bed)
    {
        var (told, next) = (new List<Vector3>(), bed.Luck.Next(bed.Look.Stories.Length));
        foreach (var (column, row) in bed.Land.Cells)
        {
            var place = bed.Near(bed.MiddleOf(column, row), 0.7f);
            if (!bed.Happens(40) || told.Exists(other => Vector3.Distance(other, place) < StoriesApart)
                || !bed.IsClear(place, StoryRadius) || !IsLawn(bed, place, StoryRadius) || IsNearWater(bed, place))
                continue;
            bed.Stand(bed.Look.Stories[next++ % bed.Look.Stories.Length], place, bed.Between(-35, 35), bed.Between(0.9f, 1.05f));
            bed.Clearings.Add((place, StoryRadius * 0.85f));
            told.Add(place);
        }
    }

    private static void LayPatches(ModuleBed bed)
    {
        var laid = new List<Vector3>();
        foreach (var (column, row) in bed.Land.Cells)
        {
            var place = bed.Near(bed.MiddleOf(column, row), 0.9f);
            if (!bed.Happens(85) || !IsLawn(bed, place, PatchRadius) || !bed.IsClear(place, PatchRadius)
                || IsNearWater(bed, place)
                || laid.Exists(other => Vector3.Distance(other, place) < PatchesApart))
                continue;
            bed.Stand(bed.Look.Patches[laid.Count % bed.Look.Patches.Length], place, bed.Between(0, 360), bed.Between(1, 1.25f));
            laid.Add(place);
        }
    }

    private static bool IsNearWater(ModuleBed bed, Vector3 place)
        => CellsAround(bed, place, OuterReach).Any(cell => bed.Land.IsWater(cell.Column, cell.Row));

    internal static bool IsLawn(ModuleBed bed, Vector3 place, float reach)
        => CellsAround(bed, place, reach).All(cell => bed[cell.Column, cell.Row] == CellKind.Grass && !bed.Occupied.Contains(cell));

    private static IEnumerable<(int Column, int Row)> CellsAround(ModuleBed bed, Vector3 place, float reach)
        => Strew.Ring(12, reach).Select(at => bed.CellAt(place.X + at.X, place.Z + at.Z));
}
