namespace Cairnfall.Sim;

/// Runs along a path and cuts whoever stands there.
public struct Saw : IComponent
{
    /// Its own one counts, not the mechanic's.
    public int level;
    public FrameBool initialized;
    public Fixed damage;
    public Fixed collisionRadius;
    public Fixed pushTime, pushMomentum;

    /// Seconds before it hurts the same victim again.
    public Fixed damageInterval;
    public PhysicQueryIndex physicIndex;

    /// Written as offsets from the saw, places in the world once it is initialised.
    [WorldPosition] public FrameListPtr<FixedVec3> targetPoints;
    public FrameDictionaryPtr<EntityHandle, Timer> DamageHistory;
    public Fixed movementSpeed;
    public Fixed phaseDelay;
    public Timer phaseDelayTimer;

    /// From one point to the next, 0 to 1.
    public Fixed movingProgress;
    public int pointIndex;
    public FrameBool movingForward;
    public int targetIndex;
    [WorldPosition] public FixedVec3 achivedPoint;
    [WorldPosition] public FixedVec3 targetPoint;
}
