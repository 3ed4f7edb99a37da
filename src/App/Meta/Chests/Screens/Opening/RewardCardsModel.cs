using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Makes the cards that fly out of a chest, each with the colour and the sound of its rarity.</summary>
public sealed class RewardCardsModel(HeroCardRewardFactory heroCardRewardFactory, ItemCardRewardFactory itemCardRewardFactory,
    CurrencyRewardFactory currencyRewardFactory, HeroRarityConfig heroRarityConfig, HeroRarityViewConfig heroRarityViewConfig,
    EquipmentViewsConfig equipmentViewsConfig, CurrencyViewConfig currencyViewConfig, AudioConfig audioConfig)
{
    private ChestSounds Sounds => audioConfig.ChestSounds;

    public void AddTo(OpenChestWithRewardsScreen screen, ChestRewardData rewards)
    {
        // Several rows of a recipe can bring the same hero, who still gets one card.
        foreach (var cards in rewards.HeroCards.GroupBy(cards => cards.HeroId))
            AddHeroCards(screen, cards.First() with { Amount = cards.Sum(one => one.Amount) });
        rewards.ItemCards.ForEach(item => AddItem(screen, item));
        rewards.Currency.ForEach(currency => AddCurrency(screen, rewards.Type, currency));
    }

    private void AddHeroCards(OpenChestWithRewardsScreen screen, HeroCardRewardData cards)
    {
        var rarity = heroRarityConfig.GetHeroRarity(cards.HeroId);
        screen.AddCard(heroCardRewardFactory.CreateChestReward(cards.HeroId, cards.Amount), heroRarityViewConfig.GetRarityColor(rarity),
            Sounds.GetClipByHeroRarity(rarity), cards.IsNew ? cards.HeroId : null);
    }

    private void AddItem(OpenChestWithRewardsScreen screen, ItemCardRewardData item)
        => screen.AddCard(itemCardRewardFactory.CreateChestReward(item.Rarity, item.Type, item.ItemId),
            equipmentViewsConfig.GetRarityColor(item.Rarity), Sounds.GetClipByItemRarity(item.Rarity));

    private void AddCurrency(OpenChestWithRewardsScreen screen, ChestType chestType, CurrencyRewardData currency)
        => screen.AddCard(currencyRewardFactory.CreateChestReward(chestType, currency.Type, currency.Amount),
            currencyViewConfig.GetCurrencyColor(currency.Type), Sounds.GetClipByCurrencyType(currency.Type));
}
