namespace Cairnfall.Engine;

/// <summary>
/// Passes one player's confirmed records, commands and departure to the rules. What no system would handle in a pause waits here for
/// the resume. It depends on verified ticks alone, so it decides alike on every machine.
/// </summary>
internal sealed class Inbox(PlayerSlot player, GameRules rules, CommandKinds kinds)
{
    /// <summary>A peer can send unreadable mail in every tick, and must not fill the log with it.</summary>
    private const int LoggedErrors = 8;

    private readonly Queue<PlayerRecord> records = new();
    private readonly List<PlayerCommand> commands = [];
    private bool hasLeftInPause;
    private int errors;

    /// <summary>Fills the mail of the tick that follows the verified frame. A tick takes one record and one command.</summary>
    public void Deliver(in PlayerTurn turn, Frame verified)
    {
        var mail = verified.Match.Mail;
        var tick = verified.Number + 1;
        if (turn.HasLeft)
        {
            records.Clear();
            commands.Clear();
            hasLeftInPause = verified.IsPaused;
            mail.AddDeparture(tick, player, Audience.AllSystems);
        }
        else if (hasLeftInPause && !verified.IsPaused)
        {
            hasLeftInPause = false;
            mail.AddDeparture(tick, player, Audience.ResumedSystems);
        }

        Open(turn, tick);
        if (!verified.IsPaused && records.TryDequeue(out var record))
            mail.AddRecord(tick, player, record);
        mail.SetCommand(tick, player, TakeCommand(verified.IsPaused));
    }

    /// <summary>A record or command that cannot be read is dropped.</summary>
    private void Open(in PlayerTurn turn, int tick)
    {
        try
        {
            if (turn.Record != null)
                records.Enqueue(rules.CreatePlayer().From(turn.Record));
            if (turn.Command != null)
                commands.Add(kinds.Read(turn.Command));
        }
        catch (UnreadableStreamException error)
        {
            if (++errors <= LoggedErrors)
                Log.Error($"What {player} sent for tick {tick} is dropped. {error.Message}");
        }
    }

    private PlayerCommand? TakeCommand(bool isPaused)
    {
        for (var i = 0; i < commands.Count; i++)
        {
            var command = commands[i];
            if (isPaused && !command.RunsInPause)
                continue;
            commands.RemoveAt(i);
            return command;
        }
        return null;
    }
}
