/*
 * Run removes the quests that the save still holds, creates those of the first refill and raises
 * each saved quest to its maximum progress. It then brings the rows on screen into line and
 * finishes the checkpoint in the same call. Removal must come first, or old quests would be
 * completed along with the new ones.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Replaces the player's quests by the lesson's first set, all of them ready to claim.</summary>
public sealed class TutorialQuestsValidate : MenuTutorialCPListener
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly QuestsModel questsModel = null!;

    private readonly TutorialQuestsConfig tutorialQuestsConfig = new();

    public override void Run()
    {
        base.Run();
        LockInput();
        if (playerSaveModel.Quests.Count > 0)
        {
            LogWarning("In save already exist quest. Trying to repair ...");
            questsModel.RemoveAllQuests();
        }
        foreach (var config in tutorialQuestsConfig.firstRefill)
            questsModel.TryCreateQuest(QuestsListId.Quests6hList, config);
        // Progress is set by save key, so the quests are read back from the save instead of the
        // configs.
        foreach (var (key, quest) in playerSaveModel.GetSavedQuests())
            playerSaveModel.SetQuestProgress(key, quest.MaxQuestProgress);
        RefreshRows();
        FinishCheckpoint();
    }

    /// <summary>The drawer's rows follow only refills and progress that was played.</summary>
    private void RefreshRows()
    {
        foreach (var row in Show.Scenes.FindAll<QuestButtonView>(inactive: true))
        {
            // A key that the save no longer has belongs to a removed quest, so the row's enclosing
            // layout element is destroyed. A row without such an element is left alone.
            if (playerSaveModel.TryGetQuestByKey(row.QuestSaveKey, out var quest))
                row.UpdateProgress(quest);
            else
                row.Object.GetAbove<TweenLayoutElement>()?.Object.Destroy();
        }
    }
}
