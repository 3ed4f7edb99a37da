using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// One player's input for one tick.
public record struct PlayerTurn
{
    public Input Word { get; set; }

    /// Whether this input may stand in for later turns that are missing.
    public bool IsRepeatable { get; set; }

    /// Set by the exchange in the first tick in which the player's slot is empty.
    public bool HasLeft { get; set; }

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
