namespace Cairnfall.Sim;

/// Checks that heroes see what they can open or step into: the camera looks from the near end, so cover hides the cell behind it.
internal static class SightCheck
{
    public static void Run(ModuleSheet sheet)
    {
        foreach (var cell in sheet.Cells.Where(cell => MapSigns.TemplateOf(cell.Sign) != null || MapSigns.IsStop(cell.Sign)))
        {
            if (sheet[cell.Column, cell.Row - 1] == 'o')
                sheet.Refuse(cell, $"\"{cell.Sign}\" is hidden behind the cover below it");
        }
    }
}
