namespace Cairnfall.Sim.Tests;

/// <summary>The content of the game, loaded once for all tests.</summary>
internal static class GameFolder
{
    private static readonly Lazy<AssetDatabase> Loaded = new(() => GameContent.Load(Path));

    public static AssetDatabase Assets => Loaded.Value;

    /// <summary>Found by walking up from the tests' output folder.</summary>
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
