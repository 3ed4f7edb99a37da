using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>What the match server knows of one player's turns before they are confirmed.</summary>
internal sealed class MatchSeat(int player, int slot, MailBudget budget)
{
    private readonly (int Tick, Input Word, bool IsRepeatable)[] words = new (int, Input, bool)[SimGame.LongestPrediction + 1];
    private readonly Queue<(int Tick, PlayerTurn Turn)> mail = new();
    private (int Tick, Input Word) held;
    private int nextMail;

    public int Player => player;
    public int Slot => slot;
    public TickFeed Feed { get; private set; } = new(player);

    public bool HasSaidHello { get; set; }
    public bool IsWelcomed { get; set; }

    /// <summary>When the last turn arrived, in time or not; null before the first.</summary>
    public TimeSpan? LastTurn { get; set; }

    /// <summary>A returning player's client starts anew, like a late one. His mail that waits here is still confirmed.</summary>
    public void Reconnect()
    {
        Feed = new TickFeed(player);
        HasSaidHello = IsWelcomed = false;
        LastTurn = null;
        nextMail = 0;
    }

    public bool HasTurn(int tick) => words[tick % words.Length].Tick == tick;

    /// <summary>A word that is too late still stands in for the missing ones after it.</summary>
    public void AddWord(int tick, in WireTurn turn, int confirmed)
    {
        if (tick > confirmed)
            words[tick % words.Length] = (tick, turn.Word, turn.IsRepeatable);
        else if (turn.IsRepeatable && tick > held.Tick)
            held = (tick, turn.Word);
    }

    /// <summary>Mail may come repeatedly or out of order. Only the next number counts; the reliable copy fills gaps.</summary>
    public void AddMail(int tick, in WireTurn wire, int number)
    {
        if (number != nextMail)
            return;
        if (mail.Count == TurnLimits.WaitingMail)
            throw new RefusedMessageException($"a flood of more than {TurnLimits.WaitingMail} waiting records and commands");
        var turn = wire.ToTurn();
        budget.Spend(turn);
        mail.Enqueue((tick, turn));
        nextMail++;
    }

    /// <summary>The turn that is confirmed for the tick. Mail that missed its tick goes into the next free one.</summary>
    public PlayerTurn Take(int tick)
    {
        var (_, word, isRepeatable) = HasTurn(tick) ? words[tick % words.Length] : (tick, held.Word, true);
        if (HasTurn(tick) && isRepeatable)
            held = (tick, word);
        var turn = mail.TryPeek(out var waiting) && waiting.Tick <= tick ? mail.Dequeue().Turn : default;
        return turn with { Word = word, IsRepeatable = isRepeatable };
    }
}
