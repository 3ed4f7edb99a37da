namespace Cairnfall.Engine;

/// The settings with which one machine starts a match.
public sealed record MatchSetup
{
    public required GameRules Rules { get; init; }
    public required MatchConfig Config { get; init; }

    /// What was loaded from content/. The match adds what it makes to a database of its own.
    public AssetDatabase? Assets { get; init; }

    /// The player count that rules see; it may include bots.
    public int PlayerCount { get; init; } = 1;

    /// The players on this machine.
    public PlayerSlot[] LocalPlayers { get; init; } = [new(0)];

    /// Names this machine to the others.
    public string ClientId { get; init; } = "";

    /// Null for a match without remote players.
    public IExchange? Exchange { get; init; }

    /// Runs every tick twice and compares the results; a rule's exception stops the match. Tests use it.
    public bool ReplayMode { get; init; }
}
