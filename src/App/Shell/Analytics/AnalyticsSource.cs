namespace Cairnfall.App.Shell;

/// <summary>Where currency or an item comes from.</summary>
public enum AnalyticsSource
{
    None, Map, BattlePass, Camp, TrophyRoad, ShopChest, ShopDailies, ShopRealMoney, ShopExchange, Gameplay, QuestReward, Tutorial, Time,
}

/// <summary>What currency is spent on.</summary>
public enum AnalyticsTarget { None, HeroUpgrade, ItemMerge, QuestRefill, SkipBpTier, ShopChest, ShopDailies, ShopExchange, NormalGame }
