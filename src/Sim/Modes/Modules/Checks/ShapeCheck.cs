namespace Cairnfall.Sim;

/// <summary>Checks the size of the picture, its edge, and that its doorways fit those of the modules before and after it.</summary>
internal static class ShapeCheck
{
    /// <summary>In cells.</summary>
    private const int Narrowest = 12, Widest = 20, Longest = 30, LongestMatch = 60, DoorwayLength = 2, LargestStep = 4;

    public static void Run(ModuleSheet sheet)
    {
        var top = sheet.Picture.Count - 1;
        if (sheet.Columns is < Narrowest or > Widest || sheet.Columns % 2 != 0)
            sheet.Refuse(0, top, $"a module is {Narrowest} to {Widest} cells wide, and evenly so; this one has {sheet.Columns}");
        var longest = sheet.IsWholeMatch ? LongestMatch : Longest;
        if (sheet.Picture.Count > longest)
            sheet.Refuse(0, top, $"a module has at most {longest} rows; this one has {sheet.Picture.Count}");

        foreach (var cell in sheet.Cells.Where(
            cell => cell.Row == 0 || cell.Row == top || cell.Column == 0 || cell.Column == sheet.Columns - 1))
        {
            var isInDoorway = !cell.IsSolid && (cell.Row == 0 || cell.Row == top);
            if (!isInDoorway && cell.Sign is not ('#' or '%'))
                sheet.Refuse(cell, $"\"{cell.Sign}\" on the edge: shots fly on for ever; only # and % stop them there");
        }

        CheckDoorway(sheet, top, -1);
        if (sheet.HasEntrance)
            CheckDoorway(sheet, 0, 1);
        else if (sheet.DoorwayIn(0) is { } open)
            sheet.Refuse(open, 0, "where heroes begin, there is no entrance");
        if (sheet.DoorwayIn(0) is { } entrance && sheet.DoorwayIn(top) is { } exit && int.Abs(exit - entrance) > LargestStep)
            sheet.Refuse(exit, top, $"the exit lies more than {LargestStep} cells to the side of the entrance");
    }

    /// <summary>Checks the rows of a doorway, from the edge inwards.</summary>
    private static void CheckDoorway(ModuleSheet sheet, int edge, int inwards)
    {
        var left = sheet.DoorwayIn(edge);
        if (left == null)
            sheet.Refuse(0, edge, "this edge needs a doorway");
        for (var step = 0; left != null && step < DoorwayLength; step++)
        {
            var row = edge + step * inwards;
            var open = sheet.Cells.Where(cell => cell.Row == row && !cell.IsSolid).Select(cell => cell.Column);
            if (open.SequenceEqual([left.Value, left.Value + 1]))
                continue;
            sheet.Refuse(left.Value, row, $"a doorway is 2 cells wide and straight for {DoorwayLength} rows");
            return;
        }
    }
}
