using System.Text.Json;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Protects a new player's save from the ways that lead straight into a match.</summary>
public static class DataFolder
{
    /// <summary>Gives a direct match a throw-away save until the first tutorial is done: it would skip tutorial matches.</summary>
    public static StartOptions Choose(StartOptions options)
    {
        if (options is not { SkipsMenu: true, DataFolder: { } folder } || FindObstacle(new FolderDisk(folder)) is not { } obstacle)
            return options;
        Console.Out.TryWriteLine($"{obstacle}, so nothing is saved this time.");
        return options with { DataFolder = null, IsSaveSetAside = true };
    }

    /// <summary>Why a direct match must not use the save on this disk; null if it may.</summary>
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
