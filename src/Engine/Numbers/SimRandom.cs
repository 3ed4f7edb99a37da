using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>
/// A random generator that is a value type: copying it copies its state, so draw from it by reference. Every draw takes one step,
/// whatever its bounds.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public partial struct SimRandom
{
    private ulong state;

    /// <summary>Neighbouring seeds are mixed apart.</summary>
    public SimRandom(int seed) => state = Mix((ulong)(uint)seed + 1);

    /// <summary>From 0 up to but not including 1.</summary>
    public Fixed Next() => Fixed.FromRaw((long)(Step() >> (64 - Fixed.FractionBits)));

    /// <summary>From min up to but not including max. Bounds in the wrong order are exchanged; equal ones give themselves.</summary>
    public Fixed NextFixed(Fixed min, Fixed max) =>
        min <= max ? Fixed.FromRaw(min.Raw + Below(max.Raw - min.Raw)) : NextFixed(max, min);

    /// <summary>From min up to but not including max, like NextFixed.</summary>
    public int NextInt(int min, int max) => min <= max ? (int)(min + Below((long)max - min)) : NextInt(max, min);

    /// <summary>From min up to and including max.</summary>
    public int NextIntInclusive(int min, int max) =>
        min <= max ? (int)(min + Below((long)max - min + 1)) : NextIntInclusive(max, min);

    public override readonly string ToString() => $"{state:x16}";

    private long Below(long span) => (long)(ulong)((UInt128)Step() * (ulong)span >> 64);

    /// <summary>Any state is valid, including the 0 that a template leaves by default.</summary>
    private ulong Step() => Mix(state += 0x9E3779B97F4A7C15);

    private static ulong Mix(ulong z)
    {
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
