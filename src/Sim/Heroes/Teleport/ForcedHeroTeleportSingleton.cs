namespace Cairnfall.Sim;

public enum HeroTeleportState { Idle = 0, Counting = 1, WaitingForTSResult = 2, Teleporting = 3 }

/// <summary>The one forced teleport that may be under way.</summary>
public partial struct ForcedHeroTeleportSingleton : ISingletonComponent
{
    /// <summary>Runs before the teleport.</summary>
    public Timer timer;

    /// <summary>Runs during the teleport.</summary>
    public Timer teleportTimer;

    /// <summary>The entrance that a hero has passed; None while idle.</summary>
    public EntityHandle gateRef;

    /// <summary>The stragglers that have been moved so far.</summary>
    [Owned] public FrameListPtr<EntityHandle> teleportingHeroes;
    public HeroTeleportState heroTeleportState;

    /// <summary>No rule uses it: each straggler's request holds its own place.</summary>
    [WorldPosition] public FixedVec3 teleportPosition;
}
