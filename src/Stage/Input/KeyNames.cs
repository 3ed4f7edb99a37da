using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>Maps Key to the drawing library's codes.</summary>
internal static class KeyNames
{
    public static readonly (Key Key, KeyboardKey One, KeyboardKey Other)[] Keyboard =
    [
        .. Run(Key.A, KeyboardKey.A, 26), .. Run(Key.Digit0, KeyboardKey.Zero, 10), .. Run(Key.F1, KeyboardKey.F1, 12),
        (Key.Up, KeyboardKey.Up, 0), (Key.Down, KeyboardKey.Down, 0), (Key.Left, KeyboardKey.Left, 0), (Key.Right, KeyboardKey.Right, 0),
        (Key.Space, KeyboardKey.Space, 0), (Key.Enter, KeyboardKey.Enter, KeyboardKey.KpEnter), (Key.Escape, KeyboardKey.Escape, 0),
        (Key.Tab, KeyboardKey.Tab, 0), (Key.Backspace, KeyboardKey.Backspace, 0),
        (Key.Shift, KeyboardKey.LeftShift, KeyboardKey.RightShift), (Key.Control, KeyboardKey.LeftControl, KeyboardKey.RightControl),
        (Key.Alt, KeyboardKey.LeftAlt, KeyboardKey.RightAlt),
    ];

    public static readonly (Key Key, MouseButton Button)[] Mouse =
    [
        (Key.MouseLeft, MouseButton.Left), (Key.MouseRight, MouseButton.Right), (Key.MouseMiddle, MouseButton.Middle),
        (Key.MouseBack, MouseButton.Side), (Key.MouseForward, MouseButton.Extra),
    ];

    public static readonly (Key Key, GamepadButton Button)[] Pad =
    [
        (Key.PadSouth, GamepadButton.RightFaceDown), (Key.PadEast, GamepadButton.RightFaceRight),
        (Key.PadWest, GamepadButton.RightFaceLeft), (Key.PadNorth, GamepadButton.RightFaceUp),
        (Key.PadUp, GamepadButton.LeftFaceUp), (Key.PadDown, GamepadButton.LeftFaceDown),
        (Key.PadLeft, GamepadButton.LeftFaceLeft), (Key.PadRight, GamepadButton.LeftFaceRight),
        (Key.PadShoulderLeft, GamepadButton.LeftTrigger1), (Key.PadShoulderRight, GamepadButton.RightTrigger1),
        (Key.PadTriggerLeft, GamepadButton.LeftTrigger2), (Key.PadTriggerRight, GamepadButton.RightTrigger2),
        (Key.PadStickLeft, GamepadButton.LeftThumb), (Key.PadStickRight, GamepadButton.RightThumb),
        (Key.PadStart, GamepadButton.MiddleRight), (Key.PadSelect, GamepadButton.MiddleLeft),
    ];

    public static Key Of(KeyboardKey pressed)
    {
        foreach (var (key, one, other) in Keyboard)
        {
            if (pressed == one || pressed == other)
                return key;
        }
        return Key.None;
    }

    private static IEnumerable<(Key, KeyboardKey, KeyboardKey)> Run(Key first, KeyboardKey theirs, int count)
        => Enumerable.Range(0, count).Select(i => (first + i, theirs + i, KeyboardKey.Null));
}
