using Cairnfall.App.Match;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>For developers who look for a lost view.</summary>
public static class ViewDiagnostics
{
    /// <summary>One line for each view.</summary>
    public static string GetActiveViewsString(this KelEntityViewUpdater updater, bool forHTML)
        => string.Concat(updater.ActiveViews.Select(entry
            => $"Entity:{entry.Key} View:{(entry.Value.IsDestroyed ? "null" : entry.Value.Object.Name)}{(forHTML ? "</br>" : "\n")}"));

    public static void Log(this EntityLifeTimeManager manager, string text)
        => AppLog.Log($"<color=green>[EntityLifeTimeManager]</color> EntityRef:{manager.EntityRef} {text}");
}
