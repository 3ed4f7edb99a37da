using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>Base of the first match's checkpoints: a tip, a condition that ends the step, and access to the controls on screen.</summary>
public abstract class AbstractTutorialCPListener : ITutorialCheckpoint
{
    [Inject] protected readonly FirstMatchProgress progress = null!;
    [Inject] protected readonly TutorialHandClickShowSignal tutorialHandClickShowSignal = null!;
    [Inject] protected readonly TutorialHandSwipeShowSignal tutorialHandSwipeShowSignal = null!;
    [Inject] protected readonly TutorialHideHandSignal tutorialHideHandSignal = null!;
    [Inject] protected readonly TutorialHideTipSignal tutorialHideTipSignal = null!;
    [Inject] private readonly TutorialShowTipSignal tutorialShowTipSignal = null!;
    [Inject] private readonly TutorialTipsConfig tutorialTipsConfig = null!;

    public bool IsFinished { get; private set; }

    /// <summary>Asked in every frame of the step.</summary>
    protected abstract bool IsDone { get; }

    protected static bool IsHeroMoving => GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } hero && KelSimulation.Frame is { } frame
        && frame.TryGet<MovingObject>(hero, out var mover) && mover.Value.standardMovement.isMoving;

    public abstract void Run();
    public abstract void Terminate();

    public virtual void Update()
    {
        if (IsDone)
            FinishCheckpoint();
    }

    protected virtual void FinishCheckpoint()
    {
        IsFinished = true;
        Terminate();
    }

    protected void ShowTip(FirstTutorialGameTipId id)
        => tutorialShowTipSignal.Dispatch(tutorialTipsConfig.GetTipText(TutorialTipsConfig.GetKey(id)), isButton: false);

    /// <summary>Returns null and logs an error with this name if the scene has no such object.</summary>
    protected T? Find<T>(string name) where T : class
    {
        var found = Show.Scenes.Find<T>();
        if (found is null)
            AppLog.LogError($"{GetType().Name}: Cant find {name}", LogTag.Tutorial);
        return found;
    }

    /// <summary>Makes the joystick invisible, with its key sign and the seconds of its cooldown. It goes on working.</summary>
    protected void HideJoystick<T>() where T : JexJoystick => FindJoystick<T>(nameof(HideJoystick))?.Conceal();

    protected void BreakJoystickHolding<T>() where T : JexJoystick => FindJoystick<T>(nameof(BreakJoystickHolding))?.BreakJoystickHolding();

    private T? FindJoystick<T>(string purpose) where T : JexJoystick
    {
        var found = Show.Scenes.Find<T>();
        if (found is null)
            AppLog.LogError($"[{GetType().Name}] {purpose} - Cant find {typeof(T).Name}", LogTag.Tutorial);
        return found;
    }
}
