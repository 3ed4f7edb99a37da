namespace Cairnfall.Rooms;

/// Server-side logic of one room. The service makes one for each room that names it, and calls it on the service's thread only.
/// Players are named by their number in the room, which starts at 1 for the creator and is never given out twice.
public interface IRoomPlugin
{
    /// Comes again, with the same number, when a dropped player returns within his time to live.
    void OnEntered(int player);

    /// The player has left for good; a dropped player who may still return has not.
    void OnLeft(int player);

    /// The bytes are unchecked outside input, and valid only during the call.
    void OnMessage(int player, ReadOnlySpan<byte> message);

    /// Called every few milliseconds with the time since the room was created.
    void Update(TimeSpan now);
}
