using System.Numerics;

namespace Cairnfall.App.Presentation;

/// Builds the start's landing: the heroes' boat at a jetty, closed off by a low fence.
internal static class ModuleLanding
{
    private const int Boards = 5;

    public static bool IsWayToBoat(ModuleBed bed, int column, int row)
        => bed.IsLanding && row == 0 && Math.Abs(bed.MiddleOf(column, row).X) < ModuleBed.Cell;

    public static void Build(ModuleBed bed)
    {
        if (!bed.IsLanding)
            return;
        foreach (var side in new[] { -1, 1 })
            bed.Stand(Fence.Model, new Vector3(side, 0, 1.75f), 0);
        for (var i = 0; i < Boards; i++)
            bed.Stand(Shore.Jetty, new Vector3(0, 0, -i * ModuleBed.Cell), 0);
        bed.Stand(Shore.Boat, new Vector3(2.7f, -0.15f, -3.4f), 8);
        for (var i = 0; i < 26; i++)
        {
            var place = new Vector3(bed.Between(-18, 18), 0, bed.Between(-9, -0.6f));
            if (MathF.Abs(place.X - 1.5f) > 3.4f)
                bed.Sow(i % 3 == 0 ? Shore.Lily : Shore.Reeds, i % 3 == 0 ? place : place with { Z = bed.Between(-1.1f, -0.5f) });
        }
    }
}
