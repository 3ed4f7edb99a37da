/*
 * Looks after living allies in each tick: first the drain, then death or the return to the hero. A
 * return has two stages: TryPerformTeleport sets isTeleporting and starts the timer, and once that
 * has run out, UpdateTeleport lets the movement system carry the ally over. Distance and a gate
 * passed by the hero both lead into the first stage. Each death, from age or from damage, comes
 * back through LivingObjectDied, which takes the component off.
 */
namespace Cairnfall.Sim;

/// <summary>Drains allies' health over their lifetime, and brings them back to their hero when they stray or he passes a gate.</summary>
public sealed partial class AllyNpcSystem : TickSystem, ISignalGateTraversedByHero, ISignalLivingObjectDied
{
    /// <summary>Seconds that an ally waits before it teleports, and again while it teleports.</summary>
    private static readonly Fixed TeleportStep = Fixed.FromRaw(6553);

    /// <summary>Seconds that the views have to show the return.</summary>
    private static readonly Fixed ReturnDuration = Fixed.FromRaw(13107);

    public override void Update(Frame frame)
    {
        foreach (var (entity, ally, living) in frame.FilterAlive<AllyNPC, LivingObject>())
        {
            UpdateAllyHp(frame, entity, ally.Value, ref living.Value);
            if (living.Value.IsDead)
            {
                // This raises LivingObjectDied, whose handler below removes the AllyNPC component,
                // so ally must not be used after it.
                DieOfOldAge(frame, entity);
                continue;
            }
            if (ally.Value.isTeleporting)
                UpdateTeleport(frame, entity, ref ally.Value);
            else
                CheckForAllyTeleport(frame, entity, ref ally.Value);
            ElbowRoom.StepAside(frame, entity);
        }
    }

    /// <summary>
    /// Distance does not matter here: each living ally of this hero begins a return, even one that
    /// stands beside him.
    /// </summary>
    public void GateTraversedByHero(Frame frame, EntityHandle gateRef, EntityHandle heroRef)
    {
        foreach (var (entity, ally) in frame.FilterAlive<AllyNPC>())
        {
            if (ally.Value.owner == heroRef)
                TryPerformTeleport(frame, entity, ref ally.Value);
        }
    }

    /// <summary>This system comes late in the list, so the other listeners still see that the victim was an ally.</summary>
    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType)
    {
        if (!frame.TryGet<AllyNPC>(victim, out var ally))
            return;
        // Comes before the removal, because the owner is read from the component and listeners may
        // still need it.
        frame.Signals.AllyNpcDiedSignal(ally.Value.owner, killer, victim);
        frame.Remove<AllyNPC>(victim);
    }

    private static void UpdateAllyHp(Frame frame, EntityHandle entity, in AllyNPC ally, ref LivingObject living)
    {
        if (!ally.loseHpDuringLifetime && HasPerk(frame, ally.owner, HeroPerkId.NeverEndingLife))
            return;
        // The share is taken from the maximum, so a wounded ally dies sooner. With 200 maximum
        // health and a duration of 20, it loses 10 per second; at 100 health it lasts 10 seconds.
        // Armor below shrinks at the same pace.
        living.SetCurrentHealth(frame, Fixed.Max(0, living.CurrentHealth - frame.DeltaTime * (living.MaxHealth / ally.aliveDuration)));
        if (frame.TryGet<Armor>(entity, out var armor))
            armor.Value.SetCurrentArmorValue(
                frame, armor.Value.CurrentArmorValue - frame.DeltaTime * (armor.Value.MaxArmor / ally.aliveDuration));
    }

    /// <summary>
    /// Old age has no killer. The events tell the views, while the signal tells the systems, this
    /// one included.
    /// </summary>
    private static void DieOfOldAge(Frame frame, EntityHandle entity)
    {
        frame.Events.LivingObjectDied(entity, EntityHandle.None, DamageType.Inevitable, LivingObjectType.AllyNPC);
        frame.Signals.LivingObjectDied(entity, EntityHandle.None, true, DamageType.Inevitable);
        frame.Events.ControlledDestruction(entity);
    }

    private static void UpdateTeleport(Frame frame, EntityHandle entity, ref AllyNPC ally)
    {
        if (ally.teleportTimer.IsCountingCompleted(frame))
            PerformTeleport(frame, entity, ref ally);
    }

    private static void PerformTeleport(Frame frame, EntityHandle entity, ref AllyNPC ally)
    {
        // On this exit isTeleporting stays set, so Update comes back here in later ticks and does
        // not begin a new return.
        if (!frame.TryGet<SimTransform>(entity, out var own) || frame.HasNot<SimTransform>(ally.owner)
            || !frame.TryGet<MovingObject>(entity, out var mover))
            return;
        var place = ElbowRoom.FindPlaceBeside(frame, ally.owner, entity);
        mover.Value.TryPerformTeleport(frame, entity, own.Value.Position, place, TeleportStep);
        // From here on the movement state tells that the ally is on its way, and
        // TryPerformTeleport checks that state.
        ally.isTeleporting = false;
    }

    /// <summary>
    /// Begins a return only beyond the range: with 12 units, an ally at exactly 12 stays. Nothing
    /// happens while the hero or the ally has no transform.
    /// </summary>
    private static void CheckForAllyTeleport(Frame frame, EntityHandle entity, ref AllyNPC ally)
    {
        if (frame.TryGet<SimTransform>(entity, out var own) && frame.TryGet<SimTransform>(ally.owner, out var hero)
            && FixedVec3.Distance(own.Value.Position, hero.Value.Position) > ally.maxRangeFromOwner)
            TryPerformTeleport(frame, entity, ref ally);
    }

    /// <summary>Begins a return, unless the movement system is carrying one out.</summary>
    private static void TryPerformTeleport(Frame frame, EntityHandle entity, ref AllyNPC ally)
    {
        // Only the carrying itself blocks a new return. A gate passed during the wait starts the
        // timer again.
        if (frame.TryGet<MovingObject>(entity, out var mover) && mover.Value.movementState == MovementState.Teleport)
            return;
        ally.isTeleporting = true;
        ally.teleportTimer.SetAndStartTimer(frame, TeleportStep);
        // The views get both steps at once: ReturnDuration is twice TeleportStep, give or take one
        // raw unit.
        frame.Events.AllyNpcBeginTeleport(entity, ReturnDuration);
    }

    private static bool HasPerk(Frame frame, EntityHandle hero, HeroPerkId perk) =>
        frame.TryGet<HeroPerksComponent>(hero, out var perks) && perks.Value.IsPerkActive(frame, perk);
}
