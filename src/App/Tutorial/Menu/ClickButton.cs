using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>Frames a button of class T with fade and hand until the player clicks it. The button's own action runs as usual.</summary>
public class ClickButton<T> : MenuTutorialCPListener where T : KelButton
{
    /// <summary>Seconds for which presses are swallowed while the button is not there. After that the whole screen answers again.</summary>
    private const double Patience = 2;

    [Inject] protected readonly TutorialHandClickShowSignal tutorialHandClickShowSignal = null!;
    [Inject] protected readonly WindowModel windowModel = null!;
    [Inject] private readonly TutorialHideHandSignal tutorialHideHandSignal = null!;
    [Inject] private readonly ShowTutorialFadeSignal showTutorialFadeSignal = null!;
    [Inject] private readonly HideTutorialFadeSignal hideTutorialFadeSignal = null!;
    [Inject] private readonly HideTooltipSignal hideTooltipSignal = null!;
    [Inject] private readonly LessonGuard guard = null!;

    private Area worldRect;
    private Vector2 handOffset;
    private bool upsideDown;
    private double missingFor;

    public override bool HasLostItsButton => TakesPresses && Framed is null;

    public ClickButton<T> AddHandOffset(Vector2 offset)
    {
        handOffset = offset;
        return this;
    }

    /// <summary>The hand comes from below.</summary>
    public ClickButton<T> TurnHandUpsideDown()
    {
        upsideDown = true;
        return this;
    }

    public override void Run()
    {
        base.Run();
        if (Search())
            Log($"Click {typeof(T).Name} to move on.");
        else
            LogWarning($"Cant find button {typeof(T).Name} to click on canvas.");
    }

    /// <summary>Fade and hand follow a button that moves, leave with one that is gone or covered, and come back with it.</summary>
    public override void Update()
    {
        if (Framed is { } button && !CanBeClicked(button))
            RemoveHighlight();
        if (Framed is null)
            Search();
        else if (Framed.Rect.ScreenArea != worldRect)
            ShowOverlays(Framed);
    }

    public override void Terminate()
    {
        base.Terminate();
        RemoveHighlight();
    }

    /// <summary>Null while there is no such button.</summary>
    protected virtual T? GetButtonView() => FindButton(static _ => true);

    /// <summary>The last active button that matches; one that nothing covers goes before the others.</summary>
    protected T? FindButton(Func<T, bool> matches)
    {
        var buttons = Show.Scenes.FindAll<T>().Where(matches).ToList();
        return buttons.FindLast(CanBeClicked) ?? buttons.LastOrDefault();
    }

    /// <summary>In a tooltip the hand comes from below, so that the text above the buttons can be read.</summary>
    protected virtual void ShowHand(KelButton button)
        => tutorialHandClickShowSignal.Dispatch(button.Rect, !upsideDown && !IsInTooltip(button), handOffset);

    private static bool IsInTooltip(KelButton button) => button.Object.GetAbove<TooltipView>() is not null;

    /// <summary>Returns whether the button exists.</summary>
    private bool Search()
    {
        // A window above the lesson has buttons of its own, which are no part of it.
        if (guard.IsInterrupted)
            return false;
        missingFor += Show.Clock.UnscaledDelta;
        TakesPresses = missingFor > Patience;
        if (GetButtonView() is not { } button)
            return false;
        if (CanBeClicked(button))
            HighlightButton(button);
        else if (!TakesPresses)
            Uncover(button);
        return true;
    }

    private bool CanBeClicked(KelButton button) => button.Interactable && guard.IsUncovered(button);

    /// <summary>Closes a tooltip that the button is no part of, and scrolls the button into view.</summary>
    private void Uncover(T button)
    {
        if (guard.Tooltip.IsOpen && !IsInTooltip(button))
            hideTooltipSignal.Dispatch();
        if (button.Object.GetAbove<ScrollView>() is { Enabled: true, IsApproaching: false } list)
            list.BringIntoView(button.Rect);
    }

    private void HighlightButton(T button)
    {
        Framed = button;
        TakesPresses = true;
        missingFor = 0;
        button.OnClick += FinishCheckpoint;
        Uncover(button);
        ShowOverlays(button);
    }

    private void ShowOverlays(KelButton button)
    {
        worldRect = button.Rect.ScreenArea;
        showTutorialFadeSignal.Dispatch(button.Rect);
        ShowHand(button);
    }

    private void RemoveHighlight()
    {
        if (Framed is null)
            return;
        Framed.OnClick -= FinishCheckpoint;
        Framed = null;
        TakesPresses = false;
        tutorialHideHandSignal.Dispatch();
        hideTutorialFadeSignal.Dispatch();
    }
}
