using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// <summary>The rule of one quest: whether its list takes it, what advances it, and how it reads.</summary>
public abstract class BaseQuestLogic
{
    protected const int NoTarget = -1;

    [Inject] protected readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly QuestProgressSignal questProgressSignal = null!;

    public QuestsListId QuestsListId { get; set; }
    public QuestViewConfig QuestViewConfig { get; set; } = null!;
    public int QuestSaveKey { get; private set; }

    /// <summary>The kind of record that content must give for this quest type.</summary>
    public virtual Type ConfigType => typeof(BaseQuestConfig);

    public void Initialize(int questSaveKey)
    {
        QuestSaveKey = questSaveKey;
        Subscribe();
    }

    public void OnRemove() => UnSubscribe();

    /// <summary>A new, unsaved record; null when the list already holds a quest of this type.</summary>
    public virtual QuestSavedData? TryCreateQuestSaveData(bool isHard, HeroId heroId, BaseQuestConfig config)
        => CheckIfCanBeCreated() ? CreateQuestData(config, NoTarget, isHard, heroId) : null;

    public virtual string GetQuestDescription() => QuestViewConfig.QuestDescription;

    public QuestSavedData? GetQuestSaveData() => playerSaveModel.GetQuestByKey(QuestSaveKey);

    protected abstract void Subscribe();
    protected abstract void UnSubscribe();

    protected static T GetRandomEnum<T>(List<T> kinds) where T : Enum => Show.Chance.Of(kinds);

    protected string Describe(object target) => string.Format(QuestViewConfig.QuestDescription, target);

    /// <summary>With a target, only a quest of the same type and target excludes the new one.</summary>
    protected bool CheckIfCanBeCreated(int? target = null) => !playerSaveModel.GetSavedQuests(QuestsListId).Values
        .Any(quest => quest.QuestTypeId == QuestViewConfig.QuestTypeId && (target is null || quest.TypeValue == target));

    protected QuestSavedData CreateQuestData(BaseQuestConfig config, int valueTypeId, bool isHard, HeroId heroId) => new()
    {
        QuestsListId = QuestsListId,
        QuestTypeId = QuestViewConfig.QuestTypeId,
        MaxQuestProgress = config.GetRandomMaxQuestProgress(isHard),
        IsHard = isHard,
        TypeValue = valueTypeId,
        HeroId = heroId,
        QuestRewards = config.questReward.GetRewardsData(config.questDifficultyMultiplier, isHard),
    };

    /// <summary>The last step may go beyond the target.</summary>
    protected void TryAddQuestProgress(int progress)
    {
        if (!CheckIfCanGiveProgress() || progress <= 0)
            return;
        var quest = GetQuestSaveData()!;
        var previous = quest.QuestProgress;
        playerSaveModel.AddQuestProgress(QuestSaveKey, progress);
        questProgressSignal.Dispatch(new QuestProgressData(QuestSaveKey, previous, quest.QuestProgress, quest.MaxQuestProgress));
    }

    private bool CheckIfCanGiveProgress()
    {
        if (playerSaveModel.TryGetQuestByKey(QuestSaveKey, out var quest))
            return !quest.IsCompleted && (!quest.IsHeroQuest || quest.HeroId == playerSaveModel.CurrentHeroId);
        var name = QuestViewConfig is null ? "No view config??" : $"Quest: {QuestViewConfig.QuestTypeId}";
        AppLog.LogError($"COULDN'T GET QUEST BY KEY: {QuestSaveKey}, {name}");
        return false;
    }
}
