using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Takes touches away from the whole interface while anybody wants that, and says when a press becomes a drag.
public sealed class EventSystemModel
{
    /// In centimetres: in a match the thumb means every move.
    private const float MenuThreshold = 0.2f, GameplayThreshold = 0.1f;

    private readonly HashSet<object> lockers = new(ReferenceEqualityComparer.Instance);

    public void LockInput(object sender)
    {
        lockers.Add(sender);
        Show.Pointers.Enabled = false;
    }

    /// On again when the last one lets go.
    public void UnlockInput(object sender)
    {
        if (!lockers.Remove(sender) && lockers.Count == 0)
            AppLog.LogError("Cant unlock input, EventSystem is null.", LogTag.Tutorial);
        if (lockers.Count == 0)
            Show.Pointers.Enabled = true;
    }

    /// A lock must not outlive the application that it belonged to.
    public void UnlockAll()
    {
        lockers.Clear();
        Show.Pointers.Enabled = true;
    }

    public void UpdateDragThresholdToMenu() => UpdateDragThreshold(MenuThreshold);
    public void UpdateDragThresholdToGameplay() => UpdateDragThreshold(GameplayThreshold);

    public void UpdateDragThreshold(float centimetres)
        => Show.Pointers.DragThreshold = Pointers.ThresholdOf(centimetres, Show.Current.Screen?.DotsPerInch ?? 0);
}

public sealed class UpdateDragThresholdToMenuCommand : KelCommand
{
    [Inject] private readonly EventSystemModel eventSystemModel = null!;
    public override void Execute() => eventSystemModel.UpdateDragThresholdToMenu();
}

public sealed class UpdateDragThresholdToGameplayCommand : KelCommand
{
    [Inject] private readonly EventSystemModel eventSystemModel = null!;
    public override void Execute() => eventSystemModel.UpdateDragThresholdToGameplay();
}

public sealed class EventSystemModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<EventSystemModel>().Shared();

    public override void BindCommands()
    {
        BindSignalToCommand<MainMenuContextLoadedSignal, UpdateDragThresholdToMenuCommand>();
        BindSignalToCommand<StartNewGameSignal, UpdateDragThresholdToGameplayCommand>();
    }
}
