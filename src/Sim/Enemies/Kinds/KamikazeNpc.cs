namespace Cairnfall.Sim;

public struct KamikazeNpc : IComponent
{
    /// Radius of the explosion.
    public Fixed collisionRadius;
    public PhysicQueryIndex physicIndex;
    public Fixed pushTime, pushMomentum;
}
