namespace Cairnfall.Sim;

/// <summary>Checks that the tutorial's lessons are in order and that no enemy can be hit before its lesson.</summary>
internal static class LessonCheck
{
    /// <summary>The longest range of any hero, in cells.</summary>
    private const int Shot = 4;

    private static readonly TutorialTriggerId[] Order =
    [
        TutorialTriggerId.GoForwardTrigger, TutorialTriggerId.DashTrigger, TutorialTriggerId.DragWeaponTrigger,
        TutorialTriggerId.ClickWeaponTrigger, TutorialTriggerId.UseSpellTrigger, TutorialTriggerId.KillThemAllTrigger,
    ];

    public static void Run(ModuleSheet sheet)
    {
        var last = -1;
        foreach (var note in sheet.Notes.Where(note => note.Kind == NoteKind.Lesson))
        {
            if (sheet.Type != ModuleTypeEnum.Start)
                note.At.Refuse("lessons are taught in the first module of a match");
            var place = Array.IndexOf(Order, note.Lesson);
            if (place <= last)
                note.At.Refuse($"{note.Lesson} comes before {Order[last]}");
            last = place;
            foreach (var (cell, who) in sheet.Spawners)
            {
                if (cell.Row > note.Row && sheet.Cells.Any(from => !from.IsSolid && from.Row < note.Row && IsInReach(from, cell)))
                    sheet.Refuse(cell, $"{who.Letter} can be shot before {note.Lesson}");
            }
        }
    }

    private static bool IsInReach(Cell from, Cell to)
    {
        var (right, up) = (to.Column - from.Column, to.Row - from.Row);
        return right * right + up * up <= Shot * Shot;
    }
}
