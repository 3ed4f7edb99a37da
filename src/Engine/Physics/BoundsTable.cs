using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Cairnfall.Engine;

/// <summary>
/// The broad phase: finds the boxes that touch a box. The ground is cut into strips 4 units wide along each axis, and a strip has
/// one bit for every box that reaches into it. Strips wrap after 64: distant boxes share them, and their bounds tell them apart.
/// </summary>
internal sealed class BoundsTable(int capacity)
{
    private const int StripBits = Fixed.FractionBits + 2;
    private const int Strips = 64;

    /// <summary>Bits that are compared at once.</summary>
    private const int Batch = 256;

    private readonly Bounds[] boxes = new Bounds[capacity];
    private readonly Vector256<ulong>[] acrossX = new Vector256<ulong>[(capacity + Batch - 1) / Batch * Strips];
    private readonly Vector256<ulong>[] acrossZ = new Vector256<ulong>[(capacity + Batch - 1) / Batch * Strips];

    public int Count { get; private set; }

    private int BatchesInUse => (Count + Batch - 1) / Batch;

    public void Clear()
    {
        Array.Clear(acrossX, 0, BatchesInUse * Strips);
        Array.Clear(acrossZ, 0, BatchesInUse * Strips);
        Count = 0;
    }

    public void Add(in Bounds box)
    {
        Mark(acrossX, box.MinX >> StripBits, box.MaxX >> StripBits);
        Mark(acrossZ, box.MinZ >> StripBits, box.MaxZ >> StripBits);
        boxes[Count++] = box;
    }

    /// <summary>
    /// Writes the indexes of all boxes that touch the area, in the order of adding, and returns their number. `found` must have
    /// room for all.
    /// </summary>
    public int Find(in Bounds area, int[] found)
    {
        var count = 0;
        for (var batch = 0; batch < BatchesInUse; batch++)
        {
            var near = Reaching(acrossX, batch, area.MinX >> StripBits, area.MaxX >> StripBits)
                & Reaching(acrossZ, batch, area.MinZ >> StripBits, area.MaxZ >> StripBits);
            for (var word = 0; word < Vector256<ulong>.Count; word++)
            {
                for (var bits = near[word]; bits != 0; bits &= bits - 1)
                {
                    var place = batch * Batch + word * 64 + BitOperations.TrailingZeroCount(bits);
                    if (boxes[place].Touches(area))
                        found[count++] = place;
                }
            }
        }
        return count;
    }

    private void Mark(Vector256<ulong>[] strips, int first, int last)
    {
        for (var strip = first; strip <= int.Min(last, first + Strips - 1); strip++)
        {
            ref var words = ref Unsafe.As<Vector256<ulong>, ulong>(ref strips[Count / Batch * Strips + (strip & Strips - 1)]);
            Unsafe.Add(ref words, Count % Batch / 64) |= 1UL << Count;
        }
    }

    private static Vector256<ulong> Reaching(Vector256<ulong>[] strips, int batch, int first, int last)
    {
        var reaching = Vector256<ulong>.Zero;
        for (var strip = first; strip <= int.Min(last, first + Strips - 1); strip++)
            reaching |= strips[batch * Strips + (strip & Strips - 1)];
        return reaching;
    }
}
