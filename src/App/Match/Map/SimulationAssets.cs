using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App;

/// What designers wrote for the match: read once, the same for every match, and there without one.
public static class SimulationAssets
{
    private static readonly Lazy<AssetDatabase> all = new(() => GameContent.Load(Path.Combine(AppContext.BaseDirectory, "content")));

    /// The first call reads everything, and throws a ContentException that lists all that is wrong.
    public static AssetDatabase All => all.Value;

    public static T? Find<T>(AssetId<T> id) where T : ConfigAsset => All.Find(id);
    public static T? Find<T>(string path) where T : ConfigAsset => All.Find<T>(path);
}
