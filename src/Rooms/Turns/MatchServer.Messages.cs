using Cairnfall.Engine;

namespace Cairnfall.Rooms;

// What the clients send. A player whose message breaks a rule is dropped and told which.
public sealed partial class MatchServer
{
    public void OnMessage(int player, ReadOnlySpan<byte> message)
    {
        if (SeatOf(player) is not { } seat)
            return;
        try
        {
            var reader = new WireReader(message);
            Read(seat, ref reader);
            reader.CheckEnd();
        }
        catch (RefusedMessageException error)
        {
            Drop(seat, error.Message);
        }
    }

    private void Read(MatchSeat seat, ref WireReader reader)
    {
        switch ((TurnMessage)reader.Byte())
        {
            case TurnMessage.Hello:
                seat.HasSaidHello = true;
                WelcomeAll();
                break;
            case TurnMessage.Offer:
                ReadOffer(seat, ref reader);
                break;
            case TurnMessage.Turns or TurnMessage.Mail when !seat.IsWelcomed:
                throw new RefusedMessageException("a turn before the configuration");
            case TurnMessage.Turns:
                ReadTurns(seat, ref reader);
                break;
            case TurnMessage.Mail:
                ReadTurn(seat, reader.Int32(), ref reader);
                break;
            case var kind:
                throw new RefusedMessageException($"a message of the kind {(byte)kind}");
        }
    }

    /// <summary>The master is the player who has been in the room longest.</summary>
    private void ReadOffer(MatchSeat seat, ref WireReader reader)
    {
        if (Array.Exists(seats, other => other?.Player < seat.Player))
            throw new RefusedMessageException("a configuration from a player who is not the master");
        if (config != null)
            throw new RefusedMessageException("a second configuration");
        config = reader.CheckedBytes(TurnLimits.Config, "bytes of a configuration").ToArray();
        WelcomeAll();
    }

    private void WelcomeAll()
    {
        foreach (var seat in seats)
        {
            if (config == null || seat is not { HasSaidHello: true, IsWelcomed: false })
                continue;
            seat.IsWelcomed = true;
            var writer = new WireWriter().Enum(TurnMessage.Welcome).Byte((byte)seat.Slot).Int32(history.Newest).Bytes(config);
            room.Send(seat.Player, writer.Written, Delivery.Reliable);
        }
    }

    private void ReadTurns(MatchSeat seat, ref WireReader reader)
    {
        var slot = reader.Byte();
        var clientTime = reader.Int32();
        var played = reader.Int32();
        reader.Check();
        if (slot != seat.Slot)
            throw new RefusedMessageException("a turn for another player's slot");
        if (played < 0 || played > history.Newest)
            throw new RefusedMessageException($"tick {played} reported as played before it was confirmed");
        seat.Feed.Hear(clientTime, played);

        for (var left = reader.CheckedCount(int.Min(played, TurnLimits.RepeatedHashes), "hashes"); left > 0; left--)
        {
            var hash = reader.UInt64();
            reader.Check();
            hashes.Report(played - left + 1, hash);
        }
        var newest = reader.Int32();
        for (var left = reader.CheckedCount(TurnLimits.RepeatedTurns, "turns"); left > 0; left--)
            ReadTurn(seat, newest - left + 1, ref reader);
    }

    private void ReadTurn(MatchSeat seat, int tick, ref WireReader reader)
    {
        if (tick < 1 || tick > history.Newest + SimGame.LongestPrediction)
            throw new RefusedMessageException($"a turn for the far tick {tick}");
        var turn = new WireTurn(ref reader);
        if (turn.HasLeft)
            throw new RefusedMessageException("a departure, which only the server names");
        seat.AddWord(tick, turn, history.Newest);
        if (turn.HasRecord || turn.HasCommand)
            seat.AddMail(tick, turn, reader.CheckedCount(TurnLimits.Records + TurnLimits.Commands, "records and commands"));
        seat.LastTurn = now;
        start ??= now;
    }
}
