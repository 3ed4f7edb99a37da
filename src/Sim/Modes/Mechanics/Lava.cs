/*
 * Runs a fire vent through a cycle of Cooldown, PreWarm and On, driven by one state timer. While
 * the vent is on, AddAttackQuery files an overlap before the physics step at most once per
 * interval, and UpdateEnviroMechanic reads the answer and sets the characters found on fire.
 * EnterNextState also raises the events for the views and keeps a danger marker in place from the
 * glow to the end of the burn.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public enum LavaState { Cooldown = 0, PreWarm = 1, On = 2 }

public partial struct Lava : IComponent
{
    /// <summary>Seconds added to the first cooldown, so that neighbouring vents burn in turn.</summary>
    public Fixed phaseDelay;
    public Fixed preWarmDuration;
    public Fixed OnDuration;
    public Fixed cooldown;
    public Fixed damage;
    public Timer stateTimer;
    /// <summary>
    /// Spaces the burns within one On phase; it is separate from stateTimer, which ends the phase.
    /// </summary>
    public Timer damageTimer;
    public LavaState state;
    public Fixed colliderSize;
    public PhysicQueryIndex attackQueryIndex;

    /// <summary>
    /// Changes state and timer together, so that a state never runs on the time left from the one
    /// before.
    /// </summary>
    internal void Enter(Frame frame, LavaState next, Fixed duration)
    {
        state = next;
        stateTimer.SetAndStartTimer(frame, duration);
    }
}

/// <summary>A fire vent: it rests, glows, burns, and begins again. While it burns, it sets every character on it on fire.</summary>
internal sealed class LavaSystem : BaseEnviroMechanicSystem<Lava>
{
    /// <summary>Seconds from one burn to the next.</summary>
    private static readonly Fixed BurnInterval = 1;

    private static readonly int Unwary = GameLayers.Table.MaskOf("NPC", "AllyNPC");

    protected override void Initialize(Frame frame, EntityHandle entity, ref Lava lava, in EnviroMechanic mechanic)
    {
        var numbers = NumbersOf(frame, mechanic);
        lava.damage = numbers[Damage];
        lava.colliderSize = numbers[ColliderSize];
        // The delay lengthens only this first rest: with a cooldown of 3 and a delay of 1 it lasts
        // 4 seconds, and later ones last 3. The shift between vents therefore remains.
        lava.Enter(frame, LavaState.Cooldown, lava.cooldown + lava.phaseDelay);
    }

    protected override void AddAttackQuery(Frame frame, EntityHandle entity, in SimTransform transform, ref Lava lava)
    {
        // A timer that is not running lets the first burn through at once; after that, each burn
        // waits for the interval. A phase of 2.5 seconds burns at about 0, 1 and 2 seconds.
        if (lava.state != LavaState.On || !lava.damageTimer.NotStartedOrCompleted(frame))
            return;
        lava.damageTimer.SetAndStartTimer(frame, BurnInterval);
        var flames = SimShape.Box(new FixedVec3(lava.colliderSize, lava.colliderSize, lava.colliderSize));
        var query = frame.Physics.FileOverlap(flames, transform.Position, FixedQuat.Identity, TrapLayers.Walkers);
        lava.attackQueryIndex.SetIndex(frame, query);
    }

    protected override void UpdateEnviroMechanic(
        Frame frame, EntityHandle entity, ref SimTransform transform, in EnviroMechanic mechanic, ref Lava lava)
    {
        // The state may change before the answer is read, so a query filed in the last burning
        // tick still takes effect.
        if (lava.stateTimer.IsCountingCompleted(frame))
            EnterNextState(frame, entity, ref lava);
        if (!lava.attackQueryIndex.IsReadyToRead(frame))
            return;
        var hits = frame.Physics.Hits(lava.attackQueryIndex.VerboseRead(frame));
        // Cleared so that the same answer is not used for another attack in a later tick.
        lava.attackQueryIndex.Clear();
        // The attack itself carries 0 damage; lava.damage is passed on through the fire effect
        // instead.
        TryAttack(frame, new Attack(entity, 0, DamageType.EnviroMechanic | DamageType.FireElemental)
            .AddMultipleTargets(hits).AddFireElemental(frame, lava.damage));
    }

    /// <summary>Only heroes steer round the fire; enemies can still be led into it.</summary>
    private static void WarnBots(Frame frame, EntityHandle entity, in Lava lava)
    {
        DangerMarker.AddStaticDanger(frame, entity, lava.damage, lava.colliderSize, TrapLayers.Walkers, FixedVec3.Zero);
        // Needs the obstacle on the entity, so it must follow the call that marks the danger.
        frame.Get<NavAvoidanceObstacle>(entity).IgnoredBy = Unwary;
    }

    private static void EnterNextState(Frame frame, EntityHandle entity, ref Lava lava)
    {
        switch (lava.state)
        {
            case LavaState.Cooldown:
                // Forgets the interval of the last burn, so the next phase can burn from its first
                // query.
                lava.damageTimer.StopTimer();
                lava.Enter(frame, LavaState.PreWarm, lava.preWarmDuration);
                frame.Events.LavaPreWarm(entity, lava.preWarmDuration);
                // Marked during the glow, so heroes have preWarmDuration to get away before the
                // flames start.
                WarnBots(frame, entity, lava);
                break;
            case LavaState.PreWarm:
                lava.Enter(frame, LavaState.On, lava.OnDuration);
                frame.Events.LavaOn(entity, lava.OnDuration);
                break;
            case LavaState.On:
                lava.Enter(frame, LavaState.Cooldown, lava.cooldown);
                frame.Events.LavaOff(entity, lava.cooldown);
                // Must match the marker set on leaving Cooldown; otherwise heroes would keep
                // avoiding a vent at rest.
                DangerMarker.RemoveDangerMarker(frame, entity);
                break;
        }
    }
}
