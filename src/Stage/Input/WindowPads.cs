using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>Gamepads by number, as the drawing library gives them.</summary>
public interface IPads
{
    bool IsConnected(int pad);
    string NameOf(int pad);
    bool IsDown(int pad, GamepadButton button);

    /// <summary>-1 to 1. A trigger rests at -1; an axis that the library does not know stays at 0.</summary>
    float At(int pad, GamepadAxis axis);

    /// <summary>Tells the library what the buttons and axes of one kind of pad mean.</summary>
    void Learn(string mapping);

    /// <summary>All input devices, each in the kernel's words. Empty on other systems, and where a sandbox hides the list.</summary>
    string[] ListDevices();
}

internal sealed unsafe class WindowPads : IPads
{
    public bool IsConnected(int pad) => Raylib.IsGamepadAvailable(pad);
    public string NameOf(int pad) => Raylib.GetGamepadName_(pad);
    public bool IsDown(int pad, GamepadButton button) => Raylib.IsGamepadButtonDown(pad, button);
    public float At(int pad, GamepadAxis axis) => Raylib.GetGamepadAxisMovement(pad, axis);
    public void Learn(string mapping) => Raylib.SetGamepadMappings(mapping);

    public string[] ListDevices()
    {
        try
        {
            return File.ReadAllText("/proc/bus/input/devices").Split("\n\n");
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }
}
