using Cairnfall.Engine;

namespace Cairnfall.App.Shell;

/// <summary>The content database of content/app. Its records may refer to records of the match.</summary>
public static class AppContent
{
    private static readonly Lazy<AssetDatabase> all
        = new(static () => AssetDatabase.Load(SimulationAssets.AppFolder, SimulationAssets.Options with { Below = SimulationAssets.All }));

    public static AssetDatabase All => all.Value;

    public static T Get<T>(string path) where T : ConfigAsset
        => All.Find<T>(path) ?? throw new ArgumentException($"There is no {typeof(T).Name} {path}.", nameof(path));
}
