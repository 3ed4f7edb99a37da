namespace Cairnfall.Engine;

public sealed partial class SimGame
{
    /// Runs the next tick and delivers its events. A machine too far ahead of the others only receives.
    public void Tick()
    {
        lastPlaces.Remember(PredictedFrame);
        var tick = PredictedFrame.Number;
        if (tick - VerifiedFrame.Number < Prediction.Longest)
            Send(++tick);
        while (VerifiedFrame.Number < tick && exchange.TryReceive(VerifiedFrame.Number + 1, tick, out var turns))
            Verify(turns);
        prediction?.PlayUpTo(tick);
        delivery.Deliver(match.Events, VerifiedFrame.Number);
    }

    /// Input is polled once per tick, however often the tick is simulated: every poll consumes a press.
    private void Send(int tick)
    {
        for (var i = 0; i < outboxes.Length; i++)
        {
            var player = LocalPlayers[i];
            poll.Begin(player, tick);
            Callbacks.Send(poll);
            var turn = poll.Turn;
            outboxes[i].Fill(ref turn, PredictedFrame.IsPaused);
            Open(tick, player, turn);
            prediction?.Remember(tick, player, turn.Word);
            exchange.Send(tick, player.Index, turn);
        }
    }

    private void Verify(in PlayerTurns turns)
    {
        var tick = VerifiedFrame.Number + 1;
        var words = default(PlayerInputs);
        for (var player = 0; player < Input.MAX_COUNT; player++)
        {
            words[player] = turns[player].Word;
            if (!LocalPlayers.Contains(new PlayerSlot(player)))
                Open(tick, new PlayerSlot(player), turns[player]);
        }
        if (replayMode != null)
            replayMode.Tick(VerifiedFrame, words);
        else
            VerifiedFrame.Tick(words);
        prediction?.Correct(turns);

        var hash = VerifiedFrame.Hash();
        Recording?.Add(turns, words, hash);
        if (exchange.Compare(tick, hash))
            Callbacks.Send(new ChecksumError(this, tick, VerifiedFrame.Print()));
    }

    /// A record or command that cannot be read is dropped.
    private void Open(int tick, PlayerSlot player, in PlayerTurn turn)
    {
        try
        {
            if (turn.Record != null)
                match.Mail.Add(tick, player, setup.Rules.CreatePlayer().From(turn.Record));
            if (turn.Command != null)
                match.Mail.Add(tick, player, commands.Read(turn.Command));
        }
        catch (UnreadableStreamException error)
        {
            Log.Error($"What {player} sent for tick {tick} is dropped. {error.Message}");
        }
    }
}
