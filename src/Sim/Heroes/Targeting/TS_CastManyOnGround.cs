namespace Cairnfall.Sim;

public struct TS_CastManyOnGround : IComponent
{
    [WorldPosition] public FrameListPtr<FixedVec3> targetPositionsRef;
    public SkillTargetingRequestState skillTargetingRequestState;
    public FrameListPtr<PhysicQueryIndex> physicQueryIndexesRef;
    [WorldPosition] public FrameListPtr<FixedVec3> resultsRef;
}
