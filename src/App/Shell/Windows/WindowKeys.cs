using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Keyboard and gamepad control of windows: one key presses the EnterButton, another goes back.
public sealed class WindowKeys : KelView
{
    /// Seconds of unscaled time for which a new window ignores keys, which may still be meant for the fight.
    private const double Patience = 0.5;

    private static readonly Key[] confirming = [Key.Enter, Key.Space, Key.PadSouth];

    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly InjectionBinder injectionBinder = null!;

    private SteeredTouch touch = null!;
    private Window? top;
    private double topSince;

    protected override void OnWake()
    {
        touch = new SteeredTouch();
        base.OnWake();
    }

    protected override void OnEnabled() => Show.Pointers.Steering += Steer;

    protected override void OnDisabled()
    {
        Show.Pointers.Steering -= Steer;
        touch.Release();
    }

    /// There are no windows before the root context has started.
    private void Steer()
    {
        if (!IsFilled)
            return;
        if (top != windowModel.GetTop())
        {
            top = windowModel.GetTop();
            topSince = Show.Clock.Unscaled;
        }
        var devices = Show.Devices;
        if (Array.Exists(confirming, devices.WentDown))
            Confirm();
        else if (!Array.Exists(confirming, devices.IsDown))
            touch.Release();
        if (!Show.Pointers.Enabled)
            return;
        var isBack = devices.WentDown(Key.Escape) || devices.WentDown(Key.PadEast);
        if (isBack && top is { CanGoBack: true })
            windowModel.Hide(top);
        else if (devices.WentDown(Key.Escape) || devices.WentDown(Key.PadStart))
            ToggleQuitQuestion();
    }

    private void Confirm()
    {
        if (top?.EnterButton is { } button && Show.Clock.Unscaled >= topSince + Patience)
            touch.Hold(button.Rect);
    }

    private void ToggleQuitQuestion()
    {
        if (windowModel.TryGetWindow<QuitGameWindow>(out var question))
            windowModel.Hide(question!);
        else if (top is not AsyncLoaderWindow && injectionBinder.Find<ShowQuitGameWindowSignal>() is not null)
            injectionBinder.Get<ShowQuitGameWindowSignal>().Dispatch();
    }
}
