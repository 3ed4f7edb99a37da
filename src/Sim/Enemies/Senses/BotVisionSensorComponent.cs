namespace Cairnfall.Sim;

/// A bot's vision sensor; the fields mean the same as in NpcVisionSensorComponent.
public struct BotVisionSensorComponent : IComponent
{
    public int mask;
    public Fixed visionRadius;
    public FixedVec3 weaponOffset;
    public PhysicQueryIndex physicQueryIndex;
    public FrameListPtr<VisionSensorData> enemiesInVision;
    public int indexOfEnemyChosenByTS;
    public int enemiesInVisionCount;
    public Timer cooldownTimer;
}
