namespace Cairnfall.Sim;

/// <summary>Checks that every trap can be walked around and that the paths of saws are free.</summary>
internal static class TrapCheck
{
    private const int Neck = 2;

    public static void Run(ModuleSheet sheet)
    {
        foreach (var cell in sheet.Cells.Where(cell => MapSigns.IsTrap(cell.Sign)))
        {
            if (sheet.WidthAt(cell) <= Neck)
                sheet.Refuse(cell, "there is no way round this trap");
            else if (sheet[cell.Column, cell.Row + 1] == 'G' || sheet[cell.Column, cell.Row - 1] == 'G')
                sheet.Refuse(cell, "no trap lies at a gate");
            if (MapSigns.IsStop(cell.Sign) && !sheet.Saws.Exists(saw => saw.Stops.Contains(cell.Sign)))
                sheet.Refuse(cell, $"no saw stops at {cell.Sign}");
        }
        foreach (var saw in sheet.Saws)
            CheckSaw(sheet, saw);
    }

    private static void CheckSaw(ModuleSheet sheet, SawLine saw)
    {
        var stops = saw.Stops.Select(stop => sheet.Cells.Where(cell => cell.Sign == stop).ToList()).ToList();
        var once = saw.Stops is [var first, .. var between, var last] && first == last ? [first, .. between] : saw.Stops;
        if (once.Distinct().Count() < 2 || stops.Exists(places => places.Count != 1))
            saw.At.Refuse("a saw runs between at least 2 stops, each of which stands once in the picture");
        else if (once.Distinct().Count() < once.Length)
            saw.At.Refuse("a saw comes to each stop once; only the last may be the first again");
        else if (stops.Zip(stops.Skip(1)).Any(way => IsBlocked(sheet, way.First[0], way.Second[0])))
            saw.At.Refuse("something solid stands in the way of this saw");
    }

    /// <summary>Samples the line twice per cell.</summary>
    private static bool IsBlocked(ModuleSheet sheet, Cell from, Cell to)
    {
        var (right, up) = (to.Column - from.Column, to.Row - from.Row);
        var steps = 2 * int.Max(int.Abs(right), int.Abs(up));
        return Enumerable.Range(0, steps).Any(step => MapSigns.IsSolid(sheet[
            from.Column + (int)Fixed.Round(Fixed.Ratio(right * step, steps)), from.Row + (int)Fixed.Round(Fixed.Ratio(up * step, steps))]));
    }
}
