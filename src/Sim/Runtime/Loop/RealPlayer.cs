namespace Cairnfall.Sim;

/// The hero belongs to a human player.
public struct RealPlayer : IComponent
{
    public PlayerSlot playerRef;
}
