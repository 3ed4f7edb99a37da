using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Cairnfall.Engine;

/// Finds the boxes that touch a box. Eight lie side by side and are compared at once; above every eight lies
/// the box around them, again eight side by side.
internal sealed class BoundsTable
{
    // PERF: the broad phase of every query; whole numbers, so the same answer with and without wide registers.
    private const int Lanes = 8;
    private const int Row = 7 * Lanes;

    private int[] members = [];
    private int[] groups = [];

    public int Count { get; private set; }

    private int GroupCount => (Count + Lanes - 1) / Lanes;

    public void Clear() => Count = 0;

    /// The layers as a mask; a search names the layers that it wants.
    public void Add(in Bounds bounds, int layers)
    {
        if (Count % Lanes == 0)
        {
            Open(ref members, Count / Lanes);
            if (Count / Lanes % Lanes == 0)
                Open(ref groups, Count / Lanes / Lanes);
        }
        Widen(ref Lane(members, Count), bounds, layers);
        Widen(ref Lane(groups, Count / Lanes), bounds, layers);
        Count++;
    }

    /// Writes the places of everything that touches the area, in the order in which it was added, and says how many.
    /// The list must have room for all.
    public int Find(in Bounds area, int layers, int[] found)
    {
        var probe = new Probe(area, layers);
        var count = 0;
        for (var row = 0; row * Lanes < GroupCount; row++)
        {
            for (var near = probe.Touching(groups, row); near != 0; near &= near - 1)
            {
                var group = row * Lanes + BitOperations.TrailingZeroCount(near);
                for (var hits = probe.Touching(members, group); hits != 0; hits &= hits - 1)
                    found[count++] = group * Lanes + BitOperations.TrailingZeroCount(hits);
            }
        }
        return count;
    }

    /// Eight boxes that nothing touches.
    private static void Open(ref int[] rows, int row)
    {
        if ((row + 1) * Row > rows.Length)
            Array.Resize(ref rows, int.Max(2 * rows.Length, 8 * Row));
        var lanes = rows.AsSpan(row * Row, Row);
        lanes[..(3 * Lanes)].Fill(int.MaxValue);
        lanes[(3 * Lanes)..(6 * Lanes)].Fill(int.MinValue);
        lanes[(6 * Lanes)..].Clear();
    }

    private static ref int Lane(int[] rows, int place) =>
        ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(rows), place / Lanes * Row + place % Lanes);

    private static void Widen(ref int lane, in Bounds bounds, int layers)
    {
        lane = int.Min(lane, bounds.MinX);
        Unsafe.Add(ref lane, Lanes) = int.Min(Unsafe.Add(ref lane, Lanes), bounds.MinY);
        Unsafe.Add(ref lane, 2 * Lanes) = int.Min(Unsafe.Add(ref lane, 2 * Lanes), bounds.MinZ);
        Unsafe.Add(ref lane, 3 * Lanes) = int.Max(Unsafe.Add(ref lane, 3 * Lanes), bounds.MaxX);
        Unsafe.Add(ref lane, 4 * Lanes) = int.Max(Unsafe.Add(ref lane, 4 * Lanes), bounds.MaxY);
        Unsafe.Add(ref lane, 5 * Lanes) = int.Max(Unsafe.Add(ref lane, 5 * Lanes), bounds.MaxZ);
        Unsafe.Add(ref lane, 6 * Lanes) |= layers;
    }

    private readonly struct Probe(in Bounds area, int layers)
    {
        private readonly Vector256<int> maxX = Vector256.Create(area.MaxX), maxY = Vector256.Create(area.MaxY), maxZ = Vector256.Create(area.MaxZ);
        private readonly Vector256<int> minX = Vector256.Create(area.MinX), minY = Vector256.Create(area.MinY), minZ = Vector256.Create(area.MinZ);
        private readonly Vector256<int> wanted = Vector256.Create(layers);

        /// One bit for each of the eight boxes of a row.
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public uint Touching(int[] rows, int row)
        {
            ref var lanes = ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(rows), row * Row);
            var apart = Vector256.GreaterThan(Vector256.LoadUnsafe(ref lanes), maxX)
                | Vector256.GreaterThan(Vector256.LoadUnsafe(ref lanes, Lanes), maxY)
                | Vector256.GreaterThan(Vector256.LoadUnsafe(ref lanes, 2 * Lanes), maxZ)
                | Vector256.GreaterThan(minX, Vector256.LoadUnsafe(ref lanes, 3 * Lanes))
                | Vector256.GreaterThan(minY, Vector256.LoadUnsafe(ref lanes, 4 * Lanes))
                | Vector256.GreaterThan(minZ, Vector256.LoadUnsafe(ref lanes, 5 * Lanes))
                | Vector256.Equals(Vector256.LoadUnsafe(ref lanes, 6 * Lanes) & wanted, Vector256<int>.Zero);
            return ~apart.ExtractMostSignificantBits() & 0xFF;
        }
    }
}
