using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>
/// The beam is on while the button is held, follows its target in every tick and burns the weapon's energy. When the energy runs
/// out it fires one wide blast and is locked until it has refilled to its threshold. It files no target request.
/// </summary>
public sealed partial class LaserSystem : BaseWeaponSystem<Laser>, IGameOver
{
    /// <summary>In seconds, when the template gives the stop timer no duration.</summary>
    private static readonly Fixed StopDelay = Fixed.Ratio(1, 4);

    protected override void CalculateParameters(Frame frame, WeaponConfig config, ref WeaponComponent weapon, ref Laser laser, Fixed level)
    {
        var numbers = config.parameters.At(level);
        weapon.energy = new() { maxEnergy = numbers[MaxEnergy], currentEnergy = numbers[MaxEnergy] };
        weapon.specialAttack.range = weapon.basicAttack.range;
        laser.magnetAngle = numbers[MagnetAngle];
        laser.tickRate = numbers[DOT_TicksPerSec];
        laser.laserWidth = numbers[LaserWidth];
        laser.initialEnergyConsumption = numbers[InitialEnergyConsumption];
        laser.energyConsumption = numbers[EnergyConsumptionRate];
        laser.energyRefill = numbers[EnergyRefillRate];
        laser.emptyEnergyRefill = numbers[EnergyEmptyRefillRate];
        laser.readyAfterEmptyThreshold = numbers[EnergyRefillThreshold];
        laser.specialDamage = numbers[SpecialDamage];
        laser.specialRange = numbers[Special_range];
        laser.specialWidth = numbers[SpecialWidth];
        laser.reflectedBeamsCount = 0;
    }

    protected override void UpdateInput(Frame frame, ref WeaponComponent weapon, ref Laser laser, InputData input, bool canUseSkill)
    {
        if (!canUseSkill)
        {
            laser.isEnable = false;
            laser.isClicked = false;
            return;
        }
        var wish = InputAnalyzer.AnalyzeInputForWeapon(frame, input, default);
        laser.isEnable = wish.IsAttacking && MayFire(frame, weapon, laser);
        laser.aimDirection = wish.AttackDirection ?? FixedVec2.Zero;
        if (laser.isEnable)
            laser.isClicked = input.attackPressed;
    }

    /// <summary>No input reaches the weapon while the spell or dash is held. The beam stays on then, until the energy is gone.</summary>
    protected override void PrePhysicsUpdate(Frame frame, ref WeaponComponent weapon, ref Laser laser) =>
        laser.isEnable = laser.isEnable && MayFire(frame, weapon, laser);

    protected override void Update(Frame frame, ref WeaponComponent weapon, ref Laser laser)
    {
        AttackTimer(frame, weapon, ref laser);
        CheckIfEmptyEnergy(ref weapon, ref laser);
        CheckAttackDirection(frame, ref weapon, ref laser);
        CheckIfLaserWorking(frame, weapon, ref laser);
        UpdateLaser(frame, ref weapon, ref laser);
        if (weapon.isLocked && frame.TryGet<AllModifiersComponent>(weapon.owner, out var modifiers))
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.AimSlowDown);
    }

    public void OnGameOver(Frame frame, ref WeaponComponent weapon)
    {
        if (frame.TryGet<Laser>(weapon.weaponEntityRef, out var laser))
            laser.Value.isWorking = false;
    }

    private static bool MayFire(Frame frame, in WeaponComponent weapon, in Laser laser) => !laser.emptyRefill && !weapon.IsOwnerDead(frame);

    /// <summary>Damage falls due in a steady rhythm, also while the beam is off, and stays due until the beam deals it.</summary>
    private static void AttackTimer(Frame frame, in WeaponComponent weapon, ref Laser laser)
    {
        if (laser.attackTimer.IsSetup() && !laser.attackTimer.IsCountingCompleted(frame))
            return;
        laser.tickDamage = true;
        var late = -laser.attackTimer.GetLeftTime(frame);
        var speed = weapon.attackSpeed * (1 + GetSpeedIncreasingFromModifiers(frame, weapon.owner));
        laser.attackTimer.SetAndStartTimer(frame, 1 / speed);
        laser.attackTimer.FastForward(late);
    }

    private static void CheckAttackDirection(Frame frame, ref WeaponComponent weapon, ref Laser laser)
    {
        if (!frame.TryGet<SimTransform>(weapon.owner, out var hero))
            return;
        var answer = TS_VisibleEnemyOrClosestDestructibleFast.GetVisibleEnemyOrDestructibleInRange(
            frame, weapon.GetWeaponPosition(frame, hero.Value, null), weapon.GetAutoAttackRange(frame), weapon.owner,
            LayerUtils.GetHeroTargetsMask(frame), laser.aimDirection, laser.magnetAngle);
        var isAutoAttack = laser.aimDirection == FixedVec2.Zero;
        laser.isSnap = answer.isMagnetApplied;
        laser.rotation = ChooseTargetAndDirection(frame, ref weapon, ref answer, isAutoAttack).dir;
        weapon.attackDirection = laser.rotation;
        weapon.autoAttackMemory.UpdateMemory(frame, answer.ResultTarget, weapon, isAutoAttack);
    }

    private static void CheckIfLaserWorking(Frame frame, in WeaponComponent weapon, ref Laser laser)
    {
        if (laser.isEnable)
        {
            laser.isWorking = !frame.TryGet<AllModifiersComponent>(weapon.owner, out var modifiers)
                || !modifiers.Value.IsStunnedOrFrozen(frame);
            return;
        }
        if (laser.isWorking && !laser.isClicked)
            LaserStopDelay(frame, ref laser);
        if (laser.laserStopTimer.NotStartedOrCompleted(frame))
            laser.isWorking = false;
    }

    /// <summary>
    /// Starts the delay only while the timer has no duration, so the beam outlasts the button once in a match, or never if the template
    /// gives a duration.
    /// </summary>
    private static void LaserStopDelay(Frame frame, ref Laser laser)
    {
        if (!laser.laserStopTimer.IsSetup())
            laser.laserStopTimer.SetAndStartTimer(frame, StopDelay);
        else if (laser.laserStopTimer.IsCountingCompleted(frame))
            laser.laserStopTimer.StopTimer();
    }

    private static void UpdateLaser(Frame frame, ref WeaponComponent weapon, ref Laser laser)
    {
        if (laser.isWorking)
        {
            DealDamage(frame, weapon, ref laser, weapon.damage, isSpecialUsed: false);
            if (HeroDoesntHaveInfiniteManaPerkComponent(frame, weapon))
                EnergyConsumption(frame, ref weapon, ref laser);
            return;
        }
        if (laser.emptyRefill && !laser.specialUsed)
        {
            DealDamage(frame, weapon, ref laser, laser.specialDamage, isSpecialUsed: true);
            frame.Events.LaserStop(weapon.weaponEntityRef, true, laser.currentLength, laser.specialWidth);
            OnWeaponCast(frame, laser.aimDirection.OnGround, weapon, isSpecial: true);
        }
        EnergyRefill(frame, ref weapon, ref laser);
    }
}
