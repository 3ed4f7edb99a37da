using System.Runtime.InteropServices;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>
/// Checks that a display is available, because opening a window without one ends the process silently. Keep it until the window
/// exists: some displays reset when their last client disconnects.
/// </summary>
public sealed partial class Display : IDisposable
{
    private const string Graphics = "libGL.so.1";

    private readonly nint connection;

    public Display()
    {
        if (!NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out _))
            throw new NoScreenException($"The game has no drawing library for this system ({RuntimeInformation.RuntimeIdentifier}).");
        if (!OperatingSystem.IsLinux())
            return;
        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(name))
            throw new NoScreenException("No display: start the game on a desktop (the variable DISPLAY is not set).");
        if (!NativeLibrary.TryLoad(Graphics, out _))
            throw new NoScreenException($"The graphics library {Graphics} is missing; install the package libgl1.");
        connection = XOpenDisplay(null);
        if (connection == 0)
            throw new NoScreenException($"The display {name} does not answer.");
    }

    public void Dispose()
    {
        if (connection != 0)
            _ = XCloseDisplay(connection);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    internal static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
