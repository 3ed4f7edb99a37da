namespace Cairnfall.Sim;

public enum HeroTeleportState { Idle = 0, Counting = 1, WaitingForTSResult = 2, Teleporting = 3 }

/// The one forced teleport that may be under way.
public partial struct ForcedHeroTeleportSingleton : ISingletonComponent
{
    /// Runs before the teleport.
    public Timer timer;

    /// Runs during the teleport.
    public Timer teleportTimer;

    /// The entrance that a hero has passed; None while idle.
    public EntityHandle gateRef;

    /// The stragglers that have been moved so far.
    [Owned] public FrameListPtr<EntityHandle> teleportingHeroes;
    public HeroTeleportState heroTeleportState;

    /// No rule uses it: each straggler's request holds its own place.
    [WorldPosition] public FixedVec3 teleportPosition;
}
