using System.Numerics;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The card of an item found in a match, with the face of its hero.</summary>
public sealed class ItemPickupCardView : KelView
{
    private const float FaceSize = 58;

    private static readonly PanelLook heroPlate
        = new(Color.Hex(0x3A3158), Color.Hex(0x2A2140)) { Radius = 999, Outline = 3, InnerEdge = 2 };

    private Rect face = null!;
    private ItemCardLook look = null!;
    private Panel heroDisc = null!;
    private Picture heroIcon = null!;

    internal static void Build(SceneObject made)
    {
        var rect = made.Add<Rect>();
        made.Add(new SizeWish { Preferred = new(ItemCardLook.Width, ItemCardLook.Height) });
        var face = rect.AddRect("Face").PinCenter(At.Center, 0, 0, ItemCardLook.Width, ItemCardLook.Height);
        var look = ItemCardLook.Create(face);
        var disc = face.AddPanel("Hero", heroPlate);
        disc.Rect.Pin(At.LowerRight, 3, 30, FaceSize, FaceSize);
        made.Add(new ItemPickupCardView { face = face, look = look, heroDisc = disc, heroIcon = disc.Rect.AddPicture("Face", null) });
    }

    public void Initialize(Icon item, Rarity rarity, Hue colours, Icon? hero)
    {
        look.Show(item, rarity, colours);
        heroIcon.Icon = hero;
        heroDisc.Object.Active = hero is not null;
    }

    public void FitTo(float width)
    {
        var scale = width / ItemCardLook.Width;
        Object.Get<SizeWish>()!.Preferred = new Vector2(ItemCardLook.Width, ItemCardLook.Height) * scale;
        face.Object.LocalScale = new Vector3(scale);
    }
}

public sealed class ItemPickupCardFactory : KelFactory<ItemPickupCardView>
{
    [Inject] private readonly EquipmentViewsConfig equipmentViewsConfig = null!;
    [Inject] private readonly AllHeroesViewCollection allHeroesViewCollection = null!;

    /// <summary>Creates the one factory; the parent must outlive every scene.</summary>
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
        card.Initialize(equipmentViewsConfig.GetFoundItemIcon(type, heroId), rarity, equipmentViewsConfig.GetRarityBackground(rarity),
            allHeroesViewCollection.GetConfigById(heroId)?.HeroIcon);
        return card;
    }
}
