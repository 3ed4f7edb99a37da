using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

internal static partial class GraphicsCard
{
    private const uint Renderer = 0x1F01;

    /// <summary>Needs an open window. True if Linux renders in software, many times slower; other systems demand a card.</summary>
    public static bool IsMissing => OperatingSystem.IsLinux()
        && Marshal.PtrToStringUTF8(GetString(Renderer)) is { } name && (name.Contains("llvmpipe") || name.Contains("softpipe"));

    /// <summary>The name of the renderer; empty on systems other than Linux.</summary>
    public static string Name => OperatingSystem.IsLinux() ? Marshal.PtrToStringUTF8(GetString(Renderer)) ?? "" : "";

    [LibraryImport("libGL.so.1", EntryPoint = "glGetString")]
    private static partial nint GetString(uint name);
}
