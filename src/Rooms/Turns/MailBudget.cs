using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// Counts what one slot has put into a match beside words. Every machine keeps all of it to the end, so server and client limit it.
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
