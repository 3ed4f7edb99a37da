namespace Cairnfall.Sim;

/// Answers requests for targets.
public sealed class TargetingSystem : TickSystem,
    IPrePhysicsUpdate, IComponentAdded<TS_CastManyOnGround>, IComponentAdded<TS_SafePositionValidationLite>,
    IComponentRemoved<TS_CastManyOnGround>, IComponentRemoved<TS_SafePositionValidationLite>
{
    public void PrePhysicsUpdate(Frame frame)
    {
        Ask<TS_VisibleEnemyOrClosestDestructible>(frame);
        Ask<TS_ClosestEnemyInRange>(frame);
        Ask<TS_SafePositionValidation>(frame);
        Ask<TS_CastOnGround>(frame);
        Ask<TS_CastManyOnGround>(frame);
        Ask<TS_SafePositionValidationLite>(frame);
    }

    public override void Update(Frame frame)
    {
        Answer<TS_VisibleEnemyOrClosestDestructible>(frame);
        Answer<TS_ClosestEnemyInRange>(frame);
        Answer<TS_SafePositionValidation>(frame);
        Answer<TS_CastOnGround>(frame);
        Answer<TS_CastManyOnGround>(frame);
        Answer<TS_SafePositionValidationLite>(frame);
    }

    public void OnAdded(Frame frame, EntityHandle entity, ref TS_CastManyOnGround request) => request.AllocateLists(frame);

    public void OnAdded(Frame frame, EntityHandle entity, ref TS_SafePositionValidationLite request) => request.AllocateLists(frame);

    public void OnRemoved(Frame frame, EntityHandle entity, ref TS_CastManyOnGround request) => request.FreeLists(frame);

    public void OnRemoved(Frame frame, EntityHandle entity, ref TS_SafePositionValidationLite request) => request.FreeLists(frame);

    private static void Ask<T>(Frame frame) where T : unmanaged, IComponent, ITargetingSystemRequest
    {
        foreach (var request in frame.Each<T>())
            request.Value.PrePhysicsUpdate(frame, request.Entity);
    }

    private static void Answer<T>(Frame frame) where T : unmanaged, IComponent, ITargetingSystemRequest
    {
        foreach (var request in frame.Each<T>())
            request.Value.PostPhysicsUpdate(frame, request.Entity);
    }
}
