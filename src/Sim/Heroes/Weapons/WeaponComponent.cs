namespace Cairnfall.Sim;

public enum WeaponState { Idle = 0, PendingDirection = 1, DirectionFound = 2, PerformingAttack = 3, UpdatingTargetMemory = 99 }

/// <summary>The component shared by all weapons. The weapon's own component is on the same entity.</summary>
public partial struct WeaponComponent : IComponent, ISkill, ICharacterLifecycle
{
    /// <summary>When it is full, the next attack is the special one.</summary>
    public WeaponEnergy energy;
    public WeaponAttackVariant basicAttack;
    public WeaponAttackVariant specialAttack;
    public Timer attackCooldownTimer;
    public Fixed level;

    /// <summary>The hero.</summary>
    public EntityHandle owner;
    public EntityHandle weaponEntityRef;
    public Fixed damage;

    /// <summary>Attacks per second.</summary>
    public Fixed attackSpeed;

    /// <summary>In percent.</summary>
    public Fixed criticalChance;
    public AimSlowdown aimSlowdown;

    /// <summary>Allocated with the weapon and freed with it; no rule adds to it.</summary>
    [Owned] public FrameListPtr<ModifierData> modifiers;
    public AssetId<WeaponConfig> weaponConfig;
    public PointerType pointerType;
    public Fixed autoAttackRangeModifier;
    public WeaponState weaponState;

    /// <summary>The direction of the attack in progress.</summary>
    public NullVector3 attackDirection;
    public ScheduledAttack scheduledAttack;
    public AutoAttackMemory autoAttackMemory;

    /// <summary>The weapon may not attack, like an emptied laser until it has refilled.</summary>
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

    /// <summary>The attack's direction on the ground; zero between attacks.</summary>
    public readonly FixedVec2 AttackDirection2D => attackDirection.isAvailable ? attackDirection.target.XZ : FixedVec2.Zero;

    /// <summary>The next attack is the special one.</summary>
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

    /// <summary>Where its shots and swings begin.</summary>
    public readonly FixedVec3 GetWeaponPosition(Frame frame, in SimTransform hero, FixedVec3? direction) =>
        GetWeaponPosition(hero.Position, frame.Find(weaponConfig)!.weaponOffset, direction);

    /// <summary>The point in front of the character in that direction; straight above its position when there is no direction.</summary>
    public static FixedVec3 GetWeaponPosition(FixedVec3 characterPosition, FixedVec3 weaponOffset, FixedVec3? direction) =>
        characterPosition + (direction is { } ahead
            ? FixedQuat.LookRotation(ahead.XZ.OnGround) * weaponOffset
            : new FixedVec3(0, weaponOffset.Y, 0));

    /// <summary>The energy is kept.</summary>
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

    /// <summary>Seconds from one attack to the next.</summary>
    public Fixed cooldown;
}
