using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// A late purchase can open a second reward screen over this one, so it hurries on only while it is the top window.
public sealed class OpenChestWithRewardsScreenMediator : KelMediator<OpenChestWithRewardsScreen>
{
    [Inject] private readonly SpawnChestAnimationsSignal spawnChestAnimationsSignal = null!;
    [Inject] private readonly SkipChestAnimationSignal skipChestAnimationSignal = null!;
    [Inject] private readonly WindowHiddenSignal windowHiddenSignal = null!;
    [Inject] private readonly HeroUnlockedSignal heroUnlockedSignal = null!;
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly AudioConfig audioConfig = null!;
    [Inject] private readonly AudioPlayerModel audioPlayerModel = null!;
    [Inject] private readonly ChestFactory chestFactory = null!;
    [Inject] private readonly HeroCardRewardFactory heroCardRewardFactory = null!;
    [Inject] private readonly ItemCardRewardFactory itemCardRewardFactory = null!;
    [Inject] private readonly CurrencyRewardFactory currencyRewardFactory = null!;
    [Inject] private readonly HeroRarityConfig heroRarityConfig = null!;
    [Inject] private readonly HeroRarityViewConfig heroRarityViewConfig = null!;
    [Inject] private readonly EquipmentViewsConfig equipmentViewsConfig = null!;
    [Inject] private readonly CurrencyViewConfig currencyViewConfig = null!;

    private ChestSounds Sounds => audioConfig.ChestSounds;

    public override void OnRegister()
    {
        spawnChestAnimationsSignal.AddListener(Fill, this);
        skipChestAnimationSignal.AddListener(() => IfOnTop(view.SkipAnimation), this);
        windowHiddenSignal.AddListener(_ => IfOnTop(view.ResumeAnimation), this);
        view.OnNewHeroShown += heroUnlockedSignal.Dispatch;
    }

    public override void OnRemove() => view.OnNewHeroShown -= heroUnlockedSignal.Dispatch;

    private void IfOnTop(Action hurry)
    {
        if (windowModel.GetTop() == view)
            hurry();
    }

    private void Fill(ChestRewardData rewards)
    {
        if (view.HasStarted)
            return;
        view.Animation.SetSounds(Sounds, audioPlayerModel);
        if (rewards.Type.IsChest() && chestFactory.CreateChest(rewards.Type) is { } chest)
            view.Animation.SetChest(chest);
        rewards.HeroCards.ForEach(AddHeroCards);
        rewards.ItemCards.ForEach(AddItem);
        rewards.Currency.ForEach(currency => AddCurrency(rewards.Type, currency));
        view.StartAnimation();
    }

    private void AddHeroCards(HeroCardRewardData cards)
    {
        var rarity = heroRarityConfig.GetHeroRarity(cards.HeroId);
        view.AddCard(heroCardRewardFactory.CreateChestReward(cards.HeroId, cards.Amount), heroRarityViewConfig.GetRarityColor(rarity),
            Sounds.GetClipByHeroRarity(rarity), cards.IsNew ? cards.HeroId : null);
    }

    private void AddItem(ItemCardRewardData item)
        => view.AddCard(itemCardRewardFactory.CreateChestReward(item.Rarity, item.Type, item.ItemId),
            equipmentViewsConfig.GetRarityColor(item.Rarity), Sounds.GetClipByItemRarity(item.Rarity));

    private void AddCurrency(ChestType chestType, CurrencyRewardData currency)
        => view.AddCard(currencyRewardFactory.CreateChestReward(chestType, currency.Type, currency.Amount),
            currencyViewConfig.GetCurrencyColor(currency.Type), Sounds.GetClipByCurrencyType(currency.Type));
}
