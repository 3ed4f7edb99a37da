using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// <summary>
/// The memory that a driver without a graphics card draws with: the heap of the C library. A frame takes a block of 64 KB for every
/// few hundred triangles and frees them all at its end. Other C libraries than Linux's usual one have no such settings.
/// </summary>
internal static unsafe partial class DriverMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3, UseLargePages = 14, UseSmallPages = 15;

    /// <summary>In bytes. Larger blocks are mapped, so that their untouched pages cost nothing.</summary>
    private const int LargestKept = 7 << 20;

    /// <summary>The C library maps blocks of more than 32 MB, whatever its settings.</summary>
    private const int SmallPage = 4096, BlockSize = (32 << 20) - SmallPage;

    /// <summary>The pictures of the menu's first seconds need 70 MB, volleys of explosions 60 to 80.</summary>
    private const int ReservedBlocks = 4;

    private static readonly nint[] reserved = new nint[ReservedBlocks];

    /// <summary>By default the C library gives freed memory back and takes it anew each frame, which costs up to half its time.</summary>
    public static void KeepWhatIsFreed()
    {
        Set(TrimThreshold, int.MaxValue);
        Set(MapThreshold, LargestKept);
    }

    /// <summary>
    /// Gives the freed memory that was kept back to the system. The reserved blocks change to small pages first, or the system would
    /// soon fill up again the pages of 2 MB that are still used in part.
    /// </summary>
    public static void ReturnWhatIsFreed()
    {
        foreach (var block in reserved)
        {
            if (block != 0)
                _ = Advise(block, BlockSize - SmallPage, UseSmallPages);
        }
        if (Find("malloc_trim", out var trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    /// <summary>
    /// Extends the heap for the fullest frames, in pages of 2 MB. A page costs nothing until its first use, when the system clears it;
    /// with pages of 4 KB, a frame with many explosions would wait 50 ms for thousands of them.
    /// </summary>
    public static void Reserve()
    {
        if (!OperatingSystem.IsLinux() || !Set(MapThreshold, BlockSize + SmallPage))
            return;
        var blocks = stackalloc void*[ReservedBlocks];
        for (var i = 0; i < ReservedBlocks; i++)
        {
            blocks[i] = NativeMemory.Alloc(BlockSize);
            reserved[i] = ((nint)blocks[i] + SmallPage) & -SmallPage;
            _ = Advise(reserved[i], BlockSize - SmallPage, UseLargePages);
        }
        for (var i = 0; i < ReservedBlocks; i++)
            NativeMemory.Free(blocks[i]);
        Set(MapThreshold, LargestKept);
    }

    private static bool Set(int option, int value)
        => Find("mallopt", out var set) && ((delegate* unmanaged<int, int, int>)set)(option, value) != 0;

    private static bool Find(string name, out nint function)
    {
        function = 0;
        return OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out function);
    }

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint start, nint length, int advice);
}
