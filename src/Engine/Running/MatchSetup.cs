namespace Cairnfall.Engine;

/// <summary>The settings with which one machine starts a match.</summary>
public sealed record MatchSetup
{
    public required GameRules Rules { get; init; }
    public required MatchConfig Config { get; init; }

    /// <summary>What was loaded from content/. The match adds what it makes to a database of its own.</summary>
    public AssetDatabase? Assets { get; init; }

    /// <summary>The player count that rules see; it may include bots.</summary>
    public int PlayerCount { get; init; } = 1;

    public PlayerSlot[] LocalPlayers { get; init; } = [new(0)];

    /// <summary>Names this machine to the others.</summary>
    public string ClientId { get; init; } = "";

    /// <summary>Null for a match without remote players.</summary>
    public IExchange? Exchange { get; init; }

    /// <summary>Runs every tick twice and compares the results; a rule's exception stops the match. Tests use it.</summary>
    public bool ReplayMode { get; init; }
}
