namespace Cairnfall.Sim;

/// What every module keeps to, so that any chain of them can be played.
internal static class ModuleCheck
{
    public static void Run(ModuleSheet sheet)
    {
        ShapeCheck.Run(sheet);
        WayCheck.Run(sheet);
        GateCheck.Run(sheet);

        // Without its gates nobody can tell who belongs to a room.
        if (!sheet.Rooms.TrueForAll(sheet.HasGates))
            return;
        SpawnerCheck.Run(sheet);
        TypeCheck.Run(sheet);
        TrapCheck.Run(sheet);
        LessonCheck.Run(sheet);
    }
}
