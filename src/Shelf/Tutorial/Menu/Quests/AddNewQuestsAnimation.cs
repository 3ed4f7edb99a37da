/*
 * Run locks the input and starts an asynchronous loop that creates the quests with pauses between
 * them, signals a refill after each, and finishes the checkpoint at the end. Terminate cancels the
 * loop's token, so an interrupted pause adds no further quest and does not finish the checkpoint.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Adds the lesson's second set of quests one by one, with the input locked.</summary>
public sealed class AddNewQuestsAnimation : MenuTutorialCPListener
{
    /// <summary>In milliseconds of scaled time.</summary>
    private const int BeforeFirst = 2200, AfterEach = 500;

    [Inject] private readonly QuestsRefilledSignal questsRefilledSignal = null!;
    [Inject] private readonly QuestsModel questsModel = null!;

    private readonly TutorialQuestsConfig tutorialQuestsConfig = new();
    private CancellationTokenSource? source;

    public override void Run()
    {
        base.Run();
        LockInput();
        source = new CancellationTokenSource();
        AddQuests(source.Token).Forget();
    }

    public override void Terminate()
    {
        // Cancel must precede Dispose, because a disposed source cannot be cancelled. The null
        // makes a second Terminate skip both.
        source?.Cancel();
        source?.Dispose();
        source = null;
        base.Terminate();
    }

    /// <summary>
    /// With the two configured quests, they come at about 2200 and 2700 ms and the checkpoint
    /// finishes at about 3200 ms.
    /// </summary>
    private async Task AddQuests(CancellationToken token)
    {
        await Show.Tasks.Delay(BeforeFirst, token: token);
        foreach (var config in tutorialQuestsConfig.secondRefill)
        {
            questsModel.TryCreateQuest(QuestsListId.Quests6hList, config);
            questsRefilledSignal.Dispatch(QuestsListId.Quests6hList);
            await Show.Tasks.Delay(AfterEach, token: token);
        }
        FinishCheckpoint();
    }
}
