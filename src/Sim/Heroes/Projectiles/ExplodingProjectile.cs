namespace Cairnfall.Sim;

/// Flies straight and bursts at the first touch.
public struct ExplodingProjectile : IComponent
{
    public Fixed radius;
    public Fixed explosionRadius;

    /// Flown so far.
    public Fixed distance;
    public Fixed pushMomentum, pushTime;

    /// Layers on which it ends.
    public int destructionMask;

    /// Half extents of its box.
    public FixedVec3 size;

    /// It looks for victims every so many ticks.
    public int projectileOverlapFreq;
    public PhysicQueryIndex attackQueryIndex;
    public PhysicQueryIndex explosionQueryIndex;
}
