namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    /// In seconds; -1 when it is not set.
    public long GetCurrentQuestDelay(QuestsListId listId) => listId switch
    {
        QuestsListId.Quests6hList => save?.Quest6HourlyRefillDelay,
        QuestsListId.QuestsDailyList => save?.QuestDailyRefillDelay,
        _ => null,
    } ?? -1;

    /// -1 for never.
    public long GetLastQuestRefillTime(QuestsListId listId) => listId switch
    {
        QuestsListId.Quests6hList => save?.Last6hQuestRefillTime,
        QuestsListId.QuestsDailyList => save?.LastDailyQuestRefillTime,
        _ => null,
    } ?? -1;
}
