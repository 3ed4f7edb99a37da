using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed record ChestViewData(ChestType ChestType, Hue Background, string ChestName);

/// The colours and names of the shop's cards.
public sealed class ShopViewConfig : AbstractConfig
{
    private readonly List<ChestViewData> chests =
    [
        new(ChestType.Small, Palette.Steel, "Wicker Chest"),
        new(ChestType.Medium, Palette.Blue, "Oak Chest"),
        new(ChestType.Large, Palette.Orange, "Iron Chest"),
        new(ChestType.Epic, Palette.Violet, "Star Chest"),
    ];

    public string GetChestName(ChestType type) => chests.FindLast(chest => chest.ChestType == type)?.ChestName ?? "";
    public Hue? GetChestBackground(ChestType type) => chests.FindLast(chest => chest.ChestType == type)?.Background;
}
