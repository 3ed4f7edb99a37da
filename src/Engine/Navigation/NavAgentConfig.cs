namespace Cairnfall.Engine;

/// The path-following settings of a kind of walker.
public sealed class NavAgentConfig : ConfigAsset
{
    /// Units per second, used only to predict collisions; the game decides the real speed.
    public Fixed Speed = 3;

    /// Closer to the target than this, in units, the walker has arrived.
    public Fixed Reach = Fixed.Ratio(1, 4);
}
