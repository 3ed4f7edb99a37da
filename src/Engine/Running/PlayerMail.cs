namespace Cairnfall.Engine;

/// <summary>
/// The players' records, commands and departures, by the tick in which the rules get them. It is kept outside the frames, so a tick
/// that is simulated again sees the same ones.
/// </summary>
public sealed class PlayerMail
{
    private readonly record struct Arrival(int Tick, PlayerSlot Player, PlayerRecord Record);

    private readonly List<Arrival> records = [];
    private readonly Dictionary<(int Tick, PlayerSlot Player), PlayerCommand> commands = [];
    private readonly Dictionary<(int Tick, PlayerSlot Player), Audience> departures = [];

    internal void AddRecord(int tick, PlayerSlot player, PlayerRecord record) => records.Add(new Arrival(tick, player, record));
    internal void AddDeparture(int tick, PlayerSlot player, Audience audience) => departures.Add((tick, player), audience);

    /// <summary>Replaces the command that was predicted for this tick; null removes it.</summary>
    internal void SetCommand(int tick, PlayerSlot player, PlayerCommand? command)
    {
        if (command == null)
            commands.Remove((tick, player));
        else
            commands[(tick, player)] = command;
    }

    internal PlayerCommand? FindCommand(int tick, PlayerSlot player) => commands.GetValueOrDefault((tick, player));
    internal Audience FindDeparture(int tick, PlayerSlot player) => departures.GetValueOrDefault((tick, player));

    internal bool HasRecord(int tick, PlayerSlot player)
    {
        foreach (var arrival in records)
        {
            if (arrival.Tick == tick && arrival.Player == player)
                return true;
        }
        return false;
    }

    /// <summary>The latest record that had arrived by that tick.</summary>
    internal PlayerRecord? FindRecord(int tick, PlayerSlot player)
    {
        Arrival latest = default;
        foreach (var arrival in records)
        {
            if (arrival.Player == player && arrival.Tick <= tick && arrival.Tick > latest.Tick)
                latest = arrival;
        }
        return latest.Record;
    }
}

/// <summary>The systems that are told of a player's departure in a tick.</summary>
internal enum Audience { None, AllSystems, ResumedSystems }
