using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// One player's input for one tick.
public record struct PlayerTurn
{
    public Input Word { get; set; }

    /// Whether prediction may repeat this input while the next turn is late.
    public bool IsRepeatable { get; set; }

    // Both are null in most ticks.
    public byte[]? Record { get; set; }
    public byte[]? Command { get; set; }
}

/// The turns of one tick, by player slot.
[InlineArray(Input.MAX_COUNT)]
public struct PlayerTurns
{
    private PlayerTurn first;
}
