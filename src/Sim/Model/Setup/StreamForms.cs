/*
 * Adds enum forms to SimBitStream: the value becomes an integer, passes through the stream by ref
 * and is turned back, so the same call serves writing and reading.
 */
using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>Serialises enums as their numbers.</summary>
internal static class StreamForms
{
    extension(SimBitStream stream)
    {
        public void Serialize<T>(ref T kind) where T : struct, Enum
        {
            // BitCast needs equal sizes, so the enum must be based on a 32-bit type; another size
            // throws.
            var value = Unsafe.BitCast<T, int>(kind);
            stream.Serialize(ref value);
            kind = Unsafe.BitCast<int, T>(value);
        }

        /// <summary>In 8 bits.</summary>
        public void SerializeByte<T>(ref T kind) where T : struct, Enum
        {
            // Only the numbers 0 to 255 come back unchanged.
            var value = (byte)Unsafe.BitCast<T, int>(kind);
            stream.Serialize(ref value);
            kind = Unsafe.BitCast<int, T>(value);
        }
    }
}
