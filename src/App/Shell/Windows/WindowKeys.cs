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
        if (devices.WentDown(Key.Escape))
            GoBack();
    }

    private void Confirm()
    {
        if (top?.EnterButton is { } button && Show.Clock.Unscaled >= topSince + Patience)
            touch.Hold(button.Rect);
    }

    /// With no window to close, going back asks whether to quit.
    private void GoBack()
    {
        if (top is { CanGoBack: true })
            windowModel.Hide(top);
        else if (top is not AsyncLoaderWindow && injectionBinder.Find<ShowQuitGameWindowSignal>() is not null)
            injectionBinder.Get<ShowQuitGameWindowSignal>().Dispatch();
    }
}
