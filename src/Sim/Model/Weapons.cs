namespace Cairnfall.Sim;

public enum WeaponType { none = 0, SplitBow = 101, HeavySword = 201, Laser = 301, ShamanWand = 401 }

public enum WeaponState { Idle = 0, PendingDirection = 1, DirectionFound = 2, PerformingAttack = 3, UpdatingTargetMemory = 99 }

/// What all weapons share. The weapon's own component lies beside it, on the same entity.
public partial struct WeaponComponent : IComponent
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

    /// What its hits do to their victims. Freed when the component is removed.
    public FrameListPtr<ModifierData> modifiers;
    public AssetId<WeaponConfig> weaponConfig;
    public PointerType pointerType;
    public Fixed autoAttackRangeModifier;
    public WeaponState weaponState;

    /// Of the attack that is being made.
    public NullVector3 attackDirection;
    public ScheduledAttack scheduledAttack;
    public AutoAttackMemory autoAttackMemory;

    /// It may not attack: an emptied laser until it has refilled.
    public FrameBool isLocked;
}

public struct WeaponEnergy
{
    public Fixed currentEnergy;
    public Fixed maxEnergy;
}

public struct WeaponAttackVariant
{
    public Fixed range;

    /// Seconds from one attack to the next.
    public Fixed cooldown;
}

/// The last target that was chosen for the player.
public partial struct AutoAttackMemory
{
    public Fixed rangeModifier;

    /// In seconds.
    public Fixed durationModifier;
    public Fixed timestamp;
    public EntityHandle targetInMemory;
}

/// A press that came while the weapon could not attack.
public partial struct ScheduledAttack
{
    public Fixed lastScheduleTimestamp;

    /// Seconds for which the press still counts.
    public Fixed validityTime;
    public InputData savedInputData;
}
