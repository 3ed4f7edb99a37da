using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

public readonly record struct OrbRarityView(Rarity Rarity, Color ColorDarker, Color ColorLighter);

/// <summary>The colours of equipment orbs: those of the item's rarity in the menus.</summary>
public sealed class EquipmentOrbViewConfig(EquipmentViewsConfig items) : AbstractConfig
{
    private readonly List<OrbRarityView> orbRarityViews =
    [
        .. from rarity in Enum.GetValues<Rarity>()
           where rarity != Rarity.None
           select new OrbRarityView(rarity, items.GetRarityBackground(rarity).Full, items.GetRarityColor(rarity)),
    ];

    /// <summary>All zero for a rarity without a row.</summary>
    public OrbRarityView GetViewValues(Rarity rarity) => orbRarityViews.Find(view => view.Rarity == rarity);
}
