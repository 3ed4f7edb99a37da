using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

public static class WindowsInLessons
{
    /// <summary>Only the map may stay open when a lesson begins.</summary>
    public static bool AreOpenedOnlyAllowedWindows(this WindowModel windowModel)
        => windowModel.GetAllWindows().All(window => window is MapScreen);
}
