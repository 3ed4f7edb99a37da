using Cairnfall.App.Shell;

namespace Cairnfall.App.ViewConfigs;

/// Names, pictures and signs of things of the match, found by what the match calls them.
public abstract class AllViewConfigsCollection<T, K> : AbstractConfig where T : notnull where K : class
{
    private Dictionary<T, K>? configsDictionary;

    /// In the order in which screens show them.
    public IReadOnlyList<K> AllViewConfigs { get; init; } = [];

    /// None when there is none. Of two for the same thing, the later one counts.
    public K? GetConfigById(T id)
    {
        if (configsDictionary is null)
        {
            configsDictionary = [];
            foreach (var config in AllViewConfigs)
                configsDictionary[IdOf(config)] = config;
        }
        return configsDictionary.GetValueOrDefault(id);
    }

    protected abstract T IdOf(K config);
}
