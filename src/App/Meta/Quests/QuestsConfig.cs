using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>The sizes and the price of the two quest lists.</summary>
public sealed class QuestsConfig : AbstractConfig
{
    public int max6hQuests = 3, maxDailyQuests = 3;

    /// <summary>Quests added to a list for each period and for each bought top-up.</summary>
    public int maxQuestRefillAmount = 3;

    /// <summary>How many quests of a list may be bound to a hero.</summary>
    public int maxHeroQuestsAmount = 1;

    /// <summary>The price of a top-up, in the currency of its button.</summary>
    public int questsRefillCost = 10;

    public List<QuestViewConfig> allQuestsViewConfigs =
        [.. Words.Of("quests").entries.Select(entry => new QuestViewConfig(Enum.Parse<QuestTypeId>(entry.Key), entry.Value.description))];

    public int GetMaxQuests(QuestsListId list)
    {
        if (list is QuestsListId.Quests6hList or QuestsListId.QuestsDailyList)
            return list == QuestsListId.Quests6hList ? max6hQuests : maxDailyQuests;
        AppLog.LogError($"No max quests variable for {list}");
        return 0;
    }

    public QuestViewConfig? GetQuestViewConfig(QuestTypeId type)
    {
        var config = allQuestsViewConfigs.Find(view => view.QuestTypeId == type);
        if (config is null)
            AppLog.LogError($"No quest view config for {type}");
        return config;
    }
}

/// <summary>The text of a quest type. Its {0} stands for the quest's target.</summary>
public sealed record QuestViewConfig(QuestTypeId QuestTypeId, string QuestDescription);
