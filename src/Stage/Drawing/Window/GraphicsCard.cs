using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

internal static partial class GraphicsCard
{
    private const uint Renderer = 0x1F01;
    private const int TrimThreshold = -1, MapThreshold = -3;

    /// In bytes. Larger blocks are mapped, so that their untouched pages cost nothing.
    private const int LargestKept = 7 << 20;

    /// True if Linux renders in software, many times slower; other systems open no window without a card. Needs an open window.
    public static bool IsMissing => OperatingSystem.IsLinux()
        && Marshal.PtrToStringUTF8(GetString(Renderer)) is { } name && (name.Contains("llvmpipe") || name.Contains("softpipe"));

    /// Software drawing allocates large buffers every frame. By default the C library maps and unmaps them each time,
    /// which costs up to half of a frame; this makes it keep them. Other C libraries have no such setting.
    public static unsafe void KeepFreedMemory()
    {
        if (!NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var address))
            return;
        var set = (delegate* unmanaged<int, int, int>)address;
        set(TrimThreshold, int.MaxValue);
        set(MapThreshold, LargestKept);
    }

    /// Takes memory for the fullest frames from the system and frees it, so that the program keeps it. The system clears each page at
    /// its first use in several microseconds, and a volley of explosions needs thousands.
    public static unsafe void ReserveMemory()
    {
        const int blocks = 6, size = 4 << 20;
        var taken = stackalloc void*[blocks];
        for (var i = 0; i < blocks; i++)
        {
            taken[i] = NativeMemory.Alloc(size);
            NativeMemory.Fill(taken[i], size, 1);
        }
        for (var i = 0; i < blocks; i++)
            NativeMemory.Free(taken[i]);
    }

    /// Gives back what KeepFreedMemory has kept.
    public static unsafe void ReturnFreedMemory()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var address))
            ((delegate* unmanaged<nuint, int>)address)(0);
    }

    /// Empty where it cannot be asked.
    public static string Name => OperatingSystem.IsLinux() ? Marshal.PtrToStringUTF8(GetString(Renderer)) ?? "" : "";

    [LibraryImport("libGL.so.1", EntryPoint = "glGetString")]
    private static partial nint GetString(uint name);
}
