using Cairnfall.App.Save;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The sign and amount of one kind of reward on a quest's row; hidden if the quest pays none of it.</summary>
public sealed class QuestRewardView(QuestRewardsId questRewardsId, Icon sign, PriceBadge badge) : Behaviour
{
    public static QuestRewardView Create(Rect column, QuestRewardsId kind, Icon sign)
    {
        var badge = PriceBadge.Create(column, 30);
        return badge.Object.Add(new QuestRewardView(kind, sign, badge));
    }

    public void ShowAmount(QuestSavedData quest)
    {
        var amount = quest.QuestRewards?.Find(reward => reward.RewardId == questRewardsId).Amount ?? 0;
        badge.SetPrice(sign, $"{amount}");
        Object.Active = amount > 0;
    }
}
