using System.Diagnostics.CodeAnalysis;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    /// <summary>By quest key. Change it through the methods of this class, which schedule the write.</summary>
    public Dictionary<int, QuestSavedData> Quests
    {
        get => save is null ? [] : save.Quests ??= [];
        set => Change(save => save.Quests = value);
    }

    /// <summary>A new key, from 1.</summary>
    public int GetQuestSaveKey()
    {
        Change(save => save.QuestCounter++);
        return save?.QuestCounter ?? 0;
    }

    public void SaveQuest(int key, QuestSavedData data) => Change(_ => Quests.Add(key, data));
    public void RemoveQuestFromSave(int key) => Change(_ => Quests.Remove(key));
    public void AddQuestProgress(int key, int progress) => Change(_ => GetQuestByKey(key)?.QuestProgress += progress);
    public void ReleaseQuestFromHero(int key) => Change(_ => GetQuestByKey(key)?.HeroId = HeroId.None);
    public void SetQuestProgress(int key, int progress) => Change(_ => GetQuestByKey(key)?.QuestProgress = progress);

    public bool TryGetQuestByKey(int key, [NotNullWhen(true)] out QuestSavedData? data) => Quests.TryGetValue(key, out data);

    /// <summary>A missing key logs an error and gives null.</summary>
    public QuestSavedData? GetQuestByKey(int key)
    {
        if (TryGetQuestByKey(key, out var quest))
            return quest;
        var known = string.Concat(Quests.Select(saved => $"\n KEY:{saved.Key} VALUE:{saved.Value.QuestTypeId}"));
        AppLog.LogError($"COULDN'T GET QUEST BY KEY: {key}. Logging all the quests:{known}");
        return null;
    }

    // Both return a new dictionary, not the one of the save.
    public Dictionary<int, QuestSavedData> GetSavedQuests() => new(Quests);

    public Dictionary<int, QuestSavedData> GetSavedQuests(QuestsListId listId)
        => Quests.Where(quest => quest.Value.QuestsListId == listId).ToDictionary();

    public void SetQuestDelay(QuestsListId listId, long delay) => Change(save =>
    {
        if (listId == QuestsListId.Quests6hList)
            save.Quest6HourlyRefillDelay = delay;
        else if (listId == QuestsListId.QuestsDailyList)
            save.QuestDailyRefillDelay = delay;
    });

    public void SetLastQuestRefillTime(QuestsListId listId, long time) => Change(save =>
    {
        if (listId == QuestsListId.Quests6hList)
            save.Last6hQuestRefillTime = time;
        else if (listId == QuestsListId.QuestsDailyList)
            save.LastDailyQuestRefillTime = time;
    });

    /// <summary>In seconds; -1 when it is not set.</summary>
    public long GetCurrentQuestDelay(QuestsListId listId) => listId switch
    {
        QuestsListId.Quests6hList => save?.Quest6HourlyRefillDelay,
        QuestsListId.QuestsDailyList => save?.QuestDailyRefillDelay,
        _ => null,
    } ?? -1;

    /// <summary>-1 for never.</summary>
    public long GetLastQuestRefillTime(QuestsListId listId) => listId switch
    {
        QuestsListId.Quests6hList => save?.Last6hQuestRefillTime,
        QuestsListId.QuestsDailyList => save?.LastDailyQuestRefillTime,
        _ => null,
    } ?? -1;
}
