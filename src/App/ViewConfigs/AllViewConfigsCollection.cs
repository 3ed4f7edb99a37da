using Cairnfall.App.Shell;

namespace Cairnfall.App.ViewConfigs;

/// <summary>A collection of view configs (names, icons), looked up by the simulation's id.</summary>
public abstract class AllViewConfigsCollection<T, K> : AbstractConfig where T : notnull where K : class
{
    private Dictionary<T, K>? configsDictionary;

    /// <summary>In the order in which screens show them.</summary>
    public IReadOnlyList<K> AllViewConfigs { get; init; } = [];

    /// <summary>Null for an unknown id. Of two configs with the same id, the later wins.</summary>
    public K? GetConfigById(T id)
    {
        configsDictionary ??= FillCollections();
        return configsDictionary.GetValueOrDefault(id);
    }

    protected abstract T IdOf(K config);

    private Dictionary<T, K> FillCollections()
    {
        var filled = new Dictionary<T, K>();
        foreach (var config in AllViewConfigs)
            filled[IdOf(config)] = config;
        return filled;
    }
}
