namespace Cairnfall.Sim;

/// A request for the ground below a point.
public struct TS_CastOnGround : IComponent
{
    [WorldPosition] public FixedVec3 targetPosition;
    public SkillTargetingRequestState skillTargetingRequestState;
    public PhysicQueryIndex physicQueryIndex;
    [WorldPosition] public NullVector3 result;
}
