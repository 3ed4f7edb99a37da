using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public partial struct TS_TargetInfo
{
    public PhysicQueryIndex physicQueryIndex;
    public EntityHandle entityRef;
    [WorldPosition] public FixedVec3 targetPosition;

    /// <summary>No obstacle is between the attacker and this target.</summary>
    public FrameBool isAttackable;
}

[InlineArray(Length)]
public partial struct AutoAimCandidates
{
    public const int Length = 10;

    private TS_TargetInfo first;
}
