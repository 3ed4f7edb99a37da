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
        if (options is not { SkipsMenu: true, DataFolder: { } folder } || IsFirstTutorialDone(new FolderDisk(folder)))
            return options;
        if (options.IsTogether)
            Console.Out.TryWriteLine("You have not finished the first lessons yet, so nothing is saved this time.");
        return options with { DataFolder = null, IsSaveSetAside = true };
    }

    private static bool IsFirstTutorialDone(IDisk disk)
    {
        try
        {
            return Json.Read<PlayerSave>(Preferences.Peek(disk, PlayerSaveModel.PREFERENCES_KEY))?.TutorialStep
                >= TutorialStep.FirstTutorialCompleted;
        }
        catch (Exception problem) when (problem is JsonException or IOException or UnauthorizedAccessException)
        {
            Console.Error.TryWriteLine($"The save cannot be read and is left alone: {problem.Message}");
            return false;
        }
    }
}
