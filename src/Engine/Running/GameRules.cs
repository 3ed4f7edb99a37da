namespace Cairnfall.Engine;

/// <summary>The game's side of the engine: its systems, records and commands.</summary>
public abstract class GameRules
{
    /// <summary>The systems in tick order. Called once per match, before any OnInit.</summary>
    public abstract SimSystem[] CreateSystems(MatchConfig config);

    // Empty records to deserialise into.
    public abstract MatchConfig CreateConfig();
    public abstract PlayerRecord CreatePlayer();

    /// <summary>The kinds of commands that players may send, identified on the wire by their index in this list.</summary>
    public virtual Func<PlayerCommand>[] CreateCommands(MatchConfig config) => [];

    public virtual PhysicsLayers Layers => PhysicsLayers.Default;
}
