using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Tutorial;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Frames a quest's row. It hides the daily list and the refill timers, and does not show them again.</summary>
public sealed class ClaimQuest : ClickButton<QuestButtonView>
{
    public override void Run()
    {
        foreach (var list in Show.Scenes.FindAll<QuestsHolderView>().Where(list => list.QuestsListId == QuestsListId.QuestsDailyList))
            list.Object.Active = false;
        foreach (var timer in Show.Scenes.FindAll<QuestInfoRefillObjectView>())
            timer.Object.Active = false;
        base.Run();
    }
}
