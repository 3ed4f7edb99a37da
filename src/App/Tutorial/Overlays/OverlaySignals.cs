using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>Carries the control to point at, whether the hand comes from above, and an offset in canvas units.</summary>
public abstract class TutorialHandShowSignal : KelSignal<Rect, bool, Vector2>
{
    public void Dispatch(Rect rectTransform, bool upSide = false) => Dispatch(rectTransform, upSide, Vector2.Zero);
    public void Dispatch(Rect rectTransform, Vector2 offset) => Dispatch(rectTransform, false, offset);
}

public sealed class TutorialHandClickShowSignal : TutorialHandShowSignal;

public sealed class TutorialHandSwipeShowSignal : TutorialHandShowSignal;

public sealed class TutorialHideHandSignal : KelSignal;

/// <summary>Carries the text, whether the continue marker shows, and a time that the tip does not use.</summary>
public sealed class TutorialShowTipSignal : KelSignal<string?, bool, float>
{
    public void Dispatch(string? tip, bool isButton) => Dispatch(tip, isButton, 0);
}

/// <summary>Carries whether the tip leaves with its animation.</summary>
public sealed class TutorialHideTipSignal : KelSignal<bool>
{
    public void Dispatch() => Dispatch(true);
}

/// <summary>Carries the control that stays lit and reachable.</summary>
public sealed class ShowTutorialFadeSignal : KelSignal<Rect>;

public sealed class HideTutorialFadeSignal : KelSignal;

public sealed class TutorialPhoneShowSignal : KelSignal;

public sealed class TutorialPhoneHideSignal : KelSignal;
