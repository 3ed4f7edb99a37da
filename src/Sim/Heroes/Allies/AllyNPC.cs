namespace Cairnfall.Sim;

/// A creature that fights for a hero.
public struct AllyNPC : IComponent
{
    public EntityHandle owner;

    /// Seconds in which its health drains away; 0 means that it never does.
    public Fixed aliveDuration;

    /// Beyond this distance from its hero the ally teleports back.
    public Fixed maxRangeFromOwner;
    public Timer teleportTimer;
    public FrameBool isTeleporting;

    /// Drains even when the hero holds the perk that keeps helpers alive.
    public FrameBool loseHpDuringLifetime;
    public FrameBool countToSpawnCap;
}

/// Keeps the helpers of heroes at their side while they last.
public sealed class AllyNpcSystem : TickSystem, ISignalGateTraversedByHero, ISignalLivingObjectDied
{
    public override void Update(Frame frame) { }

    public void GateTraversedByHero(Frame frame, EntityHandle gateRef, EntityHandle heroRef) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }
}
