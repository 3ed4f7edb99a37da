using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// Confirms the purchase of a chest, and lists what it may hold.
public sealed class BuyChestPopupWindow : MenuDialog
{
    private const float RowHeight = 60, RowWidth = 640;

    private Rect rows = null!;

    public LazyProxy<ShopChestData> Chest { get; } = new();
    public KelButton BuyButton { get; private set; } = null!;
    public Picture ChestPicture { get; private set; } = null!;

    protected override string Title => "";
    protected override Vector2 Size => new(1100, 820);

    public void AddReward(Icon sign, Color tint, string kind, string amount)
    {
        var row = rows.AddPanel("Reward", Palette.Dark).Rect.PinCenter(At.Center, 0, 0, RowWidth, RowHeight);
        var picture = row.AddPicture("Sign", sign);
        picture.Color = tint;
        picture.Rect.PinCenter(At.Left, 44, 0, 56, 56);
        var name = row.AddLabel("Kind", kind, 30);
        name.Alignment = At.Left;
        name.Color = tint;
        name.Rect.Fill(88);
        var number = row.AddLabel("Amount", amount, 30);
        number.Alignment = At.Right;
        number.Rect.Fill(0, 0, 20);
    }

    protected override void BuildDialog(Rect body)
    {
        var (picture, words) = AddPictureAndWords(body, null);
        ChestPicture = picture;
        rows = words;
        rows.Object.Add(new Row { Downwards = true, Spacing = 6 });
        rows.AddLabel("Inside", "What is inside", 32).Color = Palette.Golden;
        EnterButton = BuyButton = Buttons.Add<KelButton>("Buy", "Buy for", Palette.Green);
    }
}

public sealed class BuyChestPopupWindowMediator : KelMediator<BuyChestPopupWindow>
{
    [Inject] private readonly ShopChestsModel model = null!;
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;
    [Inject] private readonly AllGenericChestsConfig genericChests = null!;
    [Inject] private readonly ChestIconConfig icons = null!;
    [Inject] private readonly ShopViewConfig looks = null!;
    [Inject] private readonly EconomyConfig economy = null!;
    [Inject] private readonly CurrencyViewConfig currencies = null!;
    [Inject] private readonly HeroRarityViewConfig heroLooks = null!;
    [Inject] private readonly EquipmentViewsConfig itemLooks = null!;

    public override void OnRegister()
    {
        view.BuyButton.OnClick += Buy;
        view.Chest.GetValue(Fill);
    }

    public override void OnRemove() => view.BuyButton.OnClick -= Buy;

    private void Fill(ShopChestData chest)
    {
        view.BuyButton.AddPrice().SetPrice(chest.PriceCurrency, chest.Price);
        if (genericChests.GetGenericConfig(chest.ChestType) is not { } recipe)
        {
            AppLog.LogError("BuyChestPopupWindowMediator -> ChestConfig is null!");
            return;
        }
        view.TitleLabel.Text = looks.GetChestName(recipe.Type);
        view.ChestPicture.Icon = icons.GetIcon(recipe.Type);
        ListRewards(recipe, trophiesModel.CurrentTrophyTierLevel);
    }

    private static string Amount(IntMinMax range) => range.Min == range.Max ? $"{range.Min}" : $"{range.Min} - {range.Max}";

    private void ListRewards(ChestConfig recipe, int tier)
    {
        foreach (var row in recipe.currencyRewards)
        {
            var name = currencies.GetCurrencyName(row.currencyType);
            view.AddReward(economy.GetCurrencyIcon(row.currencyType), Color.White, name, Amount(row.GetCurrencyAmountRange(tier)));
        }
        foreach (var row in recipe.heroCardRewards.OrderBy(row => row.targetRarity))
        {
            var tint = heroLooks.GetRarityColor(row.targetRarity);
            view.AddReward(heroLooks.HeroCardIcon, tint, $"{row.targetRarity} HERO", Amount(row.GetCardsAmountRange(tier)));
        }
        foreach (var row in recipe.itemCardRewards.OrderBy(row => row.itemRarity))
        {
            var tint = itemLooks.GetRarityColor(row.itemRarity).Light;
            view.AddReward(itemLooks.UniversalItemIcon, tint, $"{row.itemRarity} item", $"{row.itemDropChance}% CHANCE");
        }
    }

    private void Buy()
    {
        windowModel.Hide<BuyChestPopupWindow>();
        model.Buy(view.Chest.ValueUnsafe);
    }
}

public sealed class ShowBuyChestPopupCommand : KelCommand
{
    [Inject] private readonly ShopChestData chest = null!;
    [Inject] private readonly WindowFactory windowFactory = null!;

    public override void Execute() => windowFactory.CreateWindow<BuyChestPopupWindow>(window => window.Chest.SetValue(chest)).Show();
}
