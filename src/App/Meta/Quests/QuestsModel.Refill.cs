using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

// When the lists are topped up. Times are milliseconds of the server clock; the stored delays are seconds.
public sealed partial class QuestsModel
{
    private const int DailyDelay = 86400, Never = -1;

    private readonly Dictionary<QuestsListId, KelTimer> refillTimers = [];

    /// <summary>Null before the list's first timed step.</summary>
    public KelTimer? GetRefillTimer(QuestsListId list) => refillTimers.GetValueOrDefault(list);

    public long GetNextRefillTime(QuestsListId list) => playerSaveModel.GetLastQuestRefillTime(list) + StoredPeriod(list);

    /// <summary>Adds the quests of all ended periods. With `ignoreTimers` it is a bought top-up, which adds some in any case.</summary>
    public void TryFillQuests(QuestsListId list, bool ignoreTimers)
    {
        var periods = TakeEndedPeriods(list);
        if (periods > 0 || ignoreTimers)
            FillQuests(list, Math.Max(periods, 1) * questsConfig.maxQuestRefillAmount);
        if (!ignoreTimers)
            SetQuestRefillTimer(list);
        questsRefilledSignal.Dispatch(list);
    }

    private long StoredPeriod(QuestsListId list) => Math.Max(playerSaveModel.GetCurrentQuestDelay(list), 0) * 1000;

    /// <summary>The new period begins where the last ended one ended, and takes its length from the present tier.</summary>
    private long TakeEndedPeriods(QuestsListId list)
    {
        var (last, period, now) = (playerSaveModel.GetLastQuestRefillTime(list), StoredPeriod(list), ServerTime.Timestamp);
        var isFirst = last == Never || period == 0;
        var periods = isFirst ? 1 : Math.Max(now - last, 0) / period;
        if (periods > 0)
            SetQuestRefillDelay(list);
        // A refill that lies ahead was stored while the clock was wrong.
        playerSaveModel.SetLastQuestRefillTime(list, isFirst ? now : Math.Min(last + periods * period, now));
        return periods;
    }

    private void SetQuestRefillDelay(QuestsListId list)
    {
        if (list == QuestsListId.QuestsDailyList)
            playerSaveModel.SetQuestDelay(list, DailyDelay);
        else if (list == QuestsListId.Quests6hList)
            playerSaveModel.SetQuestDelay(list, trophiesModel.CurrentTier.shortQuestRefillTime);
    }

    private void SetQuestRefillTimer(QuestsListId list)
    {
        if (refillTimers.Remove(list, out var old))
            old.Dispose();
        var period = TimeSpan.FromMilliseconds(StoredPeriod(list));
        refillTimers[list] = new KelTimer(ServerTime.FromTimestamp(GetNextRefillTime(list)), period, () => TryFillQuests(list, false));
    }

    private void FillQuests(QuestsListId list, long amount)
    {
        var count = Math.Min(questsConfig.GetMaxQuests(list) - playerSaveModel.GetSavedQuests(list).Count, amount);
        var offered = list switch
        {
            QuestsListId.Quests6hList => trophiesModel.CurrentTier.quests6h,
            QuestsListId.QuestsDailyList => trophiesModel.CurrentTier.questsDaily,
            _ => null,
        };
        if (offered is null)
        {
            AppLog.LogError($"No config list for {list}");
            return;
        }
        var candidates = offered.ConvertAll(id => AppContent.All.Find(id)!);
        for (var i = 0; i < count; i++)
        {
            if (TryCreateRandomQuest(list, candidates))
                continue;
            AppLog.LogError("No quests to add!");
            return;
        }
    }

    /// <summary>A candidate that the list refuses is not tried again in this fill.</summary>
    private bool TryCreateRandomQuest(QuestsListId list, List<BaseQuestConfig> candidates)
    {
        while (candidates.Count > 0)
        {
            var config = Show.Chance.Of(candidates);
            if (TryCreateQuest(list, config))
                return true;
            candidates.Remove(config);
        }
        return false;
    }
}
