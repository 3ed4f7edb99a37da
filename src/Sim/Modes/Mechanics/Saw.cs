namespace Cairnfall.Sim;

/// A trap that runs along a path and damages the characters it touches.
public struct Saw : IComponent
{
    /// Used in place of EnviroMechanic.level.
    public int level;
    public FrameBool initialized;
    public Fixed damage;
    public Fixed collisionRadius;
    public Fixed pushTime, pushMomentum;

    /// Seconds before it hurts the same victim again.
    public Fixed damageInterval;
    public PhysicQueryIndex physicIndex;

    /// Offsets from the saw in the template; world positions once initialised.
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
