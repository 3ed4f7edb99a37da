using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// What ordinary enemies keep in mind.
public sealed class FighterMemory() : BlackboardLayout(
    Target, DistanceToTarget, CanAttack, IsAttacking, CanTeleport, BlackboardUtils.Range);
