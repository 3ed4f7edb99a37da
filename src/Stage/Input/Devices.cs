using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// A source of keyboard, mouse and gamepad state: a window, or a simulated player.
public interface IDeviceSource
{
    /// Called once at the beginning of each frame.
    void Read(Devices devices);
}

/// Keyboard, mouse and gamepad as they are in this frame.
public sealed class Devices
{
    private static readonly int KeyCount = Enum.GetValues<Key>().Length;

    private readonly List<(Key Key, bool Down)> changes = [];
    private readonly bool[] down = new bool[KeyCount];
    private readonly bool[] wentDown = new bool[KeyCount];
    private readonly bool[] wentUp = new bool[KeyCount];
    private readonly bool[] captured = new bool[KeyCount];
    private readonly Queue<char> typed = [];
    private float wheel;

    /// If null, the window's devices are read once there is a window.
    public IDeviceSource? Source { get; set; }

    /// Screen pixels from the lower left.
    public Vector2 MousePosition { get; set; }

    /// Notches since the last frame, up is positive.
    public float Wheel { get; private set; }

    /// Length up to 1, y up, with the dead zone removed.
    public Vector2 LeftStick { get; set; }
    public Vector2 RightStick { get; set; }

    /// Whether the last input came from a gamepad; key signs follow it.
    public bool PlaysWithPad { get; private set; }

    /// The last captor gets every new press of a key or pad button, and all typed text; for all other code those keys stay up.
    public List<IKeyCaptor> Captors { get; } = [];

    /// True while the key is held down for a captor.
    public bool IsCaptured(Key key) => captured[(int)key];

    public bool IsDown(Key key) => down[(int)key];

    /// A press and a release between two frames show as both, while the key is up again.
    public bool WentDown(Key key) => wentDown[(int)key];

    /// A key or a pad button, not a mouse button.
    public bool AnyKeyWentDown => wentDown.AsSpan(..(int)Key.MouseLeft).Contains(true) || wentDown.AsSpan((int)Key.PadSouth).Contains(true);

    public bool WentUp(Key key) => wentUp[(int)key];

    public void Press(Key key) => changes.Add((key, true));
    public void Release(Key key) => changes.Add((key, false));
    public void Turn(float notches) => wheel += notches;

    /// Text is only kept for a captor.
    public void Type(string text)
    {
        foreach (var letter in text)
            typed.Enqueue(letter);
    }

    internal void Advance()
    {
        if (Source is null && Raylib.IsWindowReady())
            Source = new WindowDevices();
        Source?.Read(this);
        Array.Clear(wentDown);
        Array.Clear(wentUp);
        while (typed.TryDequeue(out var letter))
            Captors.LastOrDefault()?.Typed(letter);
        foreach (var (key, isDown) in changes)
            Take(key, isDown);
        changes.Clear();
        (Wheel, wheel) = (wheel, 0);
        if (LeftStick != Vector2.Zero || RightStick != Vector2.Zero)
            PlaysWithPad = true;
    }

    private void Take(Key key, bool isDown)
    {
        if (Capture(key, isDown) || down[(int)key] == isDown)
            return;
        down[(int)key] = isDown;
        (isDown ? wentDown : wentUp)[(int)key] = true;
        PlaysWithPad = key >= Key.PadSouth;
    }

    /// A captured key stays captured until it is released, also when its captor leaves meanwhile. Enter with Alt is captured for nobody:
    /// players try it for a full screen, and mean no button.
    private bool Capture(Key key, bool isDown)
    {
        if (captured[(int)key])
        {
            captured[(int)key] = isDown;
            return true;
        }
        var isWithAlt = key == Key.Enter && (down[(int)Key.Alt] || captured[(int)Key.Alt]);
        if (!isDown || down[(int)key] || Captors.Count == 0 && !isWithAlt || key is >= Key.MouseLeft and <= Key.MouseForward)
            return false;
        captured[(int)key] = true;
        PlaysWithPad = key >= Key.PadSouth;
        if (!isWithAlt)
            Captors[^1].KeyDown(key);
        return true;
    }
}
