using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>Compares and hashes values by their bits, the same on every machine. PERF: the sizes are constants for the compiler.</summary>
internal static unsafe class Bits
{
    public static bool Same<T>(T a, T b) where T : unmanaged => sizeof(T) switch
    {
        1 => *(byte*)&a == *(byte*)&b,
        2 => *(short*)&a == *(short*)&b,
        4 => *(int*)&a == *(int*)&b,
        8 => *(long*)&a == *(long*)&b,
        _ => new ReadOnlySpan<byte>(&a, sizeof(T)).SequenceEqual(new ReadOnlySpan<byte>(&b, sizeof(T))),
    };

    /// <summary>The upper bits are the best mixed.</summary>
    public static uint Hash<T>(T value) where T : unmanaged
    {
        const ulong Odd = 0x9E3779B97F4A7C15;
        var rest = (byte*)&value;
        var hash = 0UL;
        for (var size = sizeof(T); size >= 4; size -= 4, rest += 4)
            hash = (hash ^ Unsafe.ReadUnaligned<uint>(rest)) * Odd;
        for (var size = sizeof(T) & 3; size > 0; size--, rest++)
            hash = (hash ^ *rest) * Odd;
        return (uint)(hash >> 32);
    }
}
