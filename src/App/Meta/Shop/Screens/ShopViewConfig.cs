using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed record ChestViewData(ChestType ChestType, Hue Background, string ChestName);

/// <summary>The colours and names of the shop's cards.</summary>
public sealed class ShopViewConfig : AbstractConfig
{
    private readonly List<ChestViewData> chests =
    [
        new(ChestType.Small, new Hue(Color.Hex(0x7DEBD2), Color.Hex(0x1FA398)), "Wicker Chest"),
        new(ChestType.Medium, Palette.Blue, "Oak Chest"),
        new(ChestType.Large, Palette.Orange, "Iron Chest"),
        new(ChestType.Epic, Palette.Violet, "Star Chest"),
    ];

    public string GetChestName(ChestType type) => chests.FindLast(chest => chest.ChestType == type)?.ChestName ?? "";
    public Hue? GetChestBackground(ChestType type) => chests.FindLast(chest => chest.ChestType == type)?.Background;

    /// <summary>A colour on which the currency's own stands out.</summary>
    public Hue GetCurrencyBackground(CurrencyType type) => type switch
    {
        CurrencyType.Gems or CurrencyType.Energy => Palette.Violet,
        CurrencyType.HeroTokens => Palette.Orange,
        _ => Palette.Blue,
    };

    public string GetHeapName(ChestType type) => type switch
    {
        ChestType.CoinS or ChestType.GemS or ChestType.HeroTokenS => "A handful",
        ChestType.CoinM or ChestType.GemM or ChestType.HeroTokenM => "A pouch",
        ChestType.CoinL or ChestType.GemL or ChestType.HeroTokenL => "A basket",
        ChestType.CoinXL or ChestType.GemXL or ChestType.HeroTokenXL => "A cartload",
        _ => "",
    };
}
