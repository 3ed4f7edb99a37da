using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>One player's input for one tick.</summary>
public record struct PlayerTurn
{
    public Input Word { get; set; }

    /// <summary>Whether this input may stand in for later turns that are missing.</summary>
    public bool IsRepeatable { get; set; }

    /// <summary>Set by the exchange in the first tick in which the player's slot is empty.</summary>
    public bool HasLeft { get; set; }

    // Both are null in most ticks.
    public byte[]? Record { get; set; }
    public byte[]? Command { get; set; }
}

/// <summary>The turns of one tick, by player slot.</summary>
[InlineArray(Input.MAX_COUNT)]
public struct PlayerTurns
{
    private PlayerTurn first;
}
