using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// A quest was claimed and has left its list.
public sealed class QuestClaimedSignal : KelSignal<QuestSavedData>;

/// The two quest lists.
public sealed class QuestsModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;

    /// In milliseconds of the server clock. A delay that is not set counts as 0.
    public long GetNextRefillTime(QuestsListId listId)
        => playerSaveModel.GetLastQuestRefillTime(listId) + Math.Max(playerSaveModel.GetCurrentQuestDelay(listId), 0) * 1000;
}

public sealed class QuestsModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<QuestsModel>().Shared();
        injectionBinder.Bind<QuestClaimedSignal>().Shared();
    }
}
