using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// Whoever thinks for itself: every enemy, and every hero that a bot plays.
public partial struct AI : IComponent
{
    /// None until the AI is initialised.
    public EntityHandle entity;
    public SimRandom aiRng;
    public int aiIndex;
    public int updatePeriod;
    public FrameBool isAiEnabled;

    /// Actions know theirs by its index.
    public ActionTimers actionTimers;
    public FrameBool forceRefreshPath;
    [WorldPosition] public FixedVec3 spawnPoint;
    public int avoidanceMask;

    /// Simulation time when it last got anywhere.
    public Fixed lastMoveTime;
    public Fixed characterPower;
}

[InlineArray(Length)]
public struct ActionTimers
{
    public const int Length = 10;

    private Timer first;
}

public partial struct PathfindingSensorComponent : IComponent
{
    public FrameBool targetReached;
    public FrameBool navMeshSearchFailed;
}

public partial struct PatrolPathfindingMemory : IComponent
{
    [WorldPosition] public NullVector3 patrolPoint;
    public FrameBool shouldBeSpawnPointNext;
}

public enum Side { Left = -1, Right = 1 }

public partial struct ZigZagPathfindingMemory : IComponent
{
    public Side lastSide;
}
