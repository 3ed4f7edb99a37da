using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// A generator that is a plain value: copying its holder copies the whole state. Every draw takes one step, whatever its bounds.
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct SimRandom
{
    private ulong state;

    /// Neighbouring seeds are mixed apart.
    public SimRandom(int seed) => state = Mix((ulong)(uint)seed + 1);

    private static ulong Mix(ulong z)
    {
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
