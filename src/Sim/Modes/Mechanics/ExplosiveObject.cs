namespace Cairnfall.Sim;

/// Barrel, crate or bomb.
public struct ExplosiveObject : IComponent
{
    public FrameBool initialized;
    public Fixed damage;
    public Timer cooldownTimer;
    public PhysicQueryIndex physicIndex;
    public Fixed collisionRadius;
    public Fixed pushTime, pushMomentum;

    /// Set by the first trigger; an object explodes only once.
    public FrameBool triggered;
    public SimRandom RngSession;

    /// Seconds from the trigger to the blast. A bomb draws them between the two bounds.
    public Fixed cooldown;
    public Fixed waitingCooldownMin, waitingCooldownMax;
    public int componentCounter;
    public FrameBool triggerAfterInit;
}
