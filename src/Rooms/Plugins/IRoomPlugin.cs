namespace Cairnfall.Rooms;

/// <summary>
/// Server-side logic of one room. The service makes one for each room that names it, and calls it on the service's thread only.
/// Players are named by their number in the room, which starts at 1 for the creator and is never given out twice.
/// </summary>
public interface IRoomPlugin
{
    /// <summary>Comes again, with the same number, when a dropped player returns within his time to live.</summary>
    void OnEntered(int player);

    /// <summary>The player has left for good; a dropped player who may still return has not.</summary>
    void OnLeft(int player);

    /// <summary>The bytes are unchecked outside input, and valid only during the call.</summary>
    void OnMessage(int player, ReadOnlySpan<byte> message);

    /// <summary>Called every few milliseconds with the time since the room was created.</summary>
    void Update(TimeSpan now);
}
