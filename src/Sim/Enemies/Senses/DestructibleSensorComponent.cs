/*
 * Keeps the settings of a scan for destructibles beside its results: a frame list of entries, and
 * one entry held by value as the most valuable, which later changes to the list do not touch.
 */
namespace Cairnfall.Sim;

public struct DestructibleSensorComponent : IComponent
{
    public int mask;
    public Fixed visionRadius;
    public PhysicQueryIndex physicQueryIndex;

    /// The result of the latest scan.
    public FrameListPtr<DestructibleSensorData> entitiesInVision;
    public int healthCratesInVision;
    public Timer cooldownTimer;
    public FixedVec3 weaponOffset;
    public int indexOfEDestructibleChosenByTS;

    /// Health crates rank highest.
    public DestructibleSensorData mostValuableDestructible;
}

public struct DestructibleSensorData
{
    public EntityHandle entityRef;
    [WorldPosition] public FixedVec3 position;
    public DestructibleId destructibleId;
}
