using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class HeroCardRewardView : BaseRewardView
{
    public void Initialize(HeroViewConfig hero, int amount, HeroRarity rarity, Color rarityColor)
    {
        Name.Text = hero.HeroName;
        Amount.Size = 32;
        // A size tag does not shrink with its label.
        Amount.Text = $"x <size={(amount < 1_000_000 ? 48 : 38)}>{amount}</size>";
        Picture.Icon = hero.HeroCard;
        Picture.Rect.Fill(0, 84, 0, 14);
        SetHue(hero.HeroDetailBg);
        SetRarity(rarity, rarityColor);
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
