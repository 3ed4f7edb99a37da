namespace Cairnfall.Sim;

/// <summary>Checks that every part of a module is reachable on foot. Gates and crates count as passable.</summary>
internal static class WayCheck
{
    public static void Run(ModuleSheet sheet)
    {
        var start = sheet.Cells.FirstOrDefault(cell => sheet.HasEntrance ? !cell.IsSolid : cell.Sign == 'P');
        if (start == default)
            return;
        var reached = new HashSet<Cell>();
        Walk(sheet, start, reached);
        foreach (var cell in sheet.Cells)
        {
            if (cell.IsSolid || reached.Contains(cell))
                continue;
            sheet.Refuse(cell, cell.Row == sheet.Picture.Count - 1 ? "no way leads to the exit" : "no way leads here");
            Walk(sheet, cell, reached);
        }
    }

    private static void Walk(ModuleSheet sheet, Cell start, HashSet<Cell> reached)
    {
        var next = new Queue<Cell>([start]);
        while (next.TryDequeue(out var cell))
        {
            if (cell.IsSolid || !reached.Add(cell))
                continue;
            foreach (var (right, up) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)])
                next.Enqueue(sheet.At(cell.Column + right, cell.Row + up));
        }
    }
}
