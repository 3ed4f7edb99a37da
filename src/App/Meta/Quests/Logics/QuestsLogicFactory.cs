using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>
/// The table of quest types. A new type takes an id, its logic, a row here and in QuestSigns, its words, and a file in
/// content/app/quests that a tier lists. Sim's QuestsSystem counts what happens in a match.
/// </summary>
public sealed class QuestsLogicFactory
{
    private InjectionBinder injectionBinder = null!;

    /// <summary>A logic that is not injected yet; null for a type that has none.</summary>
    public static BaseQuestLogic? Create(QuestTypeId type) => type switch
    {
        QuestTypeId.KillEnemiesQuest => new KillEnemiesQuestLogic(),
        QuestTypeId.KillEnemyQuest => new KillEnemyQuestLogic(),
        QuestTypeId.DestroyDestructibleQuest => new DestroyDestructibleQuestLogic(),
        QuestTypeId.EnemiesKilledBySpellsQuest => new KillEnemyBySpellsQuestLogic(),
        QuestTypeId.CollectDropQuest => new CollectDropQuestLogic(),
        QuestTypeId.PlayGameQuest => new PlayGameQuestLogic(),
        QuestTypeId.WinGameQuest => new WinGameQuestLogic(),
        QuestTypeId.WinGameWithMinHealthValueQuest => new WinGameWithAmountHpQuestLogic(),
        QuestTypeId.KillBossesQuest => new KillBossesQuestLogic(),
        QuestTypeId.KillChampionsQuest => new KillChampionsQuestLogic(),
        QuestTypeId.KillsAfterDashQuest => new KillsAfterDashQuestLogic(),
        QuestTypeId.ClaimQuestQuest => new ClaimQuestRewardsQuestLogic(),
        QuestTypeId.ClaimHardQuestQuest => new ClaimHardQuestRewardsQuestLogic(),
        QuestTypeId.KillEnemiesByTrapsQuest => new KillEnemyByTrapsQuestLogic(),
        QuestTypeId.DoubleKillsQuest => new DoubleKillsQuestLogic(),
        QuestTypeId.OpenChestQuest => new OpenChestQuestLogic(),
        QuestTypeId.CollectGoldQuest => new CollectGoldQuestLogic(),
        _ => null,
    };

    public void Initialize(InjectionBinder binder) => injectionBinder = binder;

    public BaseQuestLogic? GetQuestLogicForId(QuestTypeId type, QuestsListId list, QuestViewConfig viewConfig)
    {
        if (Create(type) is not { } logic)
        {
            AppLog.LogError($"error ... {type} has no logic");
            return null;
        }
        logic.QuestViewConfig = viewConfig;
        logic.QuestsListId = list;
        injectionBinder.Fill(logic);
        return logic;
    }
}
