using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Flowers in small groups on the grass, never higher than a knee.
internal static class ModuleFlowers
{
    private const int MostInGroup = 6;

    public static void Sow(ModuleBed bed)
    {
        foreach (var flower in bed.Look.Flowers)
        {
            var places = new List<Matrix4x4>();
            var wanted = bed.Look.Blossom / 100 * bed.Plan.Columns * bed.Plan.Rows / bed.Look.Flowers.Length / MostInGroup;
            for (var i = 0; i < wanted; i++)
                SowGroup(bed, places);
            if (places.Count > 0)
                bed.Spot("Flowers", default).Add(new Scatter(flower, [.. places]));
        }
    }

    private static void SowGroup(ModuleBed bed, List<Matrix4x4> places)
    {
        var (column, row) = (bed.Luck.Next(bed.Plan.Columns), bed.Luck.Next(bed.Plan.Rows));
        if (bed[column, row] != CellKind.Grass)
            return;
        for (var left = bed.Luck.Next(1, MostInGroup + 1); left > 0; left--)
        {
            var place = bed.Near(bed.MiddleOf(column, row), ModuleBed.Cell / 2);
            places.Add(Matrix4x4.CreateScale(bed.Between(0.8f, 1.2f)) * Matrix4x4.CreateRotationY(bed.Between(0, MathF.Tau))
                * Matrix4x4.CreateTranslation(place));
        }
    }
}
