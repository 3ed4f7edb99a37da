namespace Cairnfall.Sim;

public enum WeaponState { Idle = 0, PendingDirection = 1, DirectionFound = 2, PerformingAttack = 3, UpdatingTargetMemory = 99 }

/// The component shared by all weapons. The weapon's own component is on the same entity.
public partial struct WeaponComponent : IComponent, ISkill, ICharacterLifecycle
{
    /// When it is full, the next attack is the special one.
    public WeaponEnergy energy;
    public WeaponAttackVariant basicAttack;
    public WeaponAttackVariant specialAttack;
    public Timer attackCooldownTimer;
    public Fixed level;

    /// The hero.
    public EntityHandle owner;
    public EntityHandle weaponEntityRef;
    public Fixed damage;

    /// Attacks per second.
    public Fixed attackSpeed;

    /// In percent.
    public Fixed criticalChance;
    public AimSlowdown aimSlowdown;

    /// Allocated with the weapon and freed with it; no rule adds to it.
    [Owned] public FrameListPtr<ModifierData> modifiers;
    public AssetId<WeaponConfig> weaponConfig;
    public PointerType pointerType;
    public Fixed autoAttackRangeModifier;
    public WeaponState weaponState;

    /// The direction of the attack in progress.
    public NullVector3 attackDirection;
    public ScheduledAttack scheduledAttack;
    public AutoAttackMemory autoAttackMemory;

    /// The weapon may not attack, like an emptied laser until it has refilled.
    public FrameBool isLocked;

    public readonly EntityHandle SkillEntity => weaponEntityRef;
    public readonly EntityHandle HeroEntity => owner;
    public readonly Fixed Level => level;
    public readonly AssetId ConfigAssetGuid => weaponConfig;
    public readonly SkillType SkillType => SkillType.Weapon;
    public readonly PointerType PointerType => pointerType;
    public readonly AimSlowdown AimSlowdown => aimSlowdown;

    public readonly ISkillConfig GetSkillConfig(Frame frame) => frame.Find(weaponConfig)!;
    public readonly CooldownData GetCooldownData(Frame frame) => CooldownData.Of(frame, attackCooldownTimer);
    public readonly Fixed GetRange(Frame frame) => IsMaxEnergyReached ? specialAttack.range : basicAttack.range;
    public readonly Fixed GetAutoAttackRange(Frame frame) => GetRange(frame) * autoAttackRangeModifier;

    public readonly Fixed GetRadius(Frame frame)
    {
        SimLog.LogError("NO-OP");
        return 0;
    }

    /// The attack's direction on the ground; zero between attacks.
    public readonly FixedVec2 AttackDirection2D => attackDirection.isAvailable ? attackDirection.target.XZ : FixedVec2.Zero;

    /// The next attack is the special one.
    public readonly bool IsMaxEnergyReached => energy.currentEnergy == energy.maxEnergy;

    public readonly bool IsCooldownCompleted(Frame frame) => attackCooldownTimer.NotStartedOrCompleted(frame);
    public readonly bool IsOwnerDead(Frame frame) => frame.Has<DeadObject>(owner);

    public void IncrementEnergyByOneAndNotify(Frame frame) => ChangeEnergyAndNotify(frame, energy.currentEnergy + 1, true);
    public void NullifyEnergyAndNotify(Frame frame) => ChangeEnergyAndNotify(frame, 0, true);

    public void ChangeEnergyAndNotify(Frame frame, Fixed value, bool hasSpecial)
    {
        value = Fixed.Clamp(value, 0, energy.maxEnergy);
        if (value == energy.currentEnergy)
            return;
        energy.currentEnergy = value;
        frame.Events.WeaponEnergyUpdated(owner, value, energy.maxEnergy, isLocked, hasSpecial);
        pointerType = IsMaxEnergyReached ? PointerType.Special : PointerType.Basic;
    }

    /// Where its shots and swings begin.
    public readonly FixedVec3 GetWeaponPosition(Frame frame, in SimTransform hero, FixedVec3? direction) =>
        GetWeaponPosition(hero.Position, frame.Find(weaponConfig)!.weaponOffset, direction);

    /// The point in front of the character in that direction; straight above its position when there is no direction yet.
    public static FixedVec3 GetWeaponPosition(FixedVec3 characterPosition, FixedVec3 weaponOffset, FixedVec3? direction) =>
        characterPosition + (direction is { } ahead
            ? FixedQuat.LookRotation(ahead.XZ.OnGround) * weaponOffset
            : new FixedVec3(0, weaponOffset.Y, 0));

    /// The energy is kept.
    public void Reset()
    {
        scheduledAttack.lastScheduleTimestamp = 0;
        scheduledAttack.savedInputData = default;
        autoAttackMemory.targetInMemory = EntityHandle.None;
        autoAttackMemory.timestamp = 0;
        weaponState = WeaponState.Idle;
        attackCooldownTimer.StopTimer();
    }

    public void OnPermanentDeath(Frame frame, EntityHandle entity) => Reset();
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => Reset();
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}

public partial struct WeaponEnergy
{
    public Fixed currentEnergy;
    public Fixed maxEnergy;
}

public partial struct WeaponAttackVariant
{
    public Fixed range;

    /// Seconds from one attack to the next.
    public Fixed cooldown;
}
