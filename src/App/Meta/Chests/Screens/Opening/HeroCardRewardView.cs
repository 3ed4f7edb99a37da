using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class HeroCardRewardView : BaseRewardView
{
    public void Initialize(HeroViewConfig hero, int amount, HeroRarity rarity, Color rarityColor)
    {
        SetHeroName(hero.HeroName);
        Amount.Size = 32;
        // A size tag does not shrink with its label.
        Amount.Text = $"x <size={(amount < 1_000_000 ? 48 : 38)}>{amount}</size>";
        SetHeroCard(hero.HeroCard);
        SetHue(hero.HeroDetailBg);
        SetRarity(rarity, rarityColor);
    }

    public void SetHeroName(string name) => Name.Text = name;

    /// <summary>The hero rises from behind the band.</summary>
    public void SetHeroCard(Icon card)
    {
        SetIcon(card);
        Picture.Rect.Fill(0, 84, 0, 14);
    }
}

public sealed class HeroCardRewardFactory : KelFactory<HeroCardRewardView>
{
    [Inject] private readonly HeroModel heroModel = null!;
    [Inject] private readonly HeroRarityViewConfig heroRarityViewConfig = null!;

    public HeroCardRewardView CreateChestReward(HeroId hero, int amount)
    {
        var card = GetInstance();
        var rarity = heroModel.GetHeroRarity(hero);
        card.Initialize(heroModel.GetHeroViewConfig(hero), amount, rarity, heroRarityViewConfig.GetRarityColor(rarity));
        return card;
    }
}
