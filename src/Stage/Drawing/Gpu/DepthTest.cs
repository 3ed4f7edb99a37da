using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// Chooses which fragments pass the depth test. The drawing library has no call for it, so this asks OpenGL itself.
internal static unsafe class DepthTest
{
    private const uint LessOrEqual = 0x203, Greater = 0x204;

    private static readonly delegate* unmanaged<uint, void> DepthFunc =
        (delegate* unmanaged<uint, void>)NativeLibrary.GetExport(NativeLibrary.Load(Library), "glDepthFunc");

    private static string Library => OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";

    public static void PassHidden() => DepthFunc(Greater);
    public static void PassVisible() => DepthFunc(LessOrEqual);
}
