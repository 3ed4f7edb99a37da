namespace Cairnfall.Sim;

public struct TS_ClosestEnemyInRange : IComponent
{
    [WorldPosition] public FixedVec3 position;
    public Fixed range;
    public PhysicQueryIndex physicQueryIndex;
    public SkillTargetingRequestState skillTargetingRequestState;
    [WorldPosition] public NullVector3 result;
    public EntityHandle target;
    public EntityHandle heroEntityRef;
    public int mask;
}
