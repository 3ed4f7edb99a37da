using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.Meta;

/// <summary>The content file that says which chest stands where.</summary>
public sealed class ChestPlaces : ConfigAsset
{
    public List<ChestListConfig> worldConfigs = [];
    public AssetId<ChestConfig> trophyRoadChest;
    public ChestListConfig freeRewards = new(), premiumRewards = new(), campRewardConfig = new();
    public List<GenericChestData> configHelpers = [];

    /// <summary>One config for each place, to be injected.</summary>
    public static AbstractConfig[] Configs()
    {
        var places = AppContent.Get<ChestPlaces>("chests/places");
        var passChests = new BattlePassChestsConfig(places.freeRewards, places.premiumRewards);
        return
        [
            new MapChestsConfig(places.worldConfigs, AppContent.All.Find(places.trophyRoadChest)!),
            passChests,
            new BattlePassConfig(passChests),
            new CampChestsConfig(places.campRewardConfig),
            new AllGenericChestsConfig(places.configHelpers),
        ];
    }

    public override void Check(ContentCheck check)
    {
        ChestListConfig[] lists = [.. worldConfigs, freeRewards, premiumRewards, campRewardConfig];
        if (worldConfigs.Count == 0 || configHelpers.Count == 0 || lists.Any(list => list.GetRewardsCount == 0))
            check.Refuse("every list needs at least one chest");
        if (check.Assets.Find(trophyRoadChest) is null)
            check.Refuse(nameof(trophyRoadChest), "the trophy road needs a chest");
        if (premiumRewards.GetRewardsCount != freeRewards.GetRewardsCount)
            check.Refuse(nameof(premiumRewards), "must be as long as freeRewards");
    }
}

public sealed class ChestListConfig
{
    public List<AssetId<ChestConfig>> chestConfigs = [];

    public int GetRewardsCount => chestConfigs.Count;

    /// <summary>An index outside the list is clamped to it.</summary>
    public ChestConfig GetChestReward(int index) => AppContent.All.Find(chestConfigs[int.Clamp(index, 0, chestConfigs.Count - 1)])!;
}

public sealed class GenericChestData
{
    public ChestType type;
    public AssetId<ChestConfig> chestConfig;
}

public sealed class MapChestsConfig(IReadOnlyList<ChestListConfig> worldConfigs, ChestConfig trophyRoadChest) : AbstractConfig
{
    public ChestConfig TrophyRoadChest => trophyRoadChest;

    public ChestConfig GetChestReward(int worldIndex, int chestIndex)
        => worldConfigs[int.Clamp(worldIndex, 0, worldConfigs.Count - 1)].GetChestReward(chestIndex);
}

public sealed class BattlePassChestsConfig(ChestListConfig freeRewards, ChestListConfig premiumRewards) : AbstractConfig
{
    public int GetRewardsCount => freeRewards.GetRewardsCount;

    public ChestConfig GetChestReward(int index, bool premium) => (premium ? premiumRewards : freeRewards).GetChestReward(index);
}

public sealed class CampChestsConfig(ChestListConfig campRewardConfig) : AbstractConfig
{
    public ChestConfig GetChestReward(int index) => campRewardConfig.GetChestReward(index);
}

/// <summary>The recipes of the chests that have no place of their own: those of the shop.</summary>
public sealed class AllGenericChestsConfig(IReadOnlyList<GenericChestData> configHelpers) : AbstractConfig
{
    /// <summary>An unknown type logs an error and gives the first recipe.</summary>
    public ChestConfig? GetGenericConfig(ChestType type)
    {
        var row = configHelpers.FirstOrDefault(row => row.type == type);
        if (row is null)
            AppLog.LogError($"TRIED TO FIND CHEST TYPE: {type} THAT IS NOT IMPLEMENTED! ADD NEW CHEST CONFIG");
        return AppContent.All.Find((row ?? configHelpers[0]).chestConfig);
    }
}
