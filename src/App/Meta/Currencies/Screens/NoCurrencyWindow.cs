using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// Says which currency is short, and leads to its tab in the shop.
public sealed class NoCurrencyWindow : MenuDialog
{
    private Picture icon = null!;
    private Label line = null!;

    public LazyProxy<CurrencyType> Currency { get; } = new();
    public KelButton ShopButton { get; private set; } = null!;

    protected override string Title => "Not quite enough {0}";

    public void Initialize(CurrencyType type) => Currency.SetValue(type);

    public void SetIcon(Icon? image) => icon.Icon = image;

    public void SetCurrencyName(string name) => TitleLabel.Fill(name.ToLowerInvariant());

    public void SetHint(string hint) => line.Text = hint;

    protected override void BuildDialog(Rect body)
    {
        (icon, var words) = AddPictureAndWords(body, null);
        line = words.AddStory("Line", "", 32);
        line.Alignment = At.Left;
        EnterButton = ShopButton = Buttons.Add<KelButton>("ToTheShop", "To the shop", Palette.Orange);
    }
}

public sealed class NoCurrencyWindowMediator : KelMediator<NoCurrencyWindow>
{
    [Inject] private readonly EconomyConfig economyConfig = null!;
    [Inject] private readonly CurrencyViewConfig currencyViewConfig = null!;
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly ShowShopWithTabCategorySignal showShopSignal = null!;

    public override void OnRegister()
    {
        view.ShopButton.OnClick += GoToShop;
        view.Currency.GetValue(Fill);
    }

    public override void OnRemove() => view.ShopButton.OnClick -= GoToShop;

    private void Fill(CurrencyType type)
    {
        view.SetIcon(economyConfig.GetCurrencyIcon(type));
        view.SetCurrencyName(currencyViewConfig.GetCurrencyName(type));
        view.SetHint(Words.Of("currencies")[type].description);
    }

    private void GoToShop()
    {
        if (windowModel.GetAllWindows().Any(window => window is IShopScreen))
            windowModel.Hide(view);
        else
            windowModel.HideAll();
        showShopSignal.Dispatch(view.Currency.ValueUnsafe);
    }
}

public sealed class ShowNoCurrencyCommand : KelCommand
{
    [Inject] private readonly CurrencyType type = default;
    [Inject] private readonly WindowFactory windowFactory = null!;

    public override void Execute() => windowFactory.CreateWindow<NoCurrencyWindow>(window => window.Initialize(type)).Show();
}
