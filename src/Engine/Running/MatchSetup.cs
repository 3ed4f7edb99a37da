namespace Cairnfall.Engine;

/// How a match begins on one machine.
public sealed record MatchSetup
{
    public required GameRules Rules { get; init; }
    public required MatchConfig Config { get; init; }

    /// What was loaded from content/. The match adds what it makes to a database of its own.
    public AssetDatabase? Assets { get; init; }

    /// What the rules see: bots may count.
    public int PlayerCount { get; init; } = 1;

    /// Who plays on this machine.
    public PlayerSlot[] LocalPlayers { get; init; } = [new(0)];

    /// Names this machine to the others.
    public string ClientId { get; init; } = "";

    /// Without one, nobody plays from elsewhere.
    public IExchange? Exchange { get; init; }

    /// Every tick is played twice, and both times must give the same. A rule that throws stops the match. Tests play like this.
    public bool ReplayMode { get; init; }
}
