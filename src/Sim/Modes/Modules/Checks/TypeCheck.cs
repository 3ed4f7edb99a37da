namespace Cairnfall.Sim;

/// <summary>Checks the requirements of each module type.</summary>
internal static class TypeCheck
{
    private const int HeroPlaces = 3, Spawners = 6, Waves = 5, RoomAroundBoss = 3;

    public static void Run(ModuleSheet sheet)
    {
        if (!sheet.HasEntrance && sheet.Cells.Count(cell => cell.Sign == 'P') < HeroPlaces)
            sheet.RefuseWhole($"heroes need at least {HeroPlaces} places to begin");
        foreach (var point in sheet.Cells.Where(cell => cell.Sign == 'O' && sheet.RoomAt(cell.Row) is not { IsCapture: true }))
            sheet.Refuse(point, "a capture point stands in a capture room");
        if (sheet.IsWholeMatch)
            return;
        switch (sheet.Type)
        {
            case ModuleTypeEnum.Start: CheckStart(sheet); break;
            case ModuleTypeEnum.Rune: CheckBridge(sheet); break;
            default:
                if (sheet.Rooms is [var room])
                    CheckFight(sheet, room);
                else
                    sheet.RefuseWhole($"a {sheet.Type} has one room, this module {sheet.Rooms.Count}");
                break;
        }
    }

    private static void CheckStart(ModuleSheet sheet)
    {
        if (sheet.RowWith('A') is not { } altar || altar > sheet.RowOf(NoteKind.Start))
            sheet.RefuseWhole("a start has an altar below its gate, where heroes are still safe");
        foreach (var (cell, who) in sheet.Spawners)
            sheet.Refuse(cell, $"{who.Letter} is an enemy, and a start is safe");
    }

    private static void CheckBridge(ModuleSheet sheet)
    {
        foreach (var cell in sheet.Cells.Where(cell =>
            MapSigns.GroundOf(cell.Sign) == null && !MapSigns.IsCast(cell.Sign) && cell.Sign is not ('A' or 'G')))
        {
            sheet.Refuse(cell, $"\"{cell.Sign}\" has no place on a bridge");
        }
        var isInOrder = sheet.Notes is [{ Kind: NoteKind.PerksIn, Row: var first }, { Kind: NoteKind.PerksOut, Row: var last }]
            && sheet.RowWith('A') is { } altar && first < altar && altar < last;
        if (!isInOrder)
            sheet.RefuseWhole("a bridge has, from below, \"perks in\", an altar and \"perks out\", and nothing else");
    }

    private static void CheckFight(ModuleSheet sheet, RoomLine room)
    {
        var inside = sheet.Spawners.Where(spawner => sheet.RoomAt(spawner.Cell.Row) == room).ToList();
        var ofWaves = inside.Count(spawner => spawner.Who.Role == CastRole.Waves);
        if (room.IsCapture && sheet.Type != ModuleTypeEnum.CaptureObjective)
            room.At.Refuse($"a {sheet.Type} is drawn for modes in which a capture room never opens");
        switch (sheet.Type)
        {
            case ModuleTypeEnum.Standard:
                CheckHunt(sheet, room, ofWaves, inside.Count(spawner => spawner.Who.Role == CastRole.Timed));
                break;
            case ModuleTypeEnum.Wave when room.Rules.spawnWaves.Count != Waves || ofWaves != Spawners:
                room.At.Refuse($"this room needs {Waves} waves and {Spawners} spawners");
                break;
            case ModuleTypeEnum.CaptureObjective when ofWaves != Spawners
                || !sheet.Cells.Any(cell => cell.Sign == 'O' && sheet.RoomAt(cell.Row) == room):
                room.At.Refuse($"this room needs a capture point O and {Spawners} spawners");
                break;
            case ModuleTypeEnum.Boss:
                CheckBoss(sheet, room, [.. inside.Where(spawner => spawner.Who.HasBoss).Select(spawner => spawner.Cell)]);
                break;
        }
    }

    /// <summary>A hunt counts the enemies of its modules to set its goal, so it must be certain how many a module spawns.</summary>
    private static void CheckHunt(ModuleSheet sheet, RoomLine room, int ofWaves, int timed)
    {
        if (room.Rules.spawnWaves.Exists(wave => wave.spawnCountMin != ofWaves || wave.spawnCountMax != ofWaves))
            room.At.Refuse($"every wave uses all {ofWaves} spawners");
        if (room.Rules.timedSpawnsCount != timed)
            room.At.Refuse($"all {timed} timed spawners are in use: write \"timed {timed}\"");
        if (room.Rules.maxNpcCount != 0)
            room.At.Refuse("a cap could keep enemies away that have to be killed");
        foreach (var (line, at) in sheet.Cast)
        {
            if (line.Role == CastRole.Present && line.Entries[0].types.Count > 1)
                at.Refuse("whoever is there from the beginning is of one kind");
        }
        if (sheet.Spawners.SelectMany(spawner => spawner.Who.Kinds).All(kind => kind.id == NpcId.Skeleton))
            room.At.Refuse("at least one kind besides Skeleton fights here");
    }

    private static void CheckBoss(ModuleSheet sheet, RoomLine room, Cell[] bosses)
    {
        if (bosses is not [var boss])
        {
            room.At.Refuse($"this room needs one boss, not {bosses.Length}");
            return;
        }
        var around = sheet.Cells.Where(cell =>
            int.Abs(cell.Column - boss.Column) <= RoomAroundBoss && int.Abs(cell.Row - boss.Row) <= RoomAroundBoss);
        if (around.Any(cell => cell.IsSolid))
            sheet.Refuse(boss, $"a boss needs {RoomAroundBoss} free cells on every side");
    }
}
