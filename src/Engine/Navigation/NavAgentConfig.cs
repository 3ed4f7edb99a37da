namespace Cairnfall.Engine;

/// <summary>The path-following settings of a kind of walker.</summary>
public sealed class NavAgentConfig : ConfigAsset
{
    /// <summary>Units per second, used only to predict collisions; the game decides the real speed.</summary>
    public Fixed Speed = 3;

    /// <summary>Closer to the target than this, in units, the walker has arrived.</summary>
    public Fixed Reach = Fixed.Ratio(1, 4);
}
