/*
 * Holds the sword's numbers and runs its swing in steps spread over several ticks. Attack stores
 * the aim and target and starts the wind-up, with a lunge if the target is alive and far enough
 * away. When the delay timer completes, PrePhysicsUpdate files a fan of line queries; Update reads
 * them once they are ready, deals the blow, changes the charge and starts the cooldown through
 * ResetWeapon. The steps are linked by weaponState, attackDelayTimer and indexes, which are kept
 * in components and not in the system.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The Warrior's weapon.</summary>
public partial struct HeavySword : IComponent, ICharacterLifecycle
{
    public Fixed specialAttackDamageModifier;
    public Fixed specialAttackStunDuration;
    /// <summary>
    /// Ray i of the fan uses slot i, so there must be room for attackRaycastCount queries.
    /// </summary>
    public ConeQueries indexes;

    /// <summary>How far the hero lunges into the blow.</summary>
    public Fixed attackMoveDistance;
    public Fixed attackMoveSpeed;
    /// <summary>
    /// The hero lunges only at a target farther away than this multiple of the weapon's range. With
    /// 0.5 and a range of 4, a target 1.5 away gets no lunge.
    /// </summary>
    public Fixed attackMoveRangeMultiplier;
    public Fixed specialMovementLockDuration;
    public Fixed pushTime;

    /// <summary>Runs from the start of a swing to its hit.</summary>
    public Timer attackDelayTimer;
    /// <summary>
    /// Matters for the lunge and the steering lock only; the blow hits whatever the rays find.
    /// </summary>
    public EntityHandle potentialTarget;
    public HeavySwordAttackVariant basicAttack;
    public HeavySwordAttackVariant specialAttack;

    public readonly Fixed GetAngle(bool isMaxEnergyReached) => isMaxEnergyReached ? specialAttack.angle : basicAttack.angle;

    /// <summary>Cancels a swing in progress when the hero dies.</summary>
    public void Reset() => indexes = default;

    public void OnPermanentDeath(Frame frame, EntityHandle entity) => Reset();
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => Reset();
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}

public partial struct HeavySwordAttackVariant
{
    /// <summary>Degrees that the swing covers.</summary>
    public Fixed angle;
    public Fixed pushMomentum;
    public Fixed attackDelay;
    public int attackRaycastCount;
    /// <summary>
    /// Degrees between neighbouring rays, computed together with the count from the angle and the
    /// range.
    /// </summary>
    public Fixed attackRaycastAngle;
}

/// <summary>
/// Swings over a cone and hits every target in it a moment later. Swings that hit charge the sword; a full sword strikes wider and
/// harder, and stuns. The charge is read anew at each step, so a sword that fills during a swing makes that swing the special one.
/// </summary>
public sealed class HeavySwordSystem : StrikeWeaponSystem<HeavySword>
{
    protected override bool LooksAgainWhileWalking => true;

    protected override void CalculateParameters(
        Frame frame, WeaponConfig config, ref WeaponComponent weapon, ref HeavySword sword, Fixed level)
    {
        var numbers = config.parameters.At(level);
        // The current energy is left at zero, so a new sword has to earn its first special swing.
        weapon.energy = new() { maxEnergy = numbers[MaxEnergy] };
        sword.specialAttackDamageModifier = numbers[UltiDamageModifier];
        sword.specialAttackStunDuration = numbers[UltiStunDuration];
        sword.specialMovementLockDuration = numbers[Special_MovementLockDuration];
        sword.attackMoveDistance = numbers[AttackMoveDistance];
        sword.attackMoveSpeed = sword.attackMoveDistance / numbers[AttackMoveDuration];
        sword.attackMoveRangeMultiplier = numbers[AttackMoveRangeMultiplier];
        sword.pushTime = numbers[PushTime];
        // Both ranges must already be set on the weapon at this point, because the ray count and
        // spacing are derived from them.
        sword.basicAttack = GetAttackVariantParameters(numbers, PointerType.Basic, weapon.basicAttack.range);
        sword.specialAttack = GetAttackVariantParameters(numbers, PointerType.Special, weapon.specialAttack.range);
    }

    protected override Fixed GetMagnetAngle(in WeaponComponent weapon, in HeavySword sword) => sword.GetAngle(weapon.IsMaxEnergyReached);

    /// <summary>The swing goes exactly where the player aims.</summary>
    protected override void Attack(Frame frame, ref WeaponComponent weapon, ref HeavySword sword, EntityHandle target, FixedVec2 aim)
    {
        // A zero aim leaves the direction that the weapon already has.
        if (aim != FixedVec2.Zero)
            weapon.attackDirection = aim.OnGround;
        sword.potentialTarget = target;
        InitiateAttack(frame, ref weapon, ref sword);
    }

    protected override void PrePhysicsUpdate(Frame frame, ref WeaponComponent weapon, ref HeavySword sword)
    {
        if (weapon.weaponState != WeaponState.PerformingAttack || !sword.attackDelayTimer.IsCountingCompleted(frame))
            return;
        // The rays need the attack direction, so they are filed before it is cleared. The state
        // stays PerformingAttack until the blow lands; stopping the timer is what keeps the next
        // tick from filing a second fan.
        AddAttackQuery(frame, weapon, ref sword);
        weapon.attackDirection = default;
        sword.attackDelayTimer.StopTimer();
    }

    protected override void Update(Frame frame, ref WeaponComponent weapon, ref HeavySword sword)
    {
        base.Update(frame, ref weapon, ref sword);
        // The whole fan is filed in one tick, so slot 0 answers for all its rays.
        if (sword.indexes[0].IsReadyToRead(frame) && frame.TryGet<SimTransform>(weapon.owner, out var hero))
            AttackTargets(frame, ref weapon, ref sword, hero.Value);
    }

    private static HeavySwordAttackVariant GetAttackVariantParameters(LevelNumbers numbers, PointerType type, Fixed range)
    {
        var isSpecial = type == PointerType.Special;
        var swing = new HeavySwordAttackVariant
        {
            angle = numbers[isSpecial ? Special_angle : Basic_angle],
            attackDelay = numbers[isSpecial ? Special_attackDelay : Basic_attackDelay],
            pushMomentum = numbers[isSpecial ? Special_pushMomentum : Basic_pushMomentum],
        };
        (swing.attackRaycastCount, swing.attackRaycastAngle) = KelMath.CalculateConeRaycastData(swing.angle, range);
        return swing;
    }

    /// <summary>With a living target the hero lunges at it and cannot steer for a moment.</summary>
    private static void InitiateAttack(Frame frame, ref WeaponComponent weapon, ref HeavySword sword)
    {
        weapon.weaponState = WeaponState.PerformingAttack;
        // A delay of 0.3 with an attack speed increase of 0.5 becomes 0.3 / 1.5 = 0.2, the same
        // scaling that ResetWeapon gives the cooldown.
        var delay = VariantOf(weapon, sword).attackDelay / (1 + GetSpeedIncreasingFromModifiers(frame, weapon.owner));
        sword.attackDelayTimer.SetAndStartTimer(frame, delay);
        OnWeaponCast(frame, weapon.attackDirection.target.Normalized, weapon, weapon.IsMaxEnergyReached);
        if (!IsTargetValid(frame, sword.potentialTarget))
            return;
        // The lock comes before the distance check, so steering is disabled even when the target
        // is too near for a lunge.
        if (frame.TryGet<AllModifiersComponent>(weapon.owner, out var modifiers))
            modifiers.Value.ActivateModifier(frame, ModifierType.SteeringDisabled, sword.specialMovementLockDuration);
        TryMoveInTargetDirection(frame, weapon, sword, sword.potentialTarget);
    }

    private static bool IsTargetValid(Frame frame, EntityHandle target) =>
        frame.TryGet<LivingObject>(target, out var living) && living.Value.IsAlive;

    private static bool IsTargetFarEnough(Frame frame, FixedVec3 way, in WeaponComponent weapon, Fixed multiplier) =>
        way.Length > multiplier * weapon.GetRange(frame);

    private static void TryMoveInTargetDirection(Frame frame, in WeaponComponent weapon, in HeavySword sword, EntityHandle target)
    {
        if (!frame.TryGet<SimTransform>(weapon.owner, out var hero) || !frame.TryGet<SimTransform>(target, out var other)
            || !frame.TryGet<MovingObject>(weapon.owner, out var mover))
            return;
        var way = other.Value.Position - hero.Value.Position;
        // The distance includes height, but the dash itself is flattened to the ground plane.
        if (IsTargetFarEnough(frame, way, weapon, sword.attackMoveRangeMultiplier))
            mover.Value.TryPerformDash(way.XZ.Normalized.OnGround, sword.attackMoveDistance, sword.attackMoveSpeed);
    }

    private static void AddAttackQuery(Frame frame, in WeaponComponent weapon, ref HeavySword sword)
    {
        if (!frame.TryGet<SimTransform>(weapon.owner, out var hero))
            return;
        var swing = VariantOf(weapon, sword);
        var from = weapon.GetWeaponPosition(frame, hero.Value, null);
        var reach = weapon.AttackDirection2D.Normalized.OnGround * weapon.GetRange(frame);
        for (var i = 0; i < swing.attackRaycastCount; i++)
        {
            // The fan is centred on the aim. With an angle of 90 and a step of 15, ray 0 turns by
            // -45 degrees, ray 3 by 0 and ray 6 by 45.
            var ray = FixedQuat.FromYaw(i * swing.attackRaycastAngle - swing.angle / 2) * reach;
            sword.indexes[i].SetIndex(frame, frame.Physics.FileLine(from, from + ray, LayerUtils.GetMeleeHeroTargetsMask(frame)));
        }
    }

    private static void AttackTargets(Frame frame, ref WeaponComponent weapon, ref HeavySword sword, in SimTransform hero)
    {
        // Both values are taken before the energy changes below, so that damage, push and cooldown
        // belong to one variant. If the maximum is 3 and this hit raises the energy from 2 to 3,
        // the blow is still a basic one.
        var isSpecial = weapon.IsMaxEnergyReached;
        var swing = VariantOf(weapon, sword);
        using var victims = PhysicUtils.VerifyHitInCone(
            frame, weapon.owner, sword.indexes, weapon.GetWeaponPosition(frame, hero, null), swing.attackRaycastCount);
        // A special swing spends the charge even if it hits nothing. A basic one earns a single
        // point however many it hits, and none for an empty swing or for crates alone.
        if (isSpecial)
            weapon.NullifyEnergyAndNotify(frame);
        else if (HoldsMoreThanCrates(frame, victims.Items))
            weapon.IncrementEnergyByOneAndNotify(frame);

        var (damage, type) = (weapon.damage, DamageType.Character | DamageType.Melee | DamageType.Weapon);
        var attack = isSpecial
            ? new Attack(weapon.owner, damage * sword.specialAttackDamageModifier, type.Special())
                .AddStun(GetStunDuration(frame, weapon, sword))
            : new Attack(weapon.owner, damage, type);
        attack.AddMultipleTargets(victims.Items)
            .AddPushSource(hero.Position, swing.pushMomentum, sword.pushTime)
            .TryAddMultipleElementals(frame)
            .AddAttackSourcePosition(hero.Position)
            .Perform(frame);
        // Runs after a miss too, so every blow starts a cooldown. The wind-up is passed so that it
        // does not count as lateness: if the last cooldown ended 0.24 seconds ago and the wind-up
        // took 0.2, the attack is 0.04 late.
        ResetWeapon(frame, ref weapon, isSpecial, windUp: sword.attackDelayTimer.timeToCount);
    }

    private static HeavySwordAttackVariant VariantOf(in WeaponComponent weapon, in HeavySword sword) =>
        weapon.IsMaxEnergyReached ? sword.specialAttack : sword.basicAttack;

    private static bool HoldsMoreThanCrates(Frame frame, ReadOnlySpan<EntityHandle> victims)
    {
        foreach (var victim in victims)
        {
            // One victim that still exists and is not destructible is enough, so a crate and an
            // enemy together do charge the sword.
            if (frame.Exists(victim) && frame.HasNot<DestructibleObject>(victim))
                return true;
        }
        return false;
    }

    /// <summary>A stun duration from perks or equipment overrides the sword's own.</summary>
    private static Fixed GetStunDuration(Frame frame, in WeaponComponent weapon, in HeavySword sword)
    {
        var fromModifiers = GetSpecialAttackStunDurationFromModifiers(frame, weapon.owner);
        // Zero counts as no override. Any other value replaces the sword's duration and is not
        // added to it: 1 with an override of 1.5 gives 1.5.
        return fromModifiers == 0 ? sword.specialAttackStunDuration : fromModifiers;
    }

    private static Fixed GetSpecialAttackStunDurationFromModifiers(Frame frame, EntityHandle hero) =>
        frame.TryGet<AllModifiersComponent>(hero, out var modifiers) ? modifiers.Value.GetSpecialAttackStunDurationValue(frame) : 0;
}
