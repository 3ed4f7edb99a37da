using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Services;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Meta;

public sealed class HeroModelTests : IDisposable
{
    private readonly Visit visit = new();
    private readonly List<string> heard = [];
    private readonly HeroModel heroes;
    private readonly PlayerSaveModel player;

    public HeroModelTests()
    {
        visit.Wait(2);
        heroes = Visit.Get<HeroModel>();
        player = Visit.Get<PlayerSaveModel>();
        Visit.Get<HeroUpgradedSignal>().AddListener(hero => heard.Add($"upgraded {hero}"));
        Visit.Get<HeroCardsSpentSignal>().AddListener((_, cards) => heard.Add($"spent {cards}"));
        Visit.Get<HeroSeenSignal>().AddListener(hero => heard.Add($"seen {hero}"));
        Visit.Get<HeroSelectedSignal>().AddListener(choice => heard.Add($"{choice.PreviousHero} to {choice.SelectedHero}"));
    }

    public void Dispose() => visit.Dispose();

    [Fact]
    public void A_hero_is_locked_until_its_first_cards_and_new_until_it_is_seen()
    {
        heroes.TrySaveHeroAsSeen(HeroId.Wizard);
        Assert.Equal(new HeroProgressionData(0, 15, 4, 0), heroes.GetHeroProgressionData(HeroId.Wizard));
        Assert.False(heroes.CanHeroBeUpgradedOrNotSeen(HeroId.Wizard));
        var locked = heroes.GetHeroDetails(HeroId.Wizard);

        heroes.AddHeroCards(HeroId.Wizard, 0, AnalyticsSource.Map);
        Assert.True(heroes.CanHeroBeUpgradedOrNotSeen(HeroId.Wizard));
        Assert.Equal(locked with { Level = 1 }, heroes.GetHeroDetails(HeroId.Wizard));
        heroes.TrySaveHeroAsSeen(HeroId.Wizard);

        Assert.False(heroes.CanHeroBeUpgradedOrNotSeen(HeroId.Wizard));
        Assert.Equal(["seen Wizard"], heard);
        Assert.Equal("heroID=Wizard rarity=Rare amount=0 source=Map", visit.Events("HeroCardsReceived").Single().Describe());
    }

    [Theory]
    [InlineData(1, 5, 10, true, 0, 0)]
    [InlineData(1, 5, 9, false, 5, 9)]
    [InlineData(1, 4, 10, false, 4, 10)]
    [InlineData(40, 660, 2203, true, 10, 3)]
    public void A_level_takes_its_cards_and_tokens_or_nothing(int level, int cards, int tokens, bool isPaid, int cardsLeft, int tokensLeft)
    {
        player.GetHeroSave(HeroId.Hunter)!.HeroLevel = level;
        heroes.AddHeroCards(HeroId.Hunter, cards, AnalyticsSource.Map);
        player.SetCurrencyAmount(CurrencyType.HeroTokens, tokens);

        Assert.Equal(isPaid, heroes.TryUpgradeHero(HeroId.Hunter));

        Assert.Equal(isPaid ? level + 1 : level, heroes.GetHeroLevel(HeroId.Hunter));
        Assert.Equal(cardsLeft, heroes.GetHeroProgressionData(HeroId.Hunter).CollectedCards);
        Assert.Equal(tokensLeft, player.GetCurrencyAmount(CurrencyType.HeroTokens));
        Assert.Equal(isPaid ? ["upgraded Hunter", $"spent {cards - cardsLeft}"] : [], heard);
    }

    [Fact]
    public void Only_a_change_of_hero_is_announced()
    {
        heroes.AddHeroCards(HeroId.Warrior, 1, AnalyticsSource.Map);

        heroes.SelectHero(HeroId.Hunter);
        heroes.SelectHero(HeroId.Warrior);

        Assert.Equal(["Hunter to Warrior"], heard);
        Assert.Equal(HeroId.Warrior, heroes.CurrentHeroId);
    }

    [Fact]
    public void A_level_that_costs_no_cards_is_refused_when_the_content_loads()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "free.toml"), "type = 'HeroRarityProgressionConfig'\ncardsForNextLevel = [[10, 0]]");
        var refusal = Record.Exception(() => AssetDatabase.Load(folder, new ContentOptions { Below = AppContent.All }));
        Directory.Delete(folder, recursive: true);

        Assert.Contains("cardCost above 0", Assert.IsType<ContentException>(refusal).Message);
    }

    [Theory]
    [InlineData(5, 1.5f, 8)]
    [InlineData(5, 0.5f, 2)]
    [InlineData(10, 1.25f, 12)]
    public void Damage_per_second_rounds_a_tie_to_the_even_number(int damage, float speed, int dps)
        => Assert.Equal(dps, new HeroWeaponDetails(damage, speed).Dps);
}
