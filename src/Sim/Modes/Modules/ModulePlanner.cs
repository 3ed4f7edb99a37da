namespace Cairnfall.Sim;

/// Turns a ModuleSheet into a ModulePlan: gives every spawner and object its position, its room and its trigger.
internal sealed class ModulePlanner
{
    /// The trigger id of a room's sleeping enemies. No trigger has this id: the gate wakes them.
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
        Entrance = sheet.DoorwayIn(0) is { } entrance ? new IntVector3(MiddleOf(entrance), 0, 0) : default,
        Exit = new IntVector3(MiddleOf(sheet.DoorwayIn(sheet.Picture.Count - 1) ?? 0), 0, 2 * sheet.Picture.Count),
        Things = Things(),
        Spawners = spawners,
        Rooms = [.. sheet.Rooms.Select(room => new MapRoom(
            room.Rules, sheet.RowOf(NoteKind.In, room.Id), sheet.RowOf(NoteKind.Out, room.Id)))],
        HeroPlaces = [.. sheet.Cells.Where(cell => cell.Sign == 'P').Select(PlaceOf)],
    };

    /// The ground under a spawner or object continues the cells before and behind it, or those on both sides.
    private CellKind GroundOf(Cell cell)
    {
        if (MapSigns.GroundOf(cell.Sign) is { } drawn)
            return drawn;
        var across = GroundFrom(cell, 1, 0);
        var along = GroundFrom(cell, 0, 1);
        return along == GroundFrom(cell, 0, -1) ? along : across == GroundFrom(cell, -1, 0) ? across : CellKind.Grass;
    }

    private CellKind GroundFrom(Cell cell, int right, int up)
    {
        var (column, row) = (cell.Column, cell.Row);
        while (MapSigns.GroundOf(sheet[column, row]) == null)
            (column, row) = (column + right, row + up);
        return MapSigns.GroundOf(sheet[column, row]) is { } ground and < CellKind.Water ? ground : CellKind.Grass;
    }

    private List<MapThing> Things()
    {
        var things = new List<MapThing>();
        foreach (var cell in sheet.Cells)
        {
            if (cell.Sign == 'G')
            {
                if (sheet[cell.Column - 1, cell.Row] != 'G')
                    things.Add(Gate(cell));
            }
            else if (MapSigns.TemplateOf(cell.Sign) is { } template)
                things.Add(new MapThing(template, PlaceOf(cell)));
        }
        foreach (var note in sheet.Notes)
        {
            if (MapSigns.TemplateOf(note.Kind) is { } template)
                things.Add(new MapThing(template, new FixedVec3(0, 0, 2 * note.Row + 1)) { Components = Across(note) });
        }
        return things;
    }

    /// The components of a trigger that spans a row, with its id.
    private static ComponentTemplate[] Across(RowNote note) =>
        note.Kind == NoteKind.Wake ? [new NpcAggroTrigger_Prototype { _triggerId = note.Id }] : [];

    /// A gate stands in the middle of its two cells.
    private MapThing Gate(Cell cell)
    {
        var note = sheet.Notes.Find(note => note.Row == cell.Row && note.IsGate);
        var gate = new Gate_Prototype
        {
            gateType = note?.Kind switch
            {
                NoteKind.Start => SimGateType.StartRoom,
                NoteKind.PerksIn or NoteKind.PerksOut => SimGateType.PerksRoom,
                _ => SimGateType.LockedArea,
            },
            gateFunction = note?.Kind is NoteKind.In or NoteKind.PerksIn ? SimGateFunction.Entrance : SimGateFunction.Exit,
            _lockedAreaId = note?.Kind is NoteKind.In or NoteKind.Out ? note.Id : -1,
            locked = note?.Kind is not (NoteKind.In or NoteKind.PerksIn),
        };
        if (note?.Kind == NoteKind.In)
            WakeSleepers(gate, note.Id);
        return new MapThing(MapSigns.TemplateOf('G')!, new FixedVec3(MiddleOf(cell.Column), 0, 2 * cell.Row + 1)) { Components = [gate] };
    }

    /// Spawn points are numbered without those that wait for a wave or the clock.
    private void WakeSleepers(Gate_Prototype gate, int room)
    {
        var present = spawners.Where(spawner => spawner.Who.Role == CastRole.Present).ToList();
        var sleepers = Enumerable.Range(0, present.Count).Where(index => present[index].Room == room);
        foreach (var (place, index) in sleepers.Take(GateActions.Length).Index())
        {
            gate.gateActions[place] = new GateAction_Prototype
            {
                trigger = SimGateEventType.OnClose,
                action = SimGateActionType.BecameAggressive,
                index = index,
            };
        }
    }

    private MapSpawner Spawner(Cell cell)
    {
        var who = sheet.WhoIs(cell.Sign)!.Line;
        var room = sheet.RoomAt(cell.Row)?.Id ?? -1;
        var trigger = who.Role != CastRole.Present ? -1 : room >= 0 ? SleepersOfRooms : TriggerBelow(cell.Row);
        return new MapSpawner(who, PlaceOf(cell)) { Room = room, Trigger = trigger };
    }

    /// The id of the last trigger or gate that heroes cross on their way to this row.
    private int TriggerBelow(int row)
    {
        var last = sheet.Notes.Where(note => note.Row < row && (note.Kind == NoteKind.Wake || note.IsGate)).MaxBy(note => note.Row);
        return last?.Kind == NoteKind.Wake ? last.Id : -1;
    }

    /// The x of the border between this column and the next.
    private int MiddleOf(int column) => 2 * (column + 1) - sheet.Columns;

    private FixedVec3 PlaceOf(Cell cell) => new(2 * cell.Column + 1 - sheet.Columns, 0, 2 * cell.Row + 1);
}
