namespace Cairnfall.Engine;

/// What all frames of one match share and none of them owns.
public sealed class Match
{
    public required MatchConfig Config { get; init; }
    public required AssetDatabase Assets { get; init; }
    public required SystemList Systems { get; init; }

    public PhysicsLayers Layers { get; init; } = PhysicsLayers.Default;
    public int PlayerCount { get; init; } = 1;
    public EventQueue Events { get; } = new();
    public PlayerMail Mail { get; } = new();

    /// A rule that throws ends the tick. Otherwise it is logged, and the next rule has its turn.
    public bool IsStrict { get; init; }
}

/// What the engine reads of a game's match configuration.
public abstract class MatchConfig : StreamRecord
{
    public int Seed;
    public AssetId Map;
}
