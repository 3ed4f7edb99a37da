namespace Cairnfall.Engine;

/// How a kind of walker follows its way.
public sealed class NavAgentConfig : ConfigAsset
{
    /// Units a second. Only foresight reckons with it; how fast somebody really walks is a matter of the game.
    public Fixed Speed = 3;

    /// Closer to the target than this, in units, the walker has arrived.
    public Fixed Reach = Fixed.Ratio(1, 4);
}
