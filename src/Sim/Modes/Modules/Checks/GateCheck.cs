namespace Cairnfall.Sim;

/// <summary>Checks that gates and altars fill their openings, and that every room lies between its two gates.</summary>
internal static class GateCheck
{
    public static void Run(ModuleSheet sheet)
    {
        foreach (var row in Enumerable.Range(0, sheet.Picture.Count))
        {
            CheckOpening(sheet, row, 'G');
            CheckOpening(sheet, row, 'A');
            var note = sheet.Notes.Find(note => note.Row == row && note.IsGate);
            var gate = sheet.Picture[row].Signs.IndexOf('G');
            if (gate >= 0 && note == null)
                sheet.Refuse(gate, row, "a gate needs a note that says what it is for");
            if (gate < 0 && note != null)
                note.At.Refuse("there is no gate in this row");
        }
        foreach (var room in sheet.Rooms.Where(room => !sheet.HasGates(room)))
            room.At.Refuse($"room {room.Id} needs a gate \"in {room.Id}\" and above it a gate \"out {room.Id}\"");
        foreach (var note in sheet.Notes)
        {
            if (note.Kind is NoteKind.In or NoteKind.Out && sheet.Rooms.TrueForAll(room => room.Id != note.Id))
                note.At.Refuse($"there is no room {note.Id}");
        }
    }

    private static void CheckOpening(ModuleSheet sheet, int row, char sign)
    {
        var signs = sheet.Picture[row].Signs;
        var left = signs.IndexOf(sign);
        if (left < 0)
            return;
        var open = Enumerable.Range(0, signs.Length).Where(column => !MapSigns.IsSolid(signs[column]));
        if (signs.Count(other => other == sign) != 2 || !open.SequenceEqual([left, left + 1]))
            sheet.Refuse(left, row, $"{sign}{sign} must fill the only opening of its row");
    }
}
