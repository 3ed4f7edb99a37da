using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// The card of an item found in a match: its type in the colour of its rarity, and its hero.
public sealed class ItemPickupCardView : KelView
{
    private CardLook card = null!;
    private Picture heroIcon = null!;

    internal static void Build(SceneObject made)
    {
        var rect = made.Add<Rect>();
        made.Add(new SizeWish { Preferred = new(ItemPickupCardFactory.Width, ItemPickupCardFactory.Width * 1.2f) });
        var view = new ItemPickupCardView { card = rect.AddCard("Card", Icons.Sword, "", Palette.Steel) };
        view.heroIcon = rect.AddPicture("Hero", null);
        view.heroIcon.Rect.Pin(At.LowerRight, -8, 8, 52, 52);
        made.Add(view);
    }

    public void Initialize(Icon itemIcon, Hue rarity, Icon? hero)
    {
        card.Icon.Icon = itemIcon;
        card.Hue = rarity;
        heroIcon.Icon = hero;
    }
}

public sealed class ItemPickupCardFactory : KelFactory<ItemPickupCardView>
{
    /// A card's width, in canvas units.
    internal const float Width = 150;

    [Inject] private readonly EquipmentViewsConfig equipmentViewsConfig = null!;
    [Inject] private readonly AllHeroesViewCollection allHeroesViewCollection = null!;

    public float ElementWidth => Width;

    /// Creates the one factory; the parent must outlive every scene.
    public static void Create(SceneObject parent) => new SceneObject("ItemPickupCards", parent).Add(new ItemPickupCardFactory
    {
        Template = new Template("ItemPickupCard", ItemPickupCardView.Build),
    });

    public ItemPickupCardView CreateInstance(DroppedEquipmentData item, SceneObject parent)
        => CreateInstance(item.EquipmentDropType, item.EquipmentDropRarity, item.EquipmentHeroId, parent);

    public ItemPickupCardView CreateInstance(EquipmentType type, Rarity rarity, HeroId heroId, SceneObject parent)
    {
        AppLog.Log($"{rarity} {type} for {heroId}");
        var card = CreateInstance(parent);
        card.Initialize(equipmentViewsConfig.GetEquipmentTypeIcon(type), equipmentViewsConfig.GetRarityBackground(rarity),
            allHeroesViewCollection.GetConfigById(heroId)?.HeroIcon);
        return card;
    }
}
