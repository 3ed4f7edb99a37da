using System.Runtime.InteropServices;
using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>All confirmed ticks of a match, as they go into messages: 11 bytes for a tick of two players, 1.2 MB an hour.</summary>
internal sealed class TickHistory
{
    private readonly List<byte> bytes = [];
    private readonly List<int> ends = [0];
    private readonly WireWriter writer = new();

    public int Newest => ends.Count - 1;

    public void Add(in PlayerTurns turns, bool isDumped)
    {
        WireTick.Write(writer.Clear(), turns, isDumped);
        bytes.AddRange(writer.Written);
        ends.Add(bytes.Count);
    }

    /// <summary>The ticks that follow `after`, up to and including `last`.</summary>
    public ReadOnlySpan<byte> Between(int after, int last) => CollectionsMarshal.AsSpan(bytes)[ends[after]..ends[last]];
}
