namespace Cairnfall.Sim;

// The entries that rules write and read by name. Graph actions that are given a key use Set and Get.
public static partial class BlackboardUtils
{
    public static bool GetIsAttackingState(Frame frame, EntityHandle entity) => Get(frame, entity, IsAttacking);
    public static void SetIsAttackingState(Frame frame, EntityHandle entity, bool value) => Set(frame, entity, IsAttacking, value);
    public static void SetCanAttack(Frame frame, EntityHandle entity, bool value) => Set(frame, entity, CanAttack, value);
    public static void SetCanSpawn(Frame frame, EntityHandle entity, bool value) => Set(frame, entity, CanSpawn, value);
    public static void SetCanTeleport(Frame frame, EntityHandle entity, bool value) => Set(frame, entity, CanTeleport, value);
    public static void SetStunStatus(Frame frame, EntityHandle entity, bool value) => Set(frame, entity, IsStunned, value);
    public static void SetAllyNpcOwner(Frame frame, EntityHandle entity, EntityHandle value) => Set(frame, entity, Owner, value);
    public static void SetRange(Frame frame, EntityHandle entity, Fixed value) => Set(frame, entity, Range, value);
    public static void SetAttackSpeed(Frame frame, EntityHandle entity, Fixed value) => Set(frame, entity, AttackSpeed, value);
    public static void SetShamanNpcCurrentAttackType(Frame frame, EntityHandle entity, int value) =>
        Set(frame, entity, ShamanNpcAttackType, value);

    // Bosses.
    public static void SetCurrentAttackType(Frame frame, EntityHandle entity, int value) => Set(frame, entity, CurrentAttackType, value);
    public static void SetCurrentAttackDuration(Frame frame, EntityHandle entity, Fixed value) => Set(frame, entity, AttackDuration, value);
    public static void SetCurrentAttackDamageDelay(Frame frame, EntityHandle entity, Fixed value) =>
        Set(frame, entity, AttackDamageDelay, value);
    public static void SetCurrentAttackWarningDuration(Frame frame, EntityHandle entity, Fixed value) =>
        Set(frame, entity, AttackWarningDuration, value);
    public static void SetAttackCooldown(Frame frame, EntityHandle entity, Fixed value) => Set(frame, entity, AttackCooldown, value);
    public static void SetLockTargetRotationDuration(Frame frame, EntityHandle entity, Fixed value) =>
        Set(frame, entity, LockRotationDuration, value);
    public static void SetBossWakeUpDuration(Frame frame, EntityHandle entity, Fixed value) =>
        Set(frame, entity, BossWakeUpDuration, value);
    public static void SetChargeLength(Frame frame, EntityHandle entity, Fixed value) => Set(frame, entity, ChargeLength, value);
    public static void SetMinimumChargeDistance(Frame frame, EntityHandle entity, Fixed value) =>
        Set(frame, entity, MinimumChargeLength, value);
    public static void SetFrogJumpRadius(Frame frame, EntityHandle entity, Fixed value) => Set(frame, entity, JumpRadius, value);
    public static void SetFrogJumpHeight(Frame frame, EntityHandle entity, Fixed value) => Set(frame, entity, JumpHeight, value);
    public static FixedVec3 GetFrogJumpPosition(Frame frame, EntityHandle entity) => Get(frame, entity, JumpPosition);

    /// <summary>Null when the entity has no blackboard.</summary>
    public static FixedVec3? GetChargePosition(Frame frame, EntityHandle entity) =>
        frame.Has<Blackboard>(entity) ? Get(frame, entity, ChargePosition) : null;
}
