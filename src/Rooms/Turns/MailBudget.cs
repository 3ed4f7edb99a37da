using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>Counts a slot's records, commands and departures. Every machine keeps them all, so server and client limit them.</summary>
internal sealed class MailBudget
{
    private int records, commands, departures;

    public void Spend(in PlayerTurn turn)
    {
        if (turn.Record != null && ++records > TurnLimits.Records)
            throw new RefusedMessageException($"more than {TurnLimits.Records} player records");
        if (turn.Command != null && ++commands > TurnLimits.Commands)
            throw new RefusedMessageException($"more than {TurnLimits.Commands} commands");
        if (turn.HasLeft && ++departures > TurnLimits.Departures)
            throw new RefusedMessageException($"more than {TurnLimits.Departures} departures");
    }
}
