namespace Cairnfall.Sim;

public struct FireBallScroll : IComponent
{
    public Fixed damage;
    public Fixed explosionRadius;
    public Fixed pushTime, pushMomentum;

    /// How far ahead of the hero the ball begins.
    public Fixed zOffset;
    public AssetId fireBallProjectile;
}

public struct FireBallEffect : IComponent;
