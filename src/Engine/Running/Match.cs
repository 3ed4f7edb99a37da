namespace Cairnfall.Engine;

/// <summary>The data shared by all frames of one match: configuration, assets and systems.</summary>
public sealed class Match
{
    public required MatchConfig Config { get; init; }
    public required AssetDatabase Assets { get; init; }
    public required SystemList Systems { get; init; }

    public PhysicsLayers Layers { get; init; } = PhysicsLayers.Default;
    public int PlayerCount { get; init; } = 1;
    public EventQueue Events { get; } = new();
    public PlayerMail Mail { get; } = new();

    /// <summary>If true, a rule's exception ends the tick. Otherwise it is logged, and the next rule runs.</summary>
    public bool IsStrict { get; init; }
}

/// <summary>The part of a game's match configuration that the engine reads.</summary>
public abstract class MatchConfig : StreamRecord
{
    public int Seed;
    public AssetId Map;
}
