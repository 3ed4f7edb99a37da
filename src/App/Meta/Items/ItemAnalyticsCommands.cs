using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed class ItemReceivedAnalyticsCommand : KelCommand
{
    [Inject] private readonly int itemId = 0;
    [Inject] private readonly AnalyticsSource source = default;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly IAnalyticsService analytics = null!;

    public override void Execute()
    {
        var item = playerSaveModel.Items.GetValueOrDefault(itemId);
        analytics.LogEvent(AnalyticsEvent.Create("ItemReceived").Parameter("itemType", item.EquipmentType)
            .Parameter("itemHero", item.HeroId).Parameter("itemRarity", item.Rarity).Parameter("source", source));
    }
}

public sealed class ItemEquippedAnalyticsCommand : KelCommand
{
    [Inject] private readonly int itemId = 0;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly HeroModel heroModel = null!;
    [Inject] private readonly IAnalyticsService analytics = null!;

    public override void Execute()
    {
        var item = playerSaveModel.Items.GetValueOrDefault(itemId);
        analytics.LogEvent(AnalyticsEvent.Create("ItemEquipped").Parameter("itemType", item.EquipmentType)
            .Parameter("itemRarity", item.Rarity).Parameter("heroID", heroModel.DetailsHeroId));
    }
}

public sealed class ItemsMergedAnalyticsCommand : KelCommand
{
    [Inject] private readonly ItemUpgradeResult result = default;
    [Inject] private readonly IAnalyticsService analytics = null!;

    public override void Execute() => analytics.LogEvent(AnalyticsEvent.Create("ItemMerged")
        .Parameter("itemType", result.NewSaveData.EquipmentType).Parameter("itemRarity", result.NewSaveData.Rarity));
}
