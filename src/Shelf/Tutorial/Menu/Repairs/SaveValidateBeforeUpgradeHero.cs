using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>Makes the tutorial's hero the current one, at level 1 and with the tokens and cards for one upgrade.</summary>
public sealed class SaveValidateBeforeUpgradeHero : HeroSaveValidation
{
    [Inject] private readonly EconomyModel economyModel = null!;

    protected override void Validate()
    {
        var hero = TutorialHero;
        if (!heroModel.IsHeroUnlocked(hero))
        {
            LogRepair($"Player don't have unlocked {hero} hero");
            playerSaveModel.AddHeroCards(hero, 0);
        }
        SelectTutorialHero();
        // The level comes first: it decides on the price.
        if (playerSaveModel.GetHeroSave(hero) is { HeroLevel: > 1 } record)
        {
            LogRepair("Hero has to large level");
            record.HeroLevel = 1;
        }
        if (!heroModel.HasEnoughCurrencyToUpgrade(hero))
        {
            LogRepair("No enough currency to upgrade");
            economyModel.AddCurrency(heroModel.GetHeroCost(hero), CurrencyType.HeroTokens, AnalyticsSource.Tutorial);
        }
        if (!heroModel.AreHeroCardsCollected(hero))
        {
            LogRepair("No enough cards to upgrade");
            heroModel.AddHeroCards(hero, heroModel.GetHeroProgressionData(hero).NeededCardsToNextLevel, AnalyticsSource.Tutorial);
        }
    }
}
