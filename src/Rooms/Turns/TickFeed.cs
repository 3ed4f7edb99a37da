using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>
/// Sends the confirmed ticks to one client. Those that it has not played yet go unreliably with every new tick. When they are too many
/// or too large for that (a late joiner, a long frame, a record, heavy loss), they go reliably, in paced pieces.
/// </summary>
internal sealed class TickFeed(int player)
{
    /// <summary>Stands for the clock's offset until the client's first Turns message has arrived.</summary>
    public const int NoOffset = int.MinValue;

    /// <summary>The most ticks that an unreliable message repeats: half a second.</summary>
    private const int Repeated = 16;

    /// <summary>Bytes. A piece is larger only when its single tick is.</summary>
    private const int Head = 15, Piece = 4096;

    private static readonly TimeSpan pieceInterval = TimeSpan.FromSeconds(1) / Frame.TicksPerSecond;

    private readonly WireWriter writer = new();
    private int played, streamed, announced, offset = NoOffset;
    private int? stamp;
    private TimeSpan nextPiece;

    /// <summary>`clientTime` is the client's own time of sending, in milliseconds.</summary>
    public void Hear(int clientTime, int playedTick)
    {
        stamp = clientTime;
        played = int.Max(played, playedTick);
    }

    /// <summary>`clock` is the time in the match.</summary>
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

    /// <summary>Without ticks, the message still tells a client that is far behind where the match is.</summary>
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
