using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>
/// The plugin that runs a room's match. It does not simulate: it hands out the master's configuration, owns the clock, confirms the
/// players' turns tick by tick and compares their hashes.
/// </summary>
public sealed partial class MatchServer(IPluginRoom room) : IRoomPlugin
{
    /// <summary>The name by which a room asks for this plugin.</summary>
    public const string Name = "match";

    /// <summary>Clients aim their turns at the tick's time. It is confirmed this much earlier at most, once all turns have come.</summary>
    private static readonly TimeSpan earliness = TimeSpan.FromMilliseconds(70);

    /// <summary>How long after its time a tick waits for a turn: enough for three lost messages in a row.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMilliseconds(150);

    /// <summary>No tick waits for a player who has been silent this long.</summary>
    private static readonly TimeSpan absence = TimeSpan.FromSeconds(2);

    /// <summary>When the service itself has not run for longer (a suspended machine), the clock goes on where it stopped.</summary>
    private static readonly TimeSpan longestStall = TimeSpan.FromSeconds(2);

    private readonly MatchSeat?[] seats = new MatchSeat[int.Min(room.MaxPlayers, Input.MAX_COUNT)];
    private readonly MailBudget[] budgets = [.. Enumerable.Range(0, Input.MAX_COUNT).Select(_ => new MailBudget())];
    private readonly TickHistory history = new();
    private readonly HashCheck hashes = new();

    /// <summary>The slots that were emptied since the last confirmed tick.</summary>
    private BitSet6 emptied;
    private int entries;
    private byte[]? config;
    private TimeSpan now;

    /// <summary>The time of tick 0; null until the first turn arrives.</summary>
    private TimeSpan? start;

    public void OnEntered(int player)
    {
        var slot = Array.IndexOf(seats, null);
        if (SeatOf(player) is { } kept)
            kept.Reconnect();
        else if (slot < 0)
            room.Drop(player, "The match has no free slot.");
        else if (++entries > TurnLimits.Departures)
            room.Drop(player, "Too many players have come and gone in this match.");
        else
            seats[slot] = new MatchSeat(player, slot, budgets[slot]);
    }

    public void OnLeft(int player)
    {
        if (SeatOf(player) is { } seat)
            Empty(seat);
    }

    public void Update(TimeSpan now)
    {
        if (now - this.now > longestStall)
            start += now - this.now;
        this.now = now;
        if (now - start is not { } clock)
            return;
        while (history.Newest < TurnLimits.LastTick && IsReady(history.Newest + 1, clock))
            Confirm(history.Newest + 1);
        foreach (var seat in seats)
        {
            if (seat != null && history.Newest == TurnLimits.LastTick)
                Drop(seat, "The match has lasted too long.");
            else if (seat is { IsWelcomed: true })
                seat.Feed.Update(room, history, clock);
        }
    }

    private bool IsReady(int tick, TimeSpan clock)
    {
        var due = TimeSpan.FromTicks(tick * TimeSpan.TicksPerSecond / Frame.TicksPerSecond);
        if (clock >= due + patience)
            return true;
        var isAnyonePlaying = false;
        foreach (var seat in seats)
        {
            if (seat?.LastTurn is not { } heard || now - heard > absence)
                continue;
            if (!seat.HasTurn(tick))
                return false;
            isAnyonePlaying = true;
        }
        return clock >= (isAnyonePlaying ? due - earliness : due);
    }

    private void Confirm(int tick)
    {
        var turns = default(PlayerTurns);
        for (var slot = 0; slot < Input.MAX_COUNT; slot++)
        {
            if (emptied.IsSet(slot))
                turns[slot] = WireTick.Idle with { HasLeft = true };
            else
                turns[slot] = slot < seats.Length && seats[slot] is { } seat ? seat.Take(tick) : WireTick.Idle;
        }
        emptied = default;
        history.Add(turns, hashes.TakeDump());
    }

    private MatchSeat? SeatOf(int player)
    {
        foreach (var seat in seats)
        {
            if (seat?.Player == player)
                return seat;
        }
        return null;
    }

    private void Drop(MatchSeat seat, string reason)
    {
        Empty(seat);
        room.Drop(seat.Player, reason);
    }

    private void Empty(MatchSeat seat)
    {
        seats[seat.Slot] = null;
        emptied.Set(seat.Slot);
    }
}
