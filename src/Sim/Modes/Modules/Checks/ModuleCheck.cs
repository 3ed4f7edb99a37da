namespace Cairnfall.Sim;

/// <summary>The rules that every module must meet, so that any chain of modules is playable.</summary>
internal static class ModuleCheck
{
    public static void Run(ModuleSheet sheet)
    {
        ShapeCheck.Run(sheet);
        WayCheck.Run(sheet);
        SightCheck.Run(sheet);
        GateCheck.Run(sheet);

        // The remaining checks need the gates to tell what belongs to a room.
        if (!sheet.Rooms.TrueForAll(sheet.HasGates))
            return;
        SpawnerCheck.Run(sheet);
        TypeCheck.Run(sheet);
        TrapCheck.Run(sheet);
        LessonCheck.Run(sheet);
    }
}
