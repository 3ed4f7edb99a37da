using Cairnfall.App.Meta;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class HeroLabels
{
    public static Hue? GetHeroLabelBackground(this HeroRarityViewConfig config, HeroRarity heroRarity)
        => config.GetHeroRarityViewData(heroRarity)?.HeroLabelBg;
}
