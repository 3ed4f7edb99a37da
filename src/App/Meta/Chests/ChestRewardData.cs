using Cairnfall.App.Save;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public enum RewardType { Currency, HeroCard, ItemCard }

public interface IRewardData
{
    RewardType RewardType { get; }
}

public sealed record CurrencyRewardData(CurrencyType Type, int Amount) : IRewardData
{
    public RewardType RewardType => RewardType.Currency;
}

/// <summary>IsNew: the hero was not unlocked when the reward was drawn.</summary>
public sealed record HeroCardRewardData(HeroId HeroId, int Amount, bool IsNew) : IRewardData
{
    public RewardType RewardType => RewardType.HeroCard;
}

public sealed record ItemCardRewardData(Rarity Rarity, EquipmentType Type, HeroId HeroId) : IRewardData
{
    public RewardType RewardType => RewardType.ItemCard;

    /// <summary>0 until the item has been created.</summary>
    public int ItemId { get; set; }

    public void SetItemId(int itemId) => ItemId = itemId;
}

/// <summary>What one chest gives, each kind in the order of the draw.</summary>
public sealed class ChestRewardData(ChestType type)
{
    public ChestType Type => type;
    public List<CurrencyRewardData> Currency { get; } = [];
    public List<HeroCardRewardData> HeroCards { get; } = [];
    public List<ItemCardRewardData> ItemCards { get; } = [];

    /// <summary>Ignores null, which stands for a row that gave nothing.</summary>
    public void AddReward(IRewardData? reward)
    {
        switch (reward)
        {
            case CurrencyRewardData currency: Currency.Add(currency); break;
            case HeroCardRewardData cards: HeroCards.Add(cards); break;
            case ItemCardRewardData item: ItemCards.Add(item); break;
        }
    }
}
