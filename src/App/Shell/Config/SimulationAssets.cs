using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Shell;

/// What designers wrote for the match: read once, the same for every match, and there without one.
public static class SimulationAssets
{
    private static readonly Lazy<AssetDatabase> all = new(() => GameContent.Load(Folder));

    /// The build puts the content beside the program.
    private static string Folder => Path.Combine(AppContext.BaseDirectory, "content");

    public static string AppFolder => Path.Combine(Folder, GameContent.OfTheApplication);

    public static AssetDatabase All => all.Value;

    /// Reads everything beside the main thread, while the window opens.
    public static void BeginLoading() => Task.Run(static () => AppContent.All);

    /// Throws a ContentException that lists all that is wrong.
    public static void FinishLoading() => _ = AppContent.All;

    public static T? Find<T>(AssetId<T> id) where T : ConfigAsset => All.Find(id);
    public static T? Find<T>(string path) where T : ConfigAsset => All.Find<T>(path);
}
