using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public partial struct NpcVisionSensorComponent : IComponent
{
    public int mask;
    public Fixed visionRadius;
    public FixedVec3 weaponOffset;
    public PhysicQueryIndex physicQueryIndex;

    /// As of the latest look.
    public FrameListPtr<VisionSensorData> enemiesInVision;

    /// -1 when the aim chose none of them.
    public int indexOfEnemyChosenByTS;
    public int enemiesInVisionCount;

    /// Runs from one look to the next; without a duration it looks in every tick.
    public Timer cooldownTimer;
}

/// The same for bots.
public partial struct BotVisionSensorComponent : IComponent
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

public struct VisionSensorData
{
    public EntityHandle entityRef;
    [WorldPosition] public FixedVec3 enemyPosition;
    public FrameBool isPossibleToAttack;
    public Fixed power;
}

public partial struct DestructibleSensorComponent : IComponent
{
    public int mask;
    public Fixed visionRadius;
    public PhysicQueryIndex physicQueryIndex;

    /// As of the latest look.
    public FrameListPtr<DestructibleSensorData> entitiesInVision;
    public int healthCratesInVision;
    public Timer cooldownTimer;
    public FixedVec3 weaponOffset;
    public int indexOfEDestructibleChosenByTS;

    /// A health crate before anything else.
    public DestructibleSensorData mostValuableDestructible;
}

public struct DestructibleSensorData
{
    public EntityHandle entityRef;
    [WorldPosition] public FixedVec3 position;
    public DestructibleId destructibleId;
}

public enum ObstacleType { None = 0, Gate = 1, Destructible = 2, Unknown = 999 }

/// Looks along the path.
public partial struct ObstacleSensorComponent : IComponent
{
    public int mask;
    public Fixed maxRange;
    public PhysicQueryIndex physicQueryIndex;
    public ObstacleType obstacleInFrontOfCharacter;
    public Timer cooldownTimer;
    [WorldPosition] public NullVector3 closestObstaclePosition;
}

/// Feels for walls all around, a few directions in each tick.
public partial struct WallSensorComponent : IComponent
{
    public int mask;
    public Fixed visionRadius;

    /// How much of the way is free in each direction, 0 to 1.
    public WallDistances hits;
    public WallQueries raycastsPerFrame;

    /// The direction whose answer comes next.
    public int currentArrayIndex;
}

[InlineArray(Length)]
public struct WallDistances
{
    public const int Length = 60;

    private Fixed first;
}

[InlineArray(Length)]
public struct WallQueries
{
    public const int Length = 6;

    private PhysicQueryIndex first;
}
