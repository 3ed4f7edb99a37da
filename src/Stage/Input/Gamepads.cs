using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// Reads all connected gamepads as one, while the window has the focus.
public sealed class Gamepads(IPads pads)
{
    /// The drawing library supports no more pads.
    private const int MostPads = 4;

    /// The library keeps no more letters of a pad's name, and may join the next pad's name to it.
    private const int NameLength = 64;

    /// Sticks seldom come back to their exact middle.
    private const float DeadZone = 0.2f;

    private readonly bool[] wasUnknown = new bool[MostPads];
    private readonly bool[] isIgnored = new bool[KeyNames.Pad.Length];
    private readonly HashSet<string> reported = [];

    public void Read(Devices devices)
    {
        for (var pad = 0; pad < MostPads; pad++)
        {
            var isUnknown = pads.IsConnected(pad) && HasNoTriggers(pad);
            if (isUnknown && !wasUnknown[pad])
                Introduce(pad);
            wasUnknown[pad] = isUnknown;
        }
        var hasFocus = Show.Life.HasFocus;
        for (var i = 0; i < KeyNames.Pad.Length; i++)
        {
            var isDown = IsDown(KeyNames.Pad[i].Button);
            // A button that was pressed while another window had the focus counts only once it has been released.
            isIgnored[i] = isDown && (isIgnored[i] || !hasFocus);
            if (isDown && !isIgnored[i])
                devices.Press(KeyNames.Pad[i].Key);
            else
                devices.Release(KeyNames.Pad[i].Key);
        }
        devices.LeftStick = hasFocus ? Stick(GamepadAxis.LeftX, GamepadAxis.LeftY) : Vector2.Zero;
        devices.RightStick = hasFocus ? Stick(GamepadAxis.RightX, GamepadAxis.RightY) : Vector2.Zero;
    }

    private bool HasNoTriggers(int pad) => pads.At(pad, GamepadAxis.LeftTrigger) == 0 && pads.At(pad, GamepadAxis.RightTrigger) == 0;

    /// Looks up a pad that the library does not know. Others of the same name may have different firmware, so it learns them all.
    private void Introduce(int pad)
    {
        // The library may know this pad after all: some have no triggers.
        if (pads.At(pad, GamepadAxis.LeftX) != 0)
            return;
        var name = Cut(pads.NameOf(pad));
        var listed = pads.ListDevices().Where(device => Cut(PadMapping.NameOf(device)) == name).ToList();
        var mappings = listed.Select(PadMapping.Of).OfType<string>().ToList();
        mappings.ForEach(pads.Learn);
        if (mappings.Count == 0 && (listed.Count == 0 || listed.Exists(PadMapping.IsPad)) && reported.Add(name))
            Show.Log.Warning($"The gamepad '{name}' does nothing: its buttons are unknown.");
    }

    private static string Cut(string name) => name.Length > NameLength ? name[..NameLength] : name;

    private bool IsDown(GamepadButton button)
    {
        for (var pad = 0; pad < MostPads; pad++)
        {
            if (pads.IsConnected(pad) && pads.IsDown(pad, button))
                return true;
        }
        return false;
    }

    /// The stick that is pushed farthest.
    private Vector2 Stick(GamepadAxis x, GamepadAxis y)
    {
        var farthest = Vector2.Zero;
        for (var pad = 0; pad < MostPads; pad++)
        {
            var way = pads.IsConnected(pad) ? new Vector2(pads.At(pad, x), -pads.At(pad, y)) : Vector2.Zero;
            if (way.LengthSquared() > farthest.LengthSquared())
                farthest = way;
        }
        var length = farthest.Length();
        return length <= DeadZone ? Vector2.Zero : farthest / length * MathF.Min(1, (length - DeadZone) / (1 - DeadZone));
    }
}
