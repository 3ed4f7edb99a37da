namespace Cairnfall.Sim;

/// <summary>Checks the numbers of rooms, triggers, spawners and waves, and where enemies may stand.</summary>
internal static class SpawnerCheck
{
    private const int MostSpawners = 100, HighestId = 9, RowsBehindEntrance = 2, RowsBeforeExit = 3;

    public static void Run(ModuleSheet sheet)
    {
        CheckIds(sheet);
        CheckCast(sheet);
        foreach (var room in sheet.Rooms)
            CheckRoom(sheet, room);
        var spawners = sheet.Spawners.ToList();
        if (spawners.Count > MostSpawners)
            sheet.Refuse(spawners[MostSpawners].Cell, $"there is room for {MostSpawners} spawners");
        foreach (var (cell, who) in spawners)
            CheckPlace(sheet, cell, who);
    }

    private static void CheckIds(ModuleSheet sheet)
    {
        CheckNumbers(sheet.Rooms.Select(room => (room.Id, room.At)));
        foreach (var kind in sheet.Notes.GroupBy(note => note.Kind).Where(kind => kind.Key is not (NoteKind.Torches or NoteKind.Lesson)))
            CheckNumbers(kind.Select(note => (note.Id, note.At)));
        foreach (var wake in sheet.Notes.Where(note => note is { Kind: NoteKind.Wake, Id: ModulePlanner.SleepersOfRooms }))
            wake.At.Refuse($"{wake.Id} belongs to the sleepers of rooms");
    }

    private static void CheckNumbers(IEnumerable<(int Id, ContentValue At)> things)
    {
        foreach (var same in things.GroupBy(thing => thing.Id))
        {
            if (same.Key is < 0 or > HighestId)
                same.First().At.Refuse($"numbers go from 0 to {HighestId}");
            foreach (var second in same.Skip(1))
                second.At.Refuse("this one is there already");
        }
    }

    private static void CheckCast(ModuleSheet sheet)
    {
        foreach (var cell in sheet.Cells.Where(cell => MapSigns.IsCast(cell.Sign) && sheet.WhoIs(cell.Sign) == null))
            sheet.Refuse(cell, $"the cast has no line for {cell.Sign}");
        foreach (var (line, at) in sheet.Cast)
        {
            if (sheet.Cast.Find(other => other.Line.Letter == line.Letter)!.At != at)
                at.Refuse($"{line.Letter} is somebody else already");
            if (line.Kinds.Any(kind => kind.id == NpcId.KurhanSpawnerNpc && kind.isChampion))
                at.Refuse("a barrow is no champion: all that climb out would be champions too");
        }
    }

    private static void CheckRoom(ModuleSheet sheet, RoomLine room)
    {
        var inside = sheet.Spawners.Where(spawner => sheet.RoomAt(spawner.Cell.Row) == room).ToList();
        var waves = room.Rules.spawnWaves;
        if (inside.Count(spawner => spawner.Who.Role == CastRole.Present) > GateActions.Length)
            room.At.Refuse($"a gate wakes at most {GateActions.Length} sleepers");

        var ofWaves = inside.Where(spawner => spawner.Who.Role == CastRole.Waves).ToList();
        foreach (var (cell, who) in ofWaves.Where(spawner => spawner.Who.Entries.Count != waves.Count))
            sheet.Refuse(cell, $"{who.Letter} needs one entry for each of the {waves.Count} waves of its room");
        foreach (var (wave, size) in waves.Index())
        {
            if (size.spawnCountMin < 1 || size.spawnCountMin > size.spawnCountMax || size.spawnCountMax > ofWaves.Count)
                room.At.Refuse($"wave {wave + 1} needs 1 to {ofWaves.Count} spawners, as many as there are");
        }
    }

    private static void CheckPlace(ModuleSheet sheet, Cell cell, CastLine who)
    {
        if (who.Role != CastRole.Present && sheet.RoomAt(cell.Row) == null)
            sheet.Refuse(cell, $"{who.Letter} comes with a room and stands in none");

        // The guards of a bridge may stand in its doorways: shut gates keep the heroes away from them at first.
        if (sheet.Type == ModuleTypeEnum.Rune)
            return;

        // Doorways stay free, since a fight begins when heroes come out of them.
        if (sheet.DoorwayIn(0) != null && cell.Row < RowsBehindEntrance)
            sheet.Refuse(cell, $"enemies keep {RowsBehindEntrance} rows away from the edge row of the entrance");
        else if (sheet.Picture.Count - 1 - cell.Row < RowsBeforeExit)
            sheet.Refuse(cell, $"enemies keep {RowsBeforeExit} rows away from the edge row of the exit");
    }
}
