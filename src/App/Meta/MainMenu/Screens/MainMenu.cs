using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Meta.Screens.MenuLayout;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The home screen, below all windows: the hero in the middle, the tiles on the left, Play at the lower right.</summary>
public static class MainMenu
{
    private const float TileWidth = 200, TileHeight = 150, TilesDown = 152, TilesApart = 176;

    /// <summary>The slots' distance from the middle of the page.</summary>
    private const float SlotsAside = 400;

    private static readonly PanelLook heroPlate = new(Color.Hex(0x453C80), Color.Hex(0x2A2454)) { Radius = 32, Outline = 5, InnerEdge = 3 };

    /// <summary>The scope lies on the menu's root, so that the focus also reaches the top bar.</summary>
    public static void Create(SceneObject menu)
    {
        var focus = menu.Add<FocusScope>();
        var canvas = Canvas.Create("Main", MenuLayers.MainMenu, menu);
        canvas.Object.Add<WindowOverdrawHandler>();
        MenuHeroRenderView.Create(canvas.Rect);
        var page = canvas.Rect.AddGrowingPage();

        // Each button has the pictures of its screen drawn ahead, in this order, and Play is pressed first.
        focus.First = page.AddMainButton<ShowMapButton>("Play", "Play");
        focus.First.Rect.AddBadge(new MapButtonCounterView());
        AddCornerButton<SettingsButton>(page, "Settings", Icons.Gear, Palette.Blue, 0);
        AddCornerButton<QuitAppButton>(page, "Quit", TileSigns.Door, Palette.Red, 1);
        HeroSelectCardFactory.Create(menu);
        AddTiles(page);
        AddHero(page);
        ShowBattlePassWindowButton.Create(page).AddCover("Pass");
    }

    private static void AddTiles(Rect page)
    {
        AddTile<ShowHeroesButton>(page, "Heroes", TileSigns.Heroes, 0).Rect.AddBadge(new HeroesCounterView());
        AddTile<ShowEquipmentButton>(page, "Items", TileSigns.Items, 1).Rect.AddBadge(new ShowEquipmentCounterView());
        var shop = AddTile<ShowShopButton>(page, "Shop", TileSigns.Shop, 2);
        shop.Rect.AddBadge(new ShopOffersCounterView());
        shop.AddCover("Shop");
        AddTile<ShowCampWindowButtonView>(page, "Camp", TileSigns.Camp, 3);
    }

    /// <summary>The hero's name stands at the foot of the page, so that a tall hat has the sky to itself.</summary>
    private static void AddHero(Rect page)
    {
        MenuHeroItemHolderView.Create(page, EquipmentType.Weapon, -SlotsAside, 40);
        MenuHeroItemHolderView.Create(page, EquipmentType.Armor, SlotsAside, 40);
        var plate = page.AddPanel("HeroPlate", heroPlate).Rect.Pin(At.Bottom, 0, Margin, 720, ButtonSize.Main.Height);
        new CurrentHeroMenuInfoView().BuildOn(plate.AddRect("HeroInfo").Fill(20, 10, 280, 6), hasName: true);
        var details = plate.AddButton<ShowHeroDetailsButton>("Details", "Details", Palette.Blue, size: ButtonSize.Dialog.Text);
        details.Rect.PinCenter(At.Right, -130, 0, 220, ButtonSize.Dialog.Height);
    }

    private static void AddCornerButton<T>(Rect page, string name, Icon icon, Hue hue, int column) where T : KelButton, new()
        => page.AddButton<T>(name, "", hue, icon, 38).Rect.PinCenter(At.UpperLeft, Margin + 44 + column * 112, -64, 88, 84);

    /// <summary>A big sign over a word; the sign looks out over the tile's upper edge.</summary>
    private static T AddTile<T>(Rect page, string word, Icon sign, int row) where T : KelButton, new()
    {
        var tile = page.AddButton<T>(word, word, Palette.Blue);
        tile.Rect.PinCenter(At.UpperLeft, Margin + TileWidth / 2, -TilesDown - TileHeight / 2 - row * TilesApart, TileWidth, TileHeight);
        var look = tile.Look;
        look.Gloss = 0.18f;
        look.Face.Object.Get<Row>()!.Enabled = false;
        look.Face.AddGlow(Color.White.WithAlpha(0.45f)).Rect.PinCenter(At.Top, 0, -54, 110, 110);
        look.Face.AddPicture("Sign", sign).Rect.PinCenter(At.Top, 0, -44, 192, 120);
        look.Caption.Rect.FillBottom(52).Object.SiblingIndex = int.MaxValue;
        return tile;
    }
}
