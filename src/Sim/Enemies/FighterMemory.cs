using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// <summary>The blackboard layout of ordinary enemies. A write to a key that is not listed here is lost.</summary>
public sealed class FighterMemory() : BlackboardLayout(
    Target, DistanceToTarget, CanAttack, IsAttacking, IsStunned, CanTeleport, BlackboardUtils.Range, AttackSpeed, ChargeDirection,
    CanSpawn, BlackboardUtils.ShamanNpcAttackType);
