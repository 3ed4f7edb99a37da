namespace Cairnfall.Engine;

/// What all frames of one match share and none of them owns.
public sealed class Match
{
    public required MatchConfig Config { get; init; }
    public required AssetDatabase Assets { get; init; }
    public required SystemList Systems { get; init; }

    public int PlayerCount { get; init; } = 1;
    public EventQueue Events { get; } = new();
}

/// What the engine reads of a game's match configuration.
public abstract class MatchConfig
{
    public int Seed;
    public AssetId Map;

    /// The same object in both directions: writing fills the stream, reading fills the fields.
    public abstract void Serialize(SimBitStream stream);
}
