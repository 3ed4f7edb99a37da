namespace Cairnfall.Sim;

/// <summary>Lists a module's map entities: the signs from the near left corner on, then the saws, then the triggers across rows.</summary>
internal sealed class ModuleThings(ModuleSheet sheet, List<MapSpawner> spawners)
{
    public List<MapThing> All() => [.. sheet.Cells.Select(OfSign).OfType<MapThing>(), .. Saws(), .. Triggers()];

    /// <summary>Null when the cell places nothing. The left cell of a gate or altar places it for both.</summary>
    private MapThing? OfSign(Cell cell)
    {
        if (MapSigns.TemplateOf(cell.Sign) is not { } template)
            return null;
        var thing = new MapThing(template, sheet.PlaceOf(cell));
        var betweenCells = thing.Place + new FixedVec3(1, 0, 0);
        return cell.Sign switch
        {
            'G' or 'A' when sheet[cell.Column - 1, cell.Row] == cell.Sign => null,
            'G' => thing with { Place = betweenCells, Components = [Gate(cell.Row)] },
            'A' => thing with { Place = betweenCells },
            'O' => thing with { Components = [new CapturePoint_Prototype { lockedAreaId = sheet.RoomAt(cell.Row)?.Id ?? -1 }] },
            'F' => thing with { PhaseDelay = sheet.FireStep * sheet.Picture.Take(cell.Row).Count(row => row.Signs.Contains('F')) },
            _ => thing,
        };
    }

    /// <summary>A saw stands on its first stop; its path is written as offsets from there.</summary>
    private IEnumerable<MapThing> Saws() =>
        from saw in sheet.Saws
        let stops = saw.Stops.SelectMany(stop => sheet.Cells.Where(cell => cell.Sign == stop)).Select(sheet.PlaceOf).ToList()
        where stops.Count > 0
        let path = new Saw_Prototype { movementSpeed = saw.Speed, level = saw.Level, targetPoints = [.. stops.Select(at => at - stops[0])] }
        select new MapThing(MapSigns.SawTemplate, stops[0]) { Components = [path] };

    private IEnumerable<MapThing> Triggers() =>
        from note in sheet.Notes
        let template = MapSigns.TemplateOf(note.Kind)
        where template != null
        select new MapThing(template, MiddleOfOpening(note.Row)) { Components = NumberOf(note) };

    private static ComponentTemplate[] NumberOf(RowNote note) => note.Kind switch
    {
        NoteKind.Wake => [new NpcAggroTrigger_Prototype { _triggerId = note.Id }],
        NoteKind.Lesson => [new TutorialTrigger_Prototype { triggerId = note.Lesson }],
        _ => [],
    };

    /// <summary>Halfway between the outermost walkable cells of a row.</summary>
    private FixedVec3 MiddleOfOpening(int row)
    {
        var open = sheet.Cells.Where(cell => cell.Row == row && !cell.IsSolid).DefaultIfEmpty(sheet.At(0, row)).ToList();
        return (sheet.PlaceOf(open[0]) + sheet.PlaceOf(open[^1])) / 2;
    }

    private Gate_Prototype Gate(int row)
    {
        var note = sheet.Notes.Find(note => note.Row == row && note.IsGate);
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
        return gate;
    }

    /// <summary>A gate action names a spawner by its index among the initial spawners; wave and timed spawners do not count.</summary>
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
}
