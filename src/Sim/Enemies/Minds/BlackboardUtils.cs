namespace Cairnfall.Sim;

/// <summary>The blackboard keys that rules and graphs share, and access to them. A character's layout decides which keys it has.</summary>
public static partial class BlackboardUtils
{
    public static readonly BlackboardKey<EntityHandle> Target = new("Target");
    public static readonly BlackboardKey<Fixed> DistanceToTarget = new("DistanceToTarget");

    /// <summary>The enemy is awake and its cooldown is over.</summary>
    public static readonly BlackboardKey<bool> CanAttack = new("CanAttack");
    public static readonly BlackboardKey<bool> IsAttacking = new("IsAttacking");
    public static readonly BlackboardKey<bool> IsStunned = new("IsStunned");
    public static readonly BlackboardKey<bool> CanTeleport = new("CanTeleport");

    public static readonly BlackboardKey<bool> CanSpawn = new("CanSpawn");

    /// <summary>The hero that an ally follows.</summary>
    public static readonly BlackboardKey<EntityHandle> Owner = new("Owner");

    /// <summary>The attack range of a shooter, in units.</summary>
    public static readonly BlackboardKey<Fixed> Range = new("Range");
    public static readonly BlackboardKey<Fixed> Noise = new("Noise");

    // The attack that a boss has chosen. Each boss numbers its own attacks. Times are in seconds.
    public static readonly BlackboardKey<int> CurrentAttackType = new("CurrentAttackType");
    public static readonly BlackboardKey<int> ShamanNpcAttackType = new("ShamanNpcAttackType");
    public static readonly BlackboardKey<Fixed> AttackDuration = new("AttackDuration");
    public static readonly BlackboardKey<Fixed> AttackDamageDelay = new("AttackDamageDelay");
    public static readonly BlackboardKey<Fixed> AttackWarningDuration = new("AttackWarningDuration");
    public static readonly BlackboardKey<Fixed> AttackCooldown = new("AttackCooldown");
    public static readonly BlackboardKey<Fixed> AttackSpeed = new("AttackSpeed");
    public static readonly BlackboardKey<Fixed> LockRotationDuration = new("LockRotationDuration");
    public static readonly BlackboardKey<Fixed> BossWakeUpDuration = new("BossWakeUpDuration");
    public static readonly BlackboardKey<Fixed> ChargeDuration = new("ChargeDuration");

    // Where a boss charges or jumps, in units.
    public static readonly BlackboardKey<FixedVec3> ChargePosition = new("ChargePosition") { IsPlace = true };
    public static readonly BlackboardKey<FixedVec3> ChargeDirection = new("ChargeDirection");
    public static readonly BlackboardKey<Fixed> ChargeLength = new("ChargeLength");
    public static readonly BlackboardKey<Fixed> MinimumChargeLength = new("MinimumChargeLength");
    public static readonly BlackboardKey<FixedVec3> JumpPosition = new("JumpPosition") { IsPlace = true };
    public static readonly BlackboardKey<Fixed> JumpRadius = new("JumpRadius");
    public static readonly BlackboardKey<Fixed> JumpHeight = new("JumpHeight");
    public static readonly BlackboardKey<bool> JumpFound = new("JumpFound");

    // Facts about a bot's weapon.
    public static readonly BlackboardKey<bool> IsMeleeHero = new("IsMeleeHero");
    public static readonly BlackboardKey<Fixed> AttackRange = new("AttackRange");

    /// <summary>Nothing happens when the character does not have the entry.</summary>
    public static void Set<T>(Frame frame, EntityHandle entity, BlackboardKey<T> key, T value) where T : unmanaged
    {
        if (frame.TryGet<Blackboard>(entity, out var blackboard))
            blackboard.Value.Set(frame, key, value);
    }

    public static T Get<T>(Frame frame, EntityHandle entity, BlackboardKey<T> key) where T : unmanaged =>
        frame.TryGet<Blackboard>(entity, out var blackboard) ? blackboard.Value.Get(frame, key) : default;

    /// <summary>When there is no enemy, pass the largest value as the distance.</summary>
    public static void SetTargetEnemy(Frame frame, EntityHandle entity, EntityHandle enemy, Fixed distance)
    {
        Set(frame, entity, Target, enemy);
        Set(frame, entity, DistanceToTarget, distance);
    }

    public static EntityHandle GetTargetEnemy(Frame frame, EntityHandle entity) => Get(frame, entity, Target);

    /// <summary>Takes the blackboard as an argument because a bot has two.</summary>
    public static void SetIsMeleeHero(Frame frame, EntityHandle entity, ref Blackboard blackboard) =>
        blackboard.Set(frame, IsMeleeHero, frame.TryGet<Hero>(entity, out var hero) && hero.Value.IsMeleeHero(frame));

    /// <summary>Stores the range of the weapon's next attack.</summary>
    public static void SetWeaponRange(Frame frame, EntityHandle entity, ref Blackboard blackboard) =>
        blackboard.Set(
            frame, AttackRange,
            frame.TryGet<Hero>(entity, out var hero) && frame.TryGet<WeaponComponent>(hero.Value.weaponRef, out var weapon)
                ? weapon.Value.GetRange(frame)
                : 0);
}
