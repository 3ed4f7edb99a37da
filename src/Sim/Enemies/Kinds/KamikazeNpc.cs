namespace Cairnfall.Sim;

public struct KamikazeNpc : IComponent
{
    /// Of its explosion.
    public Fixed collisionRadius;
    public PhysicQueryIndex physicIndex;
    public Fixed pushTime, pushMomentum;
}
