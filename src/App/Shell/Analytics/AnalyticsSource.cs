namespace Cairnfall.App.Shell;

/// Where currency or an item comes from.
public enum AnalyticsSource
{
    None, Map, BattlePass, Camp, TrophyRoad, ShopChest, ShopDailies, ShopRealMoney, ShopExchange, Gameplay, QuestReward, Tutorial, Time,
}

/// What currency is spent on.
public enum AnalyticsTarget { None, HeroUpgrade, ItemMerge, QuestRefill, SkipBpTier, ShopChest, ShopDailies, ShopExchange, NormalGame }
