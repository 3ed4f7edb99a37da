namespace Cairnfall.Sim;

/// A projectile that flies straight and explodes at the first contact.
public struct ExplodingProjectile : IComponent
{
    public Fixed radius;
    public Fixed explosionRadius;

    /// Distance flown so far.
    public Fixed distance;
    public Fixed pushMomentum, pushTime;

    /// Layers that destroy the projectile.
    public int destructionMask;

    /// Half extents of its box.
    public FixedVec3 size;

    /// Ticks between two overlap queries.
    public int projectileOverlapFreq;
    public PhysicQueryIndex attackQueryIndex;
    public PhysicQueryIndex explosionQueryIndex;
}
