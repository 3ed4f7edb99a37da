using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Puts the match's joke where the heroes pass it: on a lawn, or beside the way in place of a piece of wall.</summary>
internal static class ModuleJoke
{
    /// <summary>The radius of a flat joke, and how far from the module's middle the camera shows a place for long. In units.</summary>
    private const float Reach = 1.4f, Aside = 9;

    /// <summary>Tries the chosen joke first, then all others: one that lies on a lawn finds no place in a hall without grass.</summary>
    public static void Tell(ModuleBed bed)
    {
        if (bed.Dress.Joke is { } chosen)
            _ = Jokes.All.Prepend(chosen).Any(joke => TryTell(bed, joke));
    }

    private static bool TryTell(ModuleBed bed, Model joke)
    {
        var inSight = bed.Land.Cells.Where(cell => cell.Row > 3 && cell.Row < bed.Plan.Rows - 2
            && MathF.Abs(bed.MiddleOf(cell.Column, cell.Row).X) < Aside);
        foreach (var (column, row) in inSight.OrderBy(_ => bed.Luck.Next()))
        {
            if (joke.IsInlay ? TryLay(bed, joke, column, row) : TryStand(bed, joke, column, row))
                return true;
        }
        return false;
    }

    private static bool TryLay(ModuleBed bed, Model joke, int column, int row)
    {
        var place = bed.MiddleOf(column, row);
        if (!ModuleFloor.IsLawn(bed, place, Reach)
            || bed.Look.Plaza is { } plaza && MathF.Abs(plaza.Z - place.Z) < plaza.Radius + Reach)
            return false;
        bed.Stand(joke, place, bed.Between(-35, 35));
        bed.Clearings.Add((place, Reach));
        return true;
    }

    private static bool TryStand(ModuleBed bed, Model joke, int column, int row)
    {
        var place = bed.MiddleOf(column, row);
        if (bed[column, row] != CellKind.Cliff || bed.Land.IsTaken(column, row) || !ModuleBorder.IsBesideWay(bed, column, row)
            || bed.IsBesideGate(place) || !bed.TryStand(joke, place, bed.Between(-12, 12)))
            return false;
        bed.Land.Take(column, row, floats: false);
        return true;
    }
}
