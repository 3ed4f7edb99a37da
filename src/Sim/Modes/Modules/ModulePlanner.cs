namespace Cairnfall.Sim;

/// <summary>Turns a ModuleSheet into a ModulePlan: gives every spawner and object its position, its room and its trigger.</summary>
internal sealed class ModulePlanner
{
    /// <summary>The trigger id of a room's sleeping enemies. No trigger has this id: the gate wakes them.</summary>
    public const int SleepersOfRooms = 9;

    private readonly ModuleSheet sheet;
    private readonly List<MapSpawner> spawners;

    private ModulePlanner(ModuleSheet sheet)
    {
        this.sheet = sheet;
        spawners = [.. sheet.Cells.Where(cell => sheet.WhoIs(cell.Sign) != null).Select(Spawner)];
    }

    public static ModulePlan Plan(ModuleSheet sheet) => new ModulePlanner(sheet).Plan();

    private ModulePlan Plan() => new(Path.GetFileName(sheet.File.Path), sheet.Columns, [.. sheet.Cells.Select(GroundOf)])
    {
        Type = sheet.Type,
        Look = sheet.Look,
        Entrance = sheet.DoorwayIn(0) is { } entrance ? new IntVector3(sheet.MiddleOf(entrance), 0, 0) : default,
        Exit = new IntVector3(sheet.MiddleOf(sheet.DoorwayIn(sheet.Picture.Count - 1) ?? 0), 0, 2 * sheet.Picture.Count),
        Things = new ModuleThings(sheet, spawners).All(),
        Spawners = spawners,
        Rooms = [.. sheet.Rooms.Select(room => new MapRoom(room.Rules, sheet.RowOf(NoteKind.In, room.Id)))],
        HeroPlaces = [.. sheet.Cells.Where(cell => cell.Sign == 'P').Select(sheet.PlaceOf)],
    };

    /// <summary>
    /// The ground under a spawner or object continues the cells before and behind it, or those on both sides. Where one of the two is
    /// solid, the other decides.
    /// </summary>
    private CellKind GroundOf(Cell cell) =>
        MapSigns.GroundOf(cell.Sign) ?? GroundAlong(cell, 0, 1) ?? GroundAlong(cell, 1, 0) ?? CellKind.Grass;

    private CellKind? GroundAlong(Cell cell, int right, int up)
    {
        var (one, other) = (GroundFrom(cell, right, up), GroundFrom(cell, -right, -up));
        return one == other || other == null ? one : one == null ? other : null;
    }

    /// <summary>Null where the next ground is solid.</summary>
    private CellKind? GroundFrom(Cell cell, int right, int up)
    {
        var (column, row) = (cell.Column, cell.Row);
        while (MapSigns.GroundOf(sheet[column, row]) == null)
            (column, row) = (column + right, row + up);
        return MapSigns.GroundOf(sheet[column, row]) is { } ground and < CellKind.Water ? ground : null;
    }

    private MapSpawner Spawner(Cell cell)
    {
        var who = sheet.WhoIs(cell.Sign)!.Line;
        var room = sheet.RoomAt(cell.Row)?.Id ?? -1;
        var trigger = who.Role != CastRole.Present ? -1 : room >= 0 ? SleepersOfRooms : TriggerBelow(cell.Row);
        return new MapSpawner(who, sheet.PlaceOf(cell)) { Room = room, Trigger = trigger };
    }

    /// <summary>The id of the last trigger or gate that heroes cross on their way to this row.</summary>
    private int TriggerBelow(int row)
    {
        var last = sheet.Notes.Where(note => note.Row < row && (note.Kind == NoteKind.Wake || note.IsGate)).MaxBy(note => note.Row);
        return last?.Kind == NoteKind.Wake ? last.Id : -1;
    }
}
