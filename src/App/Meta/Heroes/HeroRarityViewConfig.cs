using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// <summary>The look of one hero rarity. `HeroLabelBg` colours the ribbon behind its name.</summary>
public sealed record HeroRarityViewData(HeroRarity HeroRarity, Color Color, Hue HeroLabelBg);

public sealed class HeroRarityViewConfig : AbstractConfig
{
    private readonly List<HeroRarityViewData> rarities =
    [
        Row(HeroRarity.Base, 0xB9C3CE, 0x7C8794),
        Row(HeroRarity.Rare, 0x74B6FF, 0x2F78D0),
        Row(HeroRarity.Mythic, 0xFF8DB6, 0xD0487C),
    ];

    /// <summary>Stands for the cards of any hero.</summary>
    public Icon HeroCardIcon => Signs.HeroCard;

    public HeroRarityViewData? GetHeroRarityViewData(HeroRarity heroRarity) => rarities.Find(row => row.HeroRarity == heroRarity);

    public Color GetRarityColor(HeroRarity heroRarity) => GetHeroRarityViewData(heroRarity)?.Color ?? Color.White;

    private static HeroRarityViewData Row(HeroRarity rarity, uint light, uint dark)
        => new(rarity, Color.Hex(light), new Hue(Color.Hex(light), Color.Hex(dark)));
}
