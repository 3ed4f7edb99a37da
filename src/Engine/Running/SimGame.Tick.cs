namespace Cairnfall.Engine;

public sealed partial class SimGame
{
    /// <summary>The ticks that a late machine plays in one call: some tens of milliseconds, also in a fight.</summary>
    private const int CatchUpTicks = 256;

    /// <summary>
    /// Runs the next tick and delivers its events, for callers without a SimRunner. A machine too far ahead of the others only
    /// receives, and one that is joining catches up.
    /// </summary>
    public void Tick()
    {
        if (!IsJoining)
            Step(isPolled: true);
        else if (CatchUp())
            Callbacks.Send(new GameResynced(this));
        Flush();
    }

    /// <summary>False if the prediction could not advance. Without a poll, the local players repeat their last repeatable word.</summary>
    internal bool Step(bool isPolled)
    {
        lastPlaces.Remember(PredictedFrame);
        var (tick, wasVerified) = (PredictedFrame.Number, VerifiedFrame.Number);
        var advances = tick - VerifiedFrame.Number < LongestPrediction;
        if (advances)
        {
            // On a line slower than the longest prediction every tick is overdue; a late word is better there than none.
            tick++;
            Send(tick, isPolled || tick - VerifiedFrame.Number == LongestPrediction);
        }
        while (VerifiedFrame.Number < tick && exchange.TryReceive(VerifiedFrame.Number + 1, tick, out var turns))
            Verify(turns);
        var isReplay = prediction != null && VerifiedFrame.Number > wasVerified;
        if (isReplay && VerifiedFrame.Number <= PredictedFrame.Number)
            Replay();
        prediction?.PlayUpTo(tick);
        delivery.Deliver(match.Events, VerifiedFrame.Number, isReplay);
        return advances;
    }

    /// <summary>Stops at the last predicted tick, so that views can tell the rollback's changes from those of the next tick.</summary>
    private void Replay()
    {
        prediction!.PlayUpTo(PredictedFrame.Number);
        Callbacks.Send(corrected);
        lastPlaces.Remember(PredictedFrame);
    }

    /// <summary>Plays a part of the ticks that were confirmed before this machine came. True when it has reached the others.</summary>
    internal bool CatchUp()
    {
        for (var left = CatchUpTicks; left > 0 && exchange.TryReceive(VerifiedFrame.Number + 1, int.MaxValue, out var turns); left--)
        {
            Verify(turns);
            delivery.Skip(match.Events, VerifiedFrame.Number);
        }
        IsJoining = exchange.NewestTick - VerifiedFrame.Number > LongestPrediction;
        ShowVerifiedFrame();
        return !IsJoining;
    }

    internal void Flush() => exchange.Flush();

    /// <summary>Input is polled once per tick, however often the tick is simulated: every poll consumes a press.</summary>
    private void Send(int tick, bool isPolled)
    {
        for (var i = 0; i < outboxes.Length; i++)
        {
            var player = LocalPlayers[i];
            var turn = isPolled ? Poll(tick, i) : new PlayerTurn { Word = heldWords[i], IsRepeatable = true };
            prediction?.Remember(tick, player, turn.Word);
            if (prediction != null && turn.Command != null)
                match.Mail.SetCommand(tick, player, commands.Read(turn.Command));
            exchange.Send(tick, player.Index, turn);
        }
    }

    private PlayerTurn Poll(int tick, int local)
    {
        poll.Begin(LocalPlayers[local], tick);
        Callbacks.Send(poll);
        var turn = poll.Turn;
        if (turn.IsRepeatable)
            heldWords[local] = turn.Word;
        outboxes[local].Fill(ref turn, PredictedFrame.IsPaused);
        return turn;
    }

    /// <summary>The confirmed turns hold for the local players too, whatever was sent and predicted.</summary>
    private void Verify(in PlayerTurns turns)
    {
        var words = default(PlayerInputs);
        for (var player = 0; player < Input.MAX_COUNT; player++)
        {
            words[player] = turns[player].Word;
            inboxes[player].Deliver(turns[player], VerifiedFrame);
        }
        if (replayMode != null)
            replayMode.Tick(VerifiedFrame, words);
        else
            VerifiedFrame.Tick(words);
        prediction?.Correct(turns);

        var hash = VerifiedFrame.Hash();
        Recording.Add(turns, words, hash);
        if (!IsJoining && exchange.Compare(VerifiedFrame.Number, hash))
            Callbacks.Send(new ChecksumError(this, VerifiedFrame.Number, VerifiedFrame.Print()));
    }

    private void ShowVerifiedFrame()
    {
        prediction?.Frame.CopyFrom(VerifiedFrame);
        lastPlaces.Remember(VerifiedFrame);
    }
}
