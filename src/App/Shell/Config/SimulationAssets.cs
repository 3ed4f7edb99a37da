using System.Security.Cryptography;
using System.Text;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The match's content database: loaded once, shared by all matches and available outside them.</summary>
public static class SimulationAssets
{
    private static readonly Lazy<AssetDatabase> all = new(() => GameContent.Load(Folder, Options));

    /// <summary>The build puts the content beside the program.</summary>
    private static string Folder => Path.Combine(AppContext.BaseDirectory, "content");

    public static string AppFolder => Path.Combine(Folder, GameContent.OfTheApplication);

    /// <summary>Most of a load is compiling the readers of the records, which several threads do in half the time.</summary>
    internal static ContentOptions Options => new() { RunAll = Parallel.Invoke };

    public static AssetDatabase All => all.Value;

    /// <summary>A hash of the files that decide how a match goes. Two machines can share a match only if theirs are equal.</summary>
    public static string Fingerprint => field ??= HashFiles();

    /// <summary>Loads the content on a background thread while the window opens.</summary>
    public static void BeginLoading() => Task.Run(static () => AppContent.All);

    /// <summary>Throws a ContentException that lists every error.</summary>
    public static void FinishLoading()
    {
        if (!Directory.Exists(AppFolder))
            throw new FolderException($"The game's content is missing: there is no folder {AppFolder}.");
        _ = AppContent.All;
    }

    public static T? Find<T>(AssetId<T> id) where T : ConfigAsset => All.Find(id);
    public static T? Find<T>(string path) where T : ConfigAsset => All.Find<T>(path);

    public static List<string> PathsOf<T>(List<AssetId<T>> ids) where T : ConfigAsset => ids.ConvertAll(id => Find(id)!.Path);

    /// <summary>Independent of the system's line ends and path separators.</summary>
    private static string HashFiles()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var names = Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) is ".toml" or ".map" && !file.StartsWith(AppFolder + Path.DirectorySeparatorChar))
            .Select(file => Path.GetRelativePath(Folder, file).Replace('\\', '/'));
        foreach (var name in names.Order(StringComparer.Ordinal))
            hash.AppendData(Encoding.UTF8.GetBytes($"{name}\0{File.ReadAllText(Path.Combine(Folder, name)).ReplaceLineEndings("\n")}\0"));
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
