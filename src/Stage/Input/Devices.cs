using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>A source of keyboard, mouse and gamepad state: a window, or a simulated player.</summary>
public interface IDeviceSource
{
    /// <summary>Called once at the beginning of each frame.</summary>
    void Read(Devices devices);
}

/// <summary>Keyboard, mouse and gamepad as they are in this frame.</summary>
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

    /// <summary>If null, the window's devices are read once there is a window.</summary>
    public IDeviceSource? Source { get; set; }

    /// <summary>Screen pixels from the lower left.</summary>
    public Vector2 MousePosition { get; set; }

    /// <summary>Notches since the last frame, up is positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>Length up to 1, y up, with the dead zone removed.</summary>
    public Vector2 LeftStick { get; set; }

    /// <summary>Length up to 1, y up, with the dead zone removed.</summary>
    public Vector2 RightStick { get; set; }

    /// <summary>Whether the last input came from a gamepad; key signs follow it.</summary>
    public bool PlaysWithPad { get; private set; }

    /// <summary>The last captor gets each new press of a key or pad button and typed text; for all other code those keys stay up.</summary>
    public List<IKeyCaptor> Captors { get; } = [];

    /// <summary>True while the key is held down for a captor.</summary>
    public bool IsCaptured(Key key) => captured[(int)key];

    public bool IsDown(Key key) => down[(int)key];

    /// <summary>A press and a release between two frames show as both, while the key is up again.</summary>
    public bool WentDown(Key key) => wentDown[(int)key];

    /// <summary>A key or a pad button, not a mouse button.</summary>
    public bool AnyKeyWentDown => wentDown.AsSpan(..(int)Key.MouseLeft).Contains(true) || wentDown.AsSpan((int)Key.PadSouth).Contains(true);

    public bool WentUp(Key key) => wentUp[(int)key];

    /// <summary>Whether anything is held or has just been pressed: a key, a button of mouse or gamepad, or a stick.</summary>
    public bool IsInUse => down.Contains(true) || wentDown.Contains(true) || LeftStick != Vector2.Zero || RightStick != Vector2.Zero;

    public void Press(Key key) => changes.Add((key, true));
    public void Release(Key key) => changes.Add((key, false));
    public void Turn(float notches) => wheel += notches;

    /// <summary>Text is only kept for a captor.</summary>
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

    /// <summary>
    /// A captured key stays captured until it is released, also when its captor leaves meanwhile. Enter with Alt is captured for nobody:
    /// players try it for a full screen, and mean no button.
    /// </summary>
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
