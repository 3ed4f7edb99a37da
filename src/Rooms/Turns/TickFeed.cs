using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// Sends the confirmed ticks to one client. Those that it has not played yet go unreliably with every new tick. When they are too many
/// or too large for that (a late joiner, a long frame, a record, heavy loss), they go reliably, in paced pieces.
internal sealed class TickFeed(int player)
{
    /// Stands for the clock's offset until the client's first Turns message has arrived.
    public const int NoOffset = int.MinValue;

    /// The most ticks that an unreliable message repeats: half a second.
    private const int Repeated = 16;

    /// Bytes. A piece is larger only when its single tick is.
    private const int Head = 15, Piece = 4096;

    private static readonly TimeSpan pieceInterval = TimeSpan.FromSeconds(1) / Frame.TicksPerSecond;

    private readonly WireWriter writer = new();
    private int played, streamed, announced, offset = NoOffset;
    private int? stamp;
    private TimeSpan nextPiece;

    /// `clientTime` is the client's own time of sending, in milliseconds.
    public void Hear(int clientTime, int playedTick)
    {
        stamp = clientTime;
        played = int.Max(played, playedTick);
    }

    /// `clock` is the time in the match.
    public void Update(IPluginRoom room, TickHistory history, TimeSpan clock)
    {
        if (stamp is { } sent)
            offset = (int)clock.TotalMilliseconds - sent;
        stamp = null;
        if (clock >= nextPiece)
            SendPiece(room, history, clock);
        if (history.Newest > announced)
            SendNewest(room, history);
    }

    private void SendPiece(IPluginRoom room, TickHistory history, TimeSpan clock)
    {
        var after = int.Max(streamed, played);
        var last = int.Min(history.Newest, int.Min(played + TurnLimits.Window, after + TurnLimits.TicksInMessage));
        if (last == after || FitsUnreliably(history, after))
            return;
        while (last > after + 1 && history.Between(after, last).Length > Piece)
            last--;
        Send(room, history, after, last, Delivery.Reliable);
        streamed = last;
        nextPiece = clock + pieceInterval;
    }

    /// Without ticks, the message still tells a client that is far behind where the match is.
    private void SendNewest(IPluginRoom room, TickHistory history)
    {
        announced = history.Newest;
        var after = announced > played + TurnLimits.Window ? announced : int.Max(played, announced - Repeated);
        while (!FitsUnreliably(history, after))
            after++;
        Send(room, history, after, announced, Delivery.Unreliable);
    }

    private static bool FitsUnreliably(TickHistory history, int after) =>
        history.Newest - after <= Repeated && Head + history.Between(after, history.Newest).Length <= Limits.UnreliableMessage;

    private void Send(IPluginRoom room, TickHistory history, int after, int last, Delivery delivery)
    {
        writer.Clear().Enum(TurnMessage.Ticks).Int32(history.Newest).Int32(offset);
        writer.Int32(after).Count(last - after).Raw(history.Between(after, last));
        room.Send(player, writer.Written, delivery);
    }
}
