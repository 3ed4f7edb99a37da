using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The one set of counters, above all screens and below the dialogs: energy, hero tokens, coins and gems.</summary>
public static class TopBar
{
    private const float Width = 230, Height = 64, Apart = 36, Down = 62;

    private static readonly PanelLook pill = new(Color.Hex(0x1C1430, 0.8f), Color.Hex(0x2F2747, 0.8f)) { Radius = 999, InnerEdge = 2 };

    public static void Create(SceneObject parent)
    {
        var page = Canvas.Create("TopBar", MenuLayers.TopBar, parent).Rect.AddGrowingPage();
        EnergyCurrencyAmountView.Create(AddCounter(page, "Energy", Signs.Energy, 3));
        var tokens = AddCurrency(page, CurrencyType.HeroTokens, null, 2);
        AddCurrency(page, CurrencyType.Coins, ParticlesWithTarget.Create(Signs.Coin, "coins", parent: parent), 1);
        AddCurrency(page, CurrencyType.Gems, ParticlesWithTarget.Create(Signs.Gem, "gems", parent: parent), 0);
        page.Object.Add<RewardFlightsView>();
        CurrencyParticlesFactoryView.Create(
            parent, new CurrencyParticleData(CurrencyType.HeroTokens, Signs.HeroToken, "heroTokens", tokens));
    }

    /// <summary>Returns the place of the counter's sign. The mediator sets the sign itself.</summary>
    private static Rect AddCurrency(Rect page, CurrencyType type, ParticlesWithTarget? particles, int fromRight)
    {
        var counter = AddCounter(page, $"{type}", Signs.Coin, fromRight);
        counter.Label.Rect.Fill(52, 0, 60);
        counter.Panel.Object.Add(new CurrencyAmountView { CurrencyType = type, Counter = counter, Particles = particles });
        var plus = counter.Panel.Rect.AddButton(
            new ShowShopCategoryButton { CurrencyType = type }, $"More{type}", "", Palette.Green, Icons.Plus, 24);
        plus.Rect.PinCenter(At.Right, -26, 0, 52, 56);
        plus.Look.Radius = 18;
        plus.Look.Icon!.Outline = 2.5f;
        plus.Object.Add(new FeatureLockView { TargetState = true });
        return counter.Icon.Rect;
    }

    private static Counter AddCounter(Rect page, string name, Icon sign, int fromRight)
    {
        var counter = page.AddCounter(name, sign, Palette.Gold, "");
        counter.Panel.Look = pill;
        counter.Panel.Rect.PinCenter(At.UpperRight, -MenuLayout.Margin - Width / 2 - fromRight * (Width + Apart), -Down, Width, Height);
        counter.Icon.Rect.PinCenter(At.Left, 14, 0, 78, 78);
        return counter;
    }
}

public sealed class MenuTopBarModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<AnimateCoinsRewardSignal>().Shared();
        injectionBinder.Bind<ShowShopWithTabCategorySignal>().Shared();
        BindViewToMediator<CurrencyAmountView, CurrencyAmountMediator>();
        BindViewToMediator<CurrencyParticlesFactoryView, CurrencyParticlesFactory>();
        BindViewToMediator<RewardFlightsView, RewardFlightsMediator>();
        BindViewToMediator<ShowShopCategoryButton, ShowShopCategoryButtonMediator>();
        BindViewToMediator<NoCurrencyWindow, NoCurrencyWindowMediator>();
        BindViewToMediator<EnergyTimerView, EnergyTimerMediator>();
        BindViewToMediator<EnergyCurrencyAmountView, EnergyCurrencyAmountMediator>();
        BindViewToMediator<RefillEnergyWindow, RefillEnergyWindowMediator>();
        BindViewToMediator<BuyEnergyWithGemsButton, BuyEnergyWithGemsButtonMediator>();
        BindViewToMediator<BuyEnergyWithAdButton, BuyEnergyWithAdButtonMediator>();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<ShowNoCurrencySignal, ShowNoCurrencyCommand>();
        BindSignalToCommand<ShowRefillEnergyPopupSignal, ShowRefillEnergyPopupCommand>();
    }
}
