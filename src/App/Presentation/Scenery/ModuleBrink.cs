using System.Numerics;

namespace Cairnfall.App.Presentation;

/// <summary>
/// Builds the ends of a module above the clouds. Where it meets water, rivers fall over a rocky edge, and clouds drift below. Where
/// it meets a sky of another colour, clouds gather.
/// </summary>
internal static class ModuleBrink
{
    /// <summary>From the middle of a doorway to the first stone beside it, and from one to the next, in units.</summary>
    private const float Doorway = 3, Step = 2;

    /// <summary>The chance in percent that a river follows a stone.</summary>
    private const int Rivers = 45;

    public static void Build(ModuleBed bed)
    {
        if (bed.Dress.Near is { IsAloft: false })
            Edge(bed, bed.Plan.Entrance.X, 0, falls: false);
        if (bed.Dress.Far is { IsAloft: false })
            Edge(bed, bed.Plan.Exit.X, bed.Length, falls: true);
        else if (bed.Dress.Far is { } far && far.Water != bed.Look.Water)
            Gather(bed);
    }

    /// <summary>Water that falls towards the camera shows its whole height, and water that falls away only its crest.</summary>
    private static void Edge(ModuleBed bed, float doorway, float z, bool falls)
    {
        foreach (var side in (int[])[-1, 1])
        {
            var isRiver = bed.Happens(50);
            for (var away = Doorway; away < bed.Plan.Columns + 2 * Landscape.Beyond; away += Step)
            {
                var place = new Vector3(doorway + side * away, 0, z);
                isRiver = bed.Happens(isRiver ? 60 : Rivers);
                if (falls)
                    bed.Stand(bed.OneOf(BrinkModels.Ledges), place, 0);
                if (isRiver)
                    bed.Stand(falls ? bed.OneOf(BrinkModels.Falls) : BrinkModels.Weir, place, 0);
                else
                    bed.Stand(bed.OneOf(BrinkModels.Stones), place, bed.Between(-12, 12) + 180 * bed.Luck.Next(2),
                        bed.Between(0.85f, 1.3f));
                if (away > Doorway && bed.Happens(falls ? 34 : 60))
                    Drift(bed, place, falls);
            }
        }
    }

    /// <summary>Dark clouds hide the line where the two skies meet, and some light clouds lie before them.</summary>
    private static void Gather(ModuleBed bed)
    {
        foreach (var side in (int[])[-1, 1])
        {
            for (var away = Doorway + 0.5f; away < bed.Plan.Columns + 2 * Landscape.Beyond; away += Step)
            {
                var (place, isFirst) = (new Vector3(bed.Plan.Exit.X + side * away, -0.6f, bed.Length), away < Doorway + 1);
                bed.Stand(bed.OneOf(BrinkModels.DuskClouds), place + new Vector3(0, 0, isFirst ? 0.2f : bed.Between(0, 0.9f)), 0,
                    isFirst ? 0.72f : bed.Between(0.9f, 1.5f));
                if (bed.Happens(45))
                    bed.Stand(bed.OneOf(BrinkModels.Clouds), place + new Vector3(side, -1, bed.Between(-1.6f, -0.2f)), 0,
                        bed.Between(0.5f, 1.2f));
            }
        }
    }

    private static void Drift(ModuleBed bed, Vector3 edge, bool falls)
    {
        var place = edge + new Vector3(bed.Between(-1, 1), falls ? bed.Between(-5, -3) : bed.Between(-1.6f, -0.7f), falls
            ? bed.Between(-2, -0.8f) : bed.Between(1.4f, 2.8f));
        bed.Stand(bed.OneOf(BrinkModels.Clouds), place, 0, bed.Between(0.7f, 1.25f));
    }
}
