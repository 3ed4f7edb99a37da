using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// All that one player adds to one tick.
public record struct PlayerTurn
{
    public Input Word { get; set; }

    /// While his next turn is late, he is expected to go on like this.
    public bool IsRepeatable { get; set; }

    // In most ticks there is neither.
    public byte[]? Record { get; set; }
    public byte[]? Command { get; set; }
}

/// The turns of one tick, by player slot.
[InlineArray(Input.MAX_COUNT)]
public struct PlayerTurns
{
    private PlayerTurn first;
}
