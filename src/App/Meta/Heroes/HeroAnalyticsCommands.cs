using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// Base of the analytics commands whose event begins with a hero and its rarity.
public abstract class HeroAnalyticsCommand : KelCommand
{
    [Inject] protected readonly HeroModel heroModel = null!;
    [Inject] protected readonly IAnalyticsService analytics = null!;

    protected AnalyticsEvent About(HeroId heroId, string name)
        => AnalyticsEvent.Create(name).Parameter("heroID", heroId).Parameter("rarity", heroModel.GetHeroRarity(heroId));
}

public sealed class HeroCardReceivedAnalyticsCommand : HeroAnalyticsCommand
{
    [Inject] private readonly HeroId heroId = default;
    [Inject] private readonly int amount = 0;
    [Inject] private readonly AnalyticsSource source = default;

    public override void Execute()
        => analytics.LogEvent(About(heroId, "HeroCardsReceived").Parameter("amount", amount).Parameter("source", source));
}

public sealed class HeroCardSpentAnalyticsCommand : HeroAnalyticsCommand
{
    [Inject] private readonly HeroId heroId = default;
    [Inject] private readonly int amount = 0;

    public override void Execute() => analytics.LogEvent(About(heroId, "HeroCardsSpent").Parameter("amount", amount));
}

public sealed class HeroUnlockedAnalyticsCommand : HeroAnalyticsCommand
{
    [Inject] private readonly HeroId heroId = default;

    public override void Execute() => analytics.LogEvent(About(heroId, "HeroUnlocked"));
}

public sealed class HeroUpgradedAnalyticsCommand : HeroAnalyticsCommand
{
    [Inject] private readonly HeroId heroId = default;

    public override void Execute()
        => analytics.LogEvent(About(heroId, "HeroUpgraded").Parameter("heroLevel", heroModel.GetHeroLevel(heroId)));
}

public sealed class HeroSelectedAnalyticsCommand : HeroAnalyticsCommand
{
    [Inject] private readonly HeroSelectionData selection = default;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;

    public override void Execute()
    {
        var (selected, previous) = selection;
        if (selected == previous)
            return;
        analytics.LogEvent(About(selected, "HeroSelected")
            .Parameter("heroLevel", heroModel.GetHeroLevel(selected))
            .Parameter("previousHeroID", previous)
            .Parameter("previousHeroLevel", heroModel.GetHeroLevel(previous))
            .Parameter("weaponRarity", WornRarity(EquipmentType.Weapon))
            .Parameter("armorRarity", WornRarity(EquipmentType.Armor))
            .Parameter("jeweleryRarity", Rarity.None));
    }

    private Rarity WornRarity(EquipmentType type)
        => playerSaveModel.TryGetEquippedItemDataFromHero(selection.SelectedHero, type, out var item) ? item.Rarity : Rarity.None;
}
