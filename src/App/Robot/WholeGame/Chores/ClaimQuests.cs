using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>Opens the drawer and claims the finished quests. One claim may finish another.</summary>
internal sealed class ClaimQuests : Chore
{
    [Inject] private readonly PlayerSaveModel player = null!;

    public override bool IsDue => player.Quests.Values.Any(quest => quest.IsCompleted);

    public override IEnumerable<Step> Steps()
    {
        // After a match, notifications take the place of the drawer's handle. They open the drawer, too.
        yield return Press<KelButton>(button => button is ToggleQuestsPanelButton or QuestNotificationView);
        while (IsDue)
            yield return Press<QuestButtonView>(row => row is { IsCompleted: true, Claimed: false } and not QuestNotificationView);
    }
}
