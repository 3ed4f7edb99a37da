using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class ItemCardRewardView : BaseRewardView
{
    private const float FaceSize = 72;

    public void Initialize(Rarity rarity, EquipmentType type, Hue hue, Icon? icon, HeroViewConfig? hero)
    {
        Name.Text = hero?.HeroName ?? "";
        Amount.Size = 38;
        SetItemName($"{type}");
        SetItemIcon(icon);
        SetHue(hue);
        SetRarity(rarity, hue.Light);
        if (hero is null)
            return;
        var disc = Face.AddPanel("Hero", new PanelLook(hero.HeroDetailBg.Light, hero.HeroDetailBg.Full) { Radius = 999, Outline = 3 });
        disc.Rect.Pin(At.LowerRight, -10, 110, FaceSize, FaceSize).AddPicture("Face", hero.HeroIcon);
    }

    public void SetItemIcon(Icon? icon) => SetIcon(icon);

    /// <summary>An item has no amount, so its name takes the band's large line.</summary>
    public void SetItemName(string name) => Amount.Text = name;
}

public sealed class ItemCardRewardFactory : KelFactory<ItemCardRewardView>
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly AllHeroesViewCollection allHeroesViewCollection = null!;
    [Inject] private readonly AllItemEffectsViewCollection allItemEffectsViewCollection = null!;
    [Inject] private readonly EquipmentViewsConfig equipmentViewsConfig = null!;

    /// <summary>An item that the save does not hold gets a card without pictures.</summary>
    public ItemCardRewardView CreateChestReward(Rarity rarity, EquipmentType type, int itemId)
    {
        var card = GetInstance();
        var isKnown = playerSaveModel.TryGetItemById(itemId, out var item) && item is { ItemEffects.Count: > 0 };
        card.Initialize(rarity, type, equipmentViewsConfig.GetRarityBackground(rarity),
            isKnown ? allItemEffectsViewCollection.GetItemIcon(item) : null,
            isKnown ? allHeroesViewCollection.GetConfigById(item.HeroId) : null);
        return card;
    }
}
