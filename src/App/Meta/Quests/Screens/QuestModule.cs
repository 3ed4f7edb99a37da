using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Opens (true) or closes the quest drawer.</summary>
public sealed class ToggleQuestsPanelSignal : KelSignal<bool>;

/// <summary>A finished quest's row was pressed; the claim follows.</summary>
public sealed class QuestButtonClickedSignal : KelSignal<QuestButtonView>;

/// <summary>Shows the quests that have advanced, one after the other.</summary>
public sealed class ShowQuestNotificationSignal : KelSignal;

public sealed class QuestNotificationsEndedSignal : KelSignal;

/// <summary>The quest drawer, its handle and the notifications.</summary>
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
        BindViewToMediator<ClaimQuestAnimation, ClaimQuestAnimationMediator>();
        BindViewToMediator<QuestsNotificationContainer, QuestsNotificationContainerMediator>();
        BindViewToMediator<QuestNotificationView, QuestNotificationMediator>();
    }
}
