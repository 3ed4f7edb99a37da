using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>Reads all connected gamepads as one, while the window has the focus.</summary>
public sealed class Gamepads(IPads pads)
{
    /// <summary>The drawing library supports no more pads.</summary>
    private const int MostPads = 4;

    /// <summary>The library keeps no more letters of a pad's name, and may join the next pad's name to it.</summary>
    private const int NameLength = 64;

    /// <summary>Sticks seldom come back to their exact middle.</summary>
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

    /// <summary>Looks up a pad that the library does not know. Pads of one name may differ in firmware, so it learns them all.</summary>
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

    /// <summary>The stick that is pushed farthest.</summary>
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
