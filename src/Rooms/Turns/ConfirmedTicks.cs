using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>A client's store of the ticks that the server has confirmed and the match has not played yet.</summary>
internal sealed class ConfirmedTicks(int slots)
{
    private readonly PlayerTurns[] ring = new PlayerTurns[TurnLimits.Window];
    private readonly MailBudget[] budgets = [.. Enumerable.Range(0, slots).Select(_ => new MailBudget())];

    /// <summary>All ticks up to this one have arrived.</summary>
    public int Received { get; private set; }
    public int Played { get; private set; }

    /// <summary>The newest tick that the server has named for a dump; 0 for none.</summary>
    public int DumpTick { get; private set; }

    /// <summary>Reads a run of ticks. One that leaves a gap is passed over: the server repeats it.</summary>
    public void Read(ref WireReader reader, int newest)
    {
        var after = reader.Int32();
        var count = reader.CheckedCount(TurnLimits.TicksInMessage, "ticks");
        if (after < 0 || after > newest - count)
            throw new RefusedMessageException($"ticks after {after} when the newest is {newest}");
        for (var tick = after + 1; tick <= after + count; tick++)
        {
            if (tick == Received + 1)
                Add(ref reader);
            else
                WireTick.Skip(ref reader, slots);
        }
    }

    public bool TryTake(int tick, out PlayerTurns turns)
    {
        var isThere = tick == Played + 1 && tick <= Received;
        turns = isThere ? ring[++Played % ring.Length] : default;
        return isThere;
    }

    private void Add(ref WireReader reader)
    {
        if (Received - Played == ring.Length)
            throw new RefusedMessageException($"the far tick {Received + 1}");
        var turns = WireTick.Read(ref reader, slots, out var isDumped);
        for (var slot = 0; slot < slots; slot++)
            budgets[slot].Spend(turns[slot]);
        ring[++Received % ring.Length] = turns;
        if (isDumped)
            DumpTick = Received;
    }
}
