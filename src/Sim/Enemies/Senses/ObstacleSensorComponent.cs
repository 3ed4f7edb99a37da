/*
 * Holds the mask, range and timer of an obstacle scan beside its findings; a zeroed component
 * reads as ObstacleType.None.
 */
namespace Cairnfall.Sim;

public enum ObstacleType { None = 0, Gate = 1, Destructible = 2, Unknown = 999 }

/// Detects obstacles along a bot's path.
public struct ObstacleSensorComponent : IComponent
{
    public int mask;
    public Fixed maxRange;
    public PhysicQueryIndex physicQueryIndex;
    public ObstacleType obstacleInFrontOfCharacter;
    public Timer cooldownTimer;
    [WorldPosition] public NullVector3 closestObstaclePosition;
}
