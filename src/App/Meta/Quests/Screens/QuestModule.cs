using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// Opens (true) or closes the quest drawer.
public sealed class ToggleQuestsPanelSignal : KelSignal<bool>;

/// A finished quest's row was pressed; the claim follows.
public sealed class QuestButtonClickedSignal : KelSignal<QuestButtonView>;

/// Shows the quests that have advanced, one after the other.
public sealed class ShowQuestNotificationSignal : KelSignal;

public sealed class QuestNotificationsEndedSignal : KelSignal;

/// The quest drawer, its handle and the notifications.
public sealed class QuestModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<ToggleQuestsPanelSignal>().Shared();
        injectionBinder.Bind<QuestButtonClickedSignal>().Shared();
        injectionBinder.Bind<ShowQuestNotificationSignal>().Shared();
        injectionBinder.Bind<QuestNotificationsEndedSignal>().Shared();
        injectionBinder.Bind<QuestViewFactory>();
        BindViewToMediator<QuestDrawerView, QuestDrawerMediator>();
        BindViewToMediator<QuestsPanelView, QuestsPanelMediator>();
        BindViewToMediator<MapFadeView, MapFadeMediator>();
        BindViewToMediator<CloseQuestsPanelButton, CloseQuestsPanelButtonMediator>();
        BindViewToMediator<ToggleQuestsPanelButton, ToggleQuestsPanelButtonMediator>();
        BindViewToMediator<QuestsCompletedCounterView, QuestsCompletedCounterMediator>();
        BindViewToMediator<QuestsHolderView, QuestsHolderMediator>();
        BindViewToMediator<QuestButtonView, QuestButtonMediator>();
        BindViewToMediator<QuestInfoRefillObjectView, QuestInfoRefillObjectMediator>();
        BindViewToMediator<QuestsRefillButtonView, QuestsRefillButtonMediator>();
        BindViewToMediator<QuestsNotificationContainer, QuestsNotificationContainerMediator>();
        BindViewToMediator<QuestNotificationView, QuestNotificationMediator>();
    }
}
