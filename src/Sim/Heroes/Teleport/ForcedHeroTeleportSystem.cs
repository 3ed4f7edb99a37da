namespace Cairnfall.Sim;

public enum HeroTeleportState { Idle = 0, Counting = 1, WaitingForTSResult = 2, Teleporting = 3 }

/// Brings heroes who stay behind into the room that the others have entered.
public struct ForcedHeroTeleportSingleton : ISingletonComponent
{
    /// Runs before the teleport.
    public Timer timer;

    /// Runs during the teleport.
    public Timer teleportTimer;
    [WorldPosition] public FixedVec3 teleportPosition;
    public EntityHandle gateRef;
    public FrameListPtr<EntityHandle> teleportingHeroes;
    public HeroTeleportState heroTeleportState;
}

/// Teleports heroes that stay behind to the others.
public sealed class ForcedHeroTeleportSystem : TickSystem, ISignalGateTraversedByHero
{
    public override void Update(Frame frame) { }

    public void GateTraversedByHero(Frame frame, EntityHandle gateRef, EntityHandle heroRef) { }
}
