namespace Cairnfall.Engine;

/// What the engine must know of a game to run its matches.
public abstract class GameRules
{
    /// In the order of the tick. Once for each match, before any of them sets itself up.
    public abstract SimSystem[] CreateSystems(MatchConfig config);

    // Blank ones, to be filled from what arrives.
    public abstract MatchConfig CreateConfig();
    public abstract PlayerRecord CreatePlayer();

    /// The kinds of commands that players may send. Machines name them by their places in this list.
    public virtual Func<PlayerCommand>[] CreateCommands(MatchConfig config) => [];

    public virtual PhysicsLayers Layers => PhysicsLayers.Default;

    /// Makes again what a loaded frame refers to and does not hold, such as maps that were made during the match.
    public virtual void Restore(Frame frame) { }
}
