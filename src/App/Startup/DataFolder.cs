using System.Text.Json;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// Protects a new player's save from the ways that lead straight into a match.
public static class DataFolder
{
    /// A direct match would advance the stage and so skip tutorial matches. It gets a throw-away save until the first tutorial is done.
    public static StartOptions Choose(StartOptions options)
    {
        if (options is not { SkipsMenu: true, DataFolder: { } folder } || FindObstacle(new FolderDisk(folder)) is not { } obstacle)
            return options;
        Console.Out.TryWriteLine($"{obstacle}, so nothing is saved this time.");
        return options with { DataFolder = null, IsSaveSetAside = true };
    }

    /// Why a direct match must not use the save on this disk; null if it may.
    private static string? FindObstacle(IDisk disk)
    {
        try
        {
            return Json.Read<PlayerSave>(Preferences.Peek(disk, PlayerSaveModel.PREFERENCES_KEY))?.TutorialStep
                >= TutorialStep.FirstTutorialCompleted ? null : "You have not finished the first lessons yet";
        }
        catch (Exception problem) when (problem is JsonException or IOException or UnauthorizedAccessException)
        {
            return $"The save cannot be read ({problem.Message}) and is left alone";
        }
    }
}
