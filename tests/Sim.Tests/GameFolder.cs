namespace Cairnfall.Sim.Tests;

/// The content of the game, loaded once for all tests.
internal static class GameFolder
{
    private static readonly Lazy<AssetDatabase> Loaded = new(() => GameContent.Load(Path));

    public static AssetDatabase Assets => Loaded.Value;

    /// Found by walking up from the tests' output folder.
    public static string Path
    {
        get
        {
            var folder = new DirectoryInfo(AppContext.BaseDirectory);
            while (!File.Exists(System.IO.Path.Combine(folder.FullName, "content", "README.md")))
                folder = folder.Parent!;
            return System.IO.Path.Combine(folder.FullName, "content");
        }
    }
}
