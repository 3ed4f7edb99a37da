using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// Where keys, mouse and gamepad come from: a window, or whoever stands in for the player.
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
    private float wheel;

    /// Without one, the window's devices are read as soon as there is a window.
    public IDeviceSource? Source { get; set; }

    /// Screen pixels from the lower left.
    public Vector2 MousePosition { get; set; }

    /// Notches since the last frame, up is positive.
    public float Wheel { get; private set; }

    /// Up to 1 long, y up; a small rest of a stick that stands still is taken off.
    public Vector2 LeftStick { get; set; }
    public Vector2 RightStick { get; set; }

    /// The last thing the player pressed or moved was a gamepad: signs of keys follow it.
    public bool PlaysWithPad { get; private set; }

    public bool IsDown(Key key) => down[(int)key];

    /// A press and a release between two frames show as both, while the key is up again.
    public bool WentDown(Key key) => wentDown[(int)key];
    public bool WentUp(Key key) => wentUp[(int)key];

    public void Press(Key key) => changes.Add((key, true));
    public void Release(Key key) => changes.Add((key, false));
    public void Turn(float notches) => wheel += notches;

    internal void Advance()
    {
        if (Source is null && Raylib.IsWindowReady())
            Source = new WindowDevices();
        Source?.Read(this);
        Array.Clear(wentDown);
        Array.Clear(wentUp);
        foreach (var (key, isDown) in changes)
            Take(key, isDown);
        changes.Clear();
        (Wheel, wheel) = (wheel, 0);
        if (LeftStick != Vector2.Zero || RightStick != Vector2.Zero)
            PlaysWithPad = true;
    }

    private void Take(Key key, bool isDown)
    {
        if (down[(int)key] == isDown)
            return;
        down[(int)key] = isDown;
        (isDown ? wentDown : wentUp)[(int)key] = true;
        PlaysWithPad = key >= Key.PadSouth;
    }
}
