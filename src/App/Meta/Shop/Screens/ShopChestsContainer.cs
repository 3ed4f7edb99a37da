using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// The section of the chests.
public sealed class ShopChestsContainer : ShopTabContainer;

public sealed class ShopChestsContainerMediator : KelMediator<ShopChestsContainer>
{
    [Inject] private readonly ShopChestsModel model = null!;
    [Inject] private readonly ShopChestsFactory factory = null!;
    [Inject] private readonly AllGenericChestsConfig genericChests = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;

    public override void OnRegister()
    {
        foreach (var chest in model.GetAvailableChests())
        {
            var card = factory.CreateButton(chest, view.Well);
            Showcase.Of(card).Line.Text = genericChests.GetGenericConfig(chest.ChestType) is { } recipe ? BestOf(recipe) : "";
            view.AddCard(card);
        }
    }

    /// Names the rarest hero cards, which every chest of this recipe holds; the popup lists the rest.
    private string BestOf(ChestConfig recipe) => recipe.heroCardRewards.MaxBy(row => row.targetRarity) is { } best
        ? $"{ChestRewardPreview.Amount(best.GetCardsAmountRange(trophiesModel.CurrentTrophyTierLevel))} {best.targetRarity}\nhero cards"
        : "";
}

public sealed class ShopChestButton : BaseShopButton;

public sealed class ShopChestButtonMediator : KelButtonMediator<ShopChestButton>
{
    [Inject] private readonly ShopChestsModel model = null!;

    protected override void OnClick() => model.ShowConfirmationPopup(view.ShopItemId);
}
