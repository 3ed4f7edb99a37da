using System.Diagnostics.CodeAnalysis;
using Cairnfall.App.Save;

namespace Cairnfall.Shelf;

/// <summary>More queries of the player's save, and two changes to it.</summary>
public static class UnusedSaveQueries
{
    extension(PlayerSaveModel save)
    {
        public bool TryGetCurrentHeroSave([NotNullWhen(true)] out HeroSaveData? record)
            => save.TryGetHeroSave(save.CurrentHeroId, out record);

        public List<QuestRewardData> GetQuestRewards(int key) => save.GetQuestByKey(key)?.QuestRewards ?? [];
        public int GetSaveQuestValueType(int key) => save.GetQuestByKey(key)?.TypeValue ?? 0;

        public int GetOpenedBattlePassChestsCount(bool isPremium) => save.ChestsOf(ChestSource.BattlePass)
            .Where(row => row.SourceIndex == ChestSaveInfo.GetBattlePassSourceIndex(isPremium)).Sum(row => row.ChestIndexes.Count);

        public int GetOpenedCampChestsCount() => save.ChestsOf(ChestSource.Camp).Sum(row => row.ChestIndexes.Count);

        public void ActivateGoldPass() => save.IsCurrentBattlePassPremium = true;
        public void DisableDailyOffer(string productId) => save.DisableDailyOffer(save.GetDailyOffer(productId));
    }

    public static DateTime StartOfDay(this DateTime date) => date.Date;
}
