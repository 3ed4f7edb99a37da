using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// The blackboard layout of ordinary enemies.
public sealed class FighterMemory() : BlackboardLayout(
    Target, DistanceToTarget, CanAttack, IsAttacking, CanTeleport, BlackboardUtils.Range);
