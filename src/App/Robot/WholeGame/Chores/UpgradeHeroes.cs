using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>Spends the hero tokens, the main hero's level first. It also greets a new hero, which takes the badge off its card.</summary>
internal sealed class UpgradeHeroes : Chore
{
    /// <summary>A hero that is this many levels behind the main one may take tokens that the main one is saving.</summary>
    private const int TooFarBehind = 3;

    [Inject] private readonly HeroModel heroes = null!;
    [Inject] private readonly EconomyModel economy = null!;
    [Inject] private readonly PlayerSaveModel player = null!;

    public override bool IsDue => heroes.GetAllUnlockedHeroesIds().Any(IsWorthVisit);

    public override IEnumerable<Step> Steps()
    {
        foreach (var hero in heroes.GetAllUnlockedHeroesIds().OrderByDescending(heroes.GetHeroLevel).Where(IsWorthVisit))
        {
            yield return Press<ShowHeroesButton>();
            yield return Press<HeroSelectCardButton>(card => card.HeroId == hero);
            while (DeservesLevel(hero))
                yield return Press<HeroUpgradeButton>();
            yield return Press<CloseWindowButton>();
        }
    }

    private bool IsWorthVisit(HeroId hero) => DeservesLevel(hero) || player.GetHeroSave(hero) is { IsSeen: false };

    private bool DeservesLevel(HeroId hero)
    {
        var main = heroes.MainHero;
        return heroes.CanHeroBeUpgraded(hero) && (hero == main || heroes.LevelsBehind(hero) >= TooFarBehind
            || economy.HasEnoughCurrency(heroes.GetHeroCost(hero) + heroes.GetHeroCost(main), CurrencyType.HeroTokens));
    }
}
