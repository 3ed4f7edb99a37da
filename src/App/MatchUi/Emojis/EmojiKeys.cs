using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Works the emoji button from keys and gamepad: one key taps it, and one for each slot drags there. The release sends.
public sealed class EmojiKeys(EmojiJoystickView joystick) : Behaviour
{
    private static readonly (Key Key, int? Slot)[] Bindings =
    [
        (Key.E, null), (Key.Digit1, 0), (Key.Digit2, 1), (Key.Digit3, 2),
        (Key.PadTriggerLeft, null), (Key.PadUp, 0), (Key.PadLeft, 1), (Key.PadDown, 2),
    ];

    private readonly SteeredTouch touch = new();
    private Key held;

    /// Whether a blessing was being chosen in the last frame: the press that takes one closes the window before this behaviour hears it.
    private bool wereKeysTaken;

    protected override void OnEnabled() => Show.Pointers.Steering += Steer;

    protected override void OnDisabled()
    {
        Show.Pointers.Steering -= Steer;
        touch.Release();
    }

    /// Only a fresh press counts, and none while digits and the cross choose a blessing.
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

    /// On a gamepad the slots lie where the cross points, and need no signs.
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
