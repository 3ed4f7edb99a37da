using Cairnfall.App.Meta;

namespace Cairnfall.Shelf;

public static class LastTier
{
    public static TrophiesTierConfig GetLastTrophiesTierConfig(this AllTrophiesTiersConfig config) => config.OrderedConfigs[^1];
}
