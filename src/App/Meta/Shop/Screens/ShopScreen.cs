using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The shop: a row of tabs over one strip of sections that scrolls sideways.
public sealed class ShopScreen : MenuScreen, IShopScreen
{
    private const float TabWidth = 320, TabHeight = 84, TabsFromLeft = 40, TabsApart = 36;

    private readonly List<ShopCategoryButtonView> tabs = [];

    private Rect body = null!;
    private ShopScrollRectView strip = null!;

    protected override string Title => "Shop";

    public void FocusOn(ShopTabCategory category) => EnterButton = tabs.Find(tab => tab.Category == category) ?? tabs[0];

    protected override void BuildScreen(Rect page)
    {
        body = page.AddBody();
        strip = ShopScrollRectView.Create(body.AddRect("Sections").Fill(top: TabHeight + 16));
        AddSection(new DailyOffersContainer(Focus), ShopTabCategory.DailyOffers, "Today", Icons.Clock);
        AddSection(new ShopChestsContainer(), ShopTabCategory.Chests, "Chests", Signs.HeroCard);
        AddSection(new HardCurrencyContainer(), ShopTabCategory.Gems, "Gems", Signs.Gem);
        AddSection(new ExchangeCurrencyContainer(CurrencyType.Coins), ShopTabCategory.Coins, "Coins", Signs.Coin);
        AddSection(new ExchangeCurrencyContainer(CurrencyType.HeroTokens), ShopTabCategory.HeroTokens, "Hero tokens", Signs.HeroToken);
        tabs[0].Rect.AddBadge(new ShopOffersCounterView());
        tabs[0].ChangeState(true);
        EnterButton = tabs[0];
    }

    private void AddSection(ShopTabContainer section, ShopTabCategory category, string name, Icon sign)
    {
        var tab = body.AddTab<ShopCategoryButtonView>(Focus, $"{category}Tab", name, sign);
        tab.Category = category;
        tab.Rect.Pin(At.UpperLeft, TabsFromLeft + tabs.Count * (TabWidth + TabsApart), 0, TabWidth, TabHeight);
        tabs.Add(tab);
        strip.Add(section, category, name);
    }
}

public sealed class ShopCategoryButtonView : KelButton
{
    public ShopTabCategory Category { get; set; }

    public void ChangeState(bool isOn) => Object.Get<TabLook>()!.IsOpen = isOn;
}

public sealed class ShopCategoryButtonMediator : KelButtonMediator<ShopCategoryButtonView>
{
    [Inject] private readonly ShopCategoryChangedSignal changedSignal = null!;
    [Inject] private readonly ShowShopCategorySignal showCategorySignal = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        changedSignal.AddListener(category => view.ChangeState(category == view.Category), this);
    }

    protected override void OnClick() => showCategorySignal.Dispatch(view.Category);
}

public sealed class ShowShopTabCategoryCommand : KelCommand
{
    [Inject] private readonly ShopTabCategory category = default;
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly WindowFactory windowFactory = null!;
    [Inject] private readonly ShowShopCategorySignal showCategorySignal = null!;

    public override void Execute()
    {
        if (windowModel.TryGetWindow<ShopScreen>(out var open))
        {
            GoToTab(open!);
            return;
        }
        windowModel.HideAll();
        var screen = windowFactory.CreateWindow<ShopScreen>();
        screen.Show();

        // The sections have their widths only once their mediators have filled them.
        Show.Tweens.After(0, () => GoToTab(screen.Instance), unscaled: true);
    }

    private void GoToTab(ShopScreen screen)
    {
        screen.FocusOn(category);
        showCategorySignal.Dispatch(category);
    }
}
