namespace Cairnfall.Sim;

/// <summary>Checks that heroes see what they can open or step into: seen from the camera's end, cover hides the cell behind it.</summary>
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
