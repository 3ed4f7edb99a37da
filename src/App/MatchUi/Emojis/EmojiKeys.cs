using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Works the emoji button from keys and gamepad: one key taps it, and one for each slot drags there. The release sends.</summary>
public sealed class EmojiKeys(EmojiJoystickView joystick) : Behaviour
{
    private static readonly (Key Key, int? Slot)[] Bindings =
    [
        (Key.E, null), (Key.Digit1, 0), (Key.Digit2, 1), (Key.Digit3, 2),
        (Key.PadTriggerLeft, null), (Key.PadUp, 0), (Key.PadLeft, 1), (Key.PadDown, 2),
    ];

    private readonly SteeredTouch touch = new();
    private Key held;

    /// <summary>Whether a blessing was being chosen in the last frame. The press that takes one has already closed the window.</summary>
    private bool wereKeysTaken;

    protected override void OnEnabled() => Show.Pointers.Steering += Steer;

    protected override void OnDisabled()
    {
        Show.Pointers.Steering -= Steer;
        touch.Release();
    }

    /// <summary>Only a fresh press counts, and none while the digits and the D-pad choose a blessing.</summary>
    private void Steer()
    {
        var devices = Show.Devices;
        if (!devices.IsDown(held))
            touch.Release();
        foreach (var (key, slot) in Bindings)
        {
            if (touch.IsDown || !devices.WentDown(key) || wereKeysTaken)
                continue;
            held = key;
            touch.Hold(joystick.Place, slot is { } index ? EmojiJoystickView.DirectionOf(index) : Vector2.Zero, joystick.RadiusOnScreen.X);
        }
        wereKeysTaken = FocusScope.All.Exists(static scope => scope.Object.Get<HeroPerkRandomizerWindow>() is not null);
        ShowSigns(devices.PlaysWithPad);
    }

    /// <summary>On a gamepad the slots lie in the directions of the D-pad, and need no signs.</summary>
    private void ShowSigns(bool isPad)
    {
        var sign = joystick.Button.KeySign;
        var text = isPad ? "LT" : "E";
        if (sign.Text == text)
            return;
        sign.Text = text;
        sign.Rect.SizeDelta = sign.Wish;
        foreach (var slot in joystick.Slots)
            slot.KeySign.Object.Active = !isPad;
    }
}
