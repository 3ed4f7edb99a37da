using Cairnfall.App.Meta;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

public enum HideTipMode { None, OnStart, AfterFinish }

/// <summary>Base of the checkpoints in the menu: it shows or hides a tip, and has one way to finish.</summary>
public abstract class MenuTutorialCPListener : ITutorialCheckpoint
{
    [Inject] protected readonly TutorialHideTipSignal tutorialHideTipSignal = null!;
    [Inject] private readonly TutorialShowTipSignal tutorialShowTipSignal = null!;
    [Inject] private readonly TutorialTipsConfig tutorialTipsConfig = null!;
    [Inject] private readonly EventSystemModel eventSystemModel = null!;

    private HideTipMode hideTipMode;
    private bool hideTipWithAnim, locksInput;

    public string? TipKey { get; private set; }
    public bool IsFinished { get; private set; }

    /// <summary>False lets LessonGuard swallow every press. A checkpoint sets it while it waits for the player.</summary>
    public bool TakesPresses { get; protected set; }

    /// <summary>The one button that can be pressed; null while none is framed.</summary>
    public KelButton? Framed { get; protected set; }

    /// <summary>True while the checkpoint's button stays away and the whole screen answers again.</summary>
    public virtual bool HasLostItsButton => false;

    public MenuTutorialCPListener ShowTip<TTipId>(TTipId id) where TTipId : struct, Enum
    {
        TipKey = TutorialTipsConfig.GetKey(id);
        return this;
    }

    /// <summary>Hides the previous checkpoint's tip when this one runs.</summary>
    public MenuTutorialCPListener HideTip(bool withAnim) => HideTipAt(HideTipMode.OnStart, withAnim);

    public MenuTutorialCPListener HideTipAfterCheckPoint(bool withAnim) => HideTipAt(HideTipMode.AfterFinish, withAnim);

    public virtual void Run() => HandleTip();

    public virtual void Update() { }

    /// <summary>Overrides must call the base, which releases the input lock.</summary>
    public virtual void Terminate()
    {
        TakesPresses = false;
        if (locksInput)
            eventSystemModel.UnlockInput(this);
        locksInput = false;
    }

    protected void FinishCheckpoint()
    {
        IsFinished = true;
        Log("Checkpoint completed.");
        Terminate();
        if (hideTipMode == HideTipMode.AfterFinish)
            tutorialHideTipSignal.Dispatch(hideTipWithAnim);
    }

    /// <summary>The lock holds until Terminate.</summary>
    protected void LockInput()
    {
        locksInput = true;
        eventSystemModel.LockInput(this);
    }

    protected void Log(string text) => TutorialModel.Log(this, text);
    protected void LogWarning(string text) => TutorialModel.LogWarning(this, text);
    protected void LogError(string text) => TutorialModel.LogError(this, text);

    private void HandleTip()
    {
        if (hideTipMode == HideTipMode.OnStart)
            tutorialHideTipSignal.Dispatch(hideTipWithAnim);
        else if (TipKey is not null)
            tutorialShowTipSignal.Dispatch(tutorialTipsConfig.GetTipText(TipKey), isButton: false);
    }

    private MenuTutorialCPListener HideTipAt(HideTipMode mode, bool withAnim)
    {
        hideTipMode = mode;
        hideTipWithAnim = withAnim;
        return this;
    }
}
