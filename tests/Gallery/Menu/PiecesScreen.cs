/*
 * Builds one menu screen from made-up goods, prices and counts, so that the shared menu pieces can
 * be looked at side by side. BuildScreen lays out the heading, the tabs and two wells, then hands
 * the upper well to AddGoods and the lower one to AddSmallPieces. All three read the same goods
 * table, so a changed entry can show in several places. PiecesCelebration stands apart from the
 * screen and builds a celebration page with one button as its way out.
 */
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>All pieces that the menu's screens share, on one screen.</summary>
internal sealed class PiecesScreen : MenuScreen
{
    /// <summary>
    /// The order counts: the first three signs also mark the tabs, and the first four prices also
    /// fill the row of price buttons. An amount of exactly "Claimed" turns its card into a claimed
    /// one.
    /// </summary>
    private static readonly (Icon Sign, string Amount, PriceCurrency Currency, string Price, Hue Hue)[] goods =
    [
        (Signs.Coin, "x 1000", PriceCurrency.Gems, "60", Palette.Orange),
        (Signs.Gem, "x 450", PriceCurrency.Dollars, "$4.99", Palette.Blue),
        (Signs.HeroToken, "x 50", PriceCurrency.Coins, "1234567", Palette.Violet),
        (Signs.Energy, "x 15", PriceCurrency.Ad, "", Palette.Violet),
        (Signs.HeroCard, "Claimed", PriceCurrency.Free, "", Palette.Blue),
        (Signs.Ticket, "x 40", PriceCurrency.HeroTokens, "8", Palette.Blue),
        (Signs.Trophy, "x 10", PriceCurrency.Free, "", Palette.Green),
        (Signs.MuchEnergy, "x 25", PriceCurrency.Gems, "20", Palette.Violet),
    ];

    protected override string Title => "Pieces";

    protected override void BuildScreen(Rect page)
    {
        Heading.AddRibbon("RARE", Color.Hex(0x74B6FF));
        Heading.AddTimer(new ExampleTimer()).TimerLabel.Text = "12d 4h 59m";
        var body = page.AddBody();
        string[] tabs = ["Today", "Chests", "Coins"];
        // Each tab is 260 wide and starts 280 after the one before, at 80, 360 and 640, which
        // leaves gaps of 20. The index also picks the sign, so there must be at least as many
        // goods as tabs.
        foreach (var (index, name) in tabs.Index())
            body.AddTab<KelButton>(Focus, name, name, goods[index].Sign).Rect.Pin(At.UpperLeft, 80 + index * 280, 0, 260, 80);
        Focus.Tabs[0].Object.Get<TabLook>()!.IsOpen = true;
        AddGoods(body.AddOpenWell().FillTop(400, down: 96));
        AddSmallPieces(body.AddOpenWell().Pin(At.LowerLeft, 0, 0, 980, 368));
        page.AddSecondButton<KelButton>("Choose", "Choose", Palette.Green);
        var upgrade = page.AddMainButton<KelButton>("Upgrade", "Upgrade");
        upgrade.AddPrice().SetPrice(PriceCurrency.HeroTokens, 25);
        upgrade.Price.IsLacking = true;
        upgrade.Rect.AddBadge(new CounterView { ShowNumber = false }).SetCount(1);
    }

    private void AddGoods(Rect well)
    {
        var strip = well.AddStrip("Goods");
        strip.Content.Object.Add(new Row { Spacing = MenuLayout.Gap, Padding = 32 });
        foreach (var (index, (sign, amount, currency, price, hue)) in goods.Index())
        {
            var card = strip.Content.AddGoodsCard(new KelButton(), $"Goods{index}", hue);
            card.Goods.Header.Text = amount;
            card.Goods.Picture.Icon = sign;
            card.Goods.IsClaimed = amount == "Claimed";
            card.Price.SetPrice(currency, price);
            card.Rect.ComeIn(index);
            // Keeps a button that is set already, so at most the first card becomes the
            // EnterButton.
            EnterButton ??= card;
        }
    }

    private static void AddSmallPieces(Rect well)
    {
        foreach (var (index, (_, _, currency, price, _)) in goods[..4].Index())
        {
            var button = well.AddPriceButton<KelButton>($"Price{index}");
            button.Rect.PinCenter(At.UpperLeft, 135 + index * 236, -76, 216, 80);
            // The third price, 1234567 in the table, gives way to 2800 here; the other three are
            // shown as they stand.
            button.Price.SetPrice(currency, index == 2 ? "2800" : price);
        }
        for (var i = 0; i < 2; i++)
        {
            well.AddLevel($"{4 + 8 * i}").Rect.PinCenter(At.UpperLeft, 64, -190 - 100 * i, 64, 64);
            var bar = well.AddCardBar();
            bar.Rect.Pin(At.UpperLeft, 136, -170 - 100 * i, 260, 40);
            // Shows 7 of 10 in the first round and 257 of 250 in the second, so one bar is short
            // of its goal and the other is past it.
            bar.Show(7 + 250 * i, 10 + 240 * i);
        }
        well.AddCheck().PinCenter(At.UpperLeft, 480, -190, 52, 52);
        var tile = well.AddButton<KelButton>("Tile", "Open", Palette.Blue);
        tile.Rect.PinCenter(At.LowerRight, -350, 110, 200, 150).AddBadge(new CounterView()).SetCount(12);
        var covered = well.AddButton<KelButton>("Covered", "Shop", Palette.Blue);
        covered.Rect.PinCenter(At.LowerRight, -126, 110, 200, 150);
        covered.AddCover("Shop");
    }

    private sealed class ExampleTimer : KelTimerView
    {
        protected override bool TimerWithSeconds => false;
    }
}

internal sealed class PiecesCelebration : Celebration
{
    protected override string Title => "Well done!";

    protected override void BuildCelebration(Rect page)
    {
        page.AddPicture("Trophy", Signs.Trophy).Rect.PinCenter(At.Center, 0, 0, 520, 520).ComeIn();
        page.AddSparkles(Palette.Golden, Color.White).Burst(40);
        AddWayOut<CloseWindowButton>("Great", "Great");
    }
}
