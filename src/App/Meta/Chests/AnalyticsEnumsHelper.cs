using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public static class AnalyticsEnumsHelper
{
    /// <summary>A chest without a source of its own comes from the shop.</summary>
    public static AnalyticsSource GetAnalyticsSource(ChestSource source) => source switch
    {
        ChestSource.Map => AnalyticsSource.Map,
        ChestSource.Camp => AnalyticsSource.Camp,
        ChestSource.BattlePass => AnalyticsSource.BattlePass,
        ChestSource.TrophyRoad => AnalyticsSource.TrophyRoad,
        _ => AnalyticsSource.ShopChest,
    };
}
