using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// <summary>
/// Asks the X display whether Alt is held, since Devices ignores Enter with Alt. A window manager that answers to Alt with another key may
/// keep Alt's release to itself, and the drawing library then reports Alt as held until its next press.
/// </summary>
internal sealed unsafe partial class AltKey
{
    private const uint AltMask = 8;

    private readonly nint display = OperatingSystem.IsLinux() ? Display.XOpenDisplay(null) : 0;

    /// <summary>True where there is no X display to ask.</summary>
    public bool IsReallyHeld
    {
        get
        {
            if (display == 0)
                return true;
            nint unused;
            _ = XQueryPointer(display, XDefaultRootWindow(display), &unused, &unused, &unused, &unused, &unused, &unused, out var held);
            return (held & AltMask) != 0;
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(
        nint display, nint window, void* root, void* child, void* rootX, void* rootY, void* x, void* y, out uint held);
}
