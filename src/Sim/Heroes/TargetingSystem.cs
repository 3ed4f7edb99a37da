/*
 * Takes part in the tick, in the step before physics and in the adding and removing of two kinds
 * of request, but each of its handlers has an empty body, so it changes neither the frame nor a
 * request.
 */
namespace Cairnfall.Sim;

/// Answers requests for targets.
public sealed class TargetingSystem : TickSystem,
    IPrePhysicsUpdate, IComponentAdded<TS_CastManyOnGround>, IComponentAdded<TS_SafePositionValidationLite>,
    IComponentRemoved<TS_CastManyOnGround>, IComponentRemoved<TS_SafePositionValidationLite>
{
    public void PrePhysicsUpdate(Frame frame) { }

    public override void Update(Frame frame) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref TS_CastManyOnGround request) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref TS_SafePositionValidationLite request) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref TS_CastManyOnGround request) { }

    public void OnRemoved(Frame frame, EntityHandle entity, ref TS_SafePositionValidationLite request) { }
}
