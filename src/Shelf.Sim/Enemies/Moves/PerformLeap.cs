/*
 * Spreads a leap over several updates, with the TS_SafePositionValidation component on the entity
 * as the only state between them. While it is missing, an update adds it as a request; while it is
 * pending, updates return early. Once it holds a position, the jump starts from where the entity
 * stands then.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Requests a safe landing place, then leaps in a later graph update.</summary>
public sealed class PerformLeap(
    NodeParameter<EntityHandle> target, NodeParameter<Fixed> range, NodeParameter<Fixed> duration, BlackboardKey<bool> outLeapPosFound)
    : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        var here = mind.Transform.Position;
        if (!frame.TryGet<SimTransform>(target.Of(frame, entity), out var prey))
            return;
        if (!frame.TryGet<TS_SafePositionValidation>(entity, out var request))
        {
            // The target's position is taken here only, so the landing place does not follow a
            // target that moves afterwards.
            frame.Set(entity, new TS_SafePositionValidation(
                frame, here, prey.Value.Position, range.Of(frame, entity), 1, LayerUtils.GetNotTeleportableMask(frame)));
            return;
        }
        if (request.Value is not { RequestState: SkillTargetingRequestState.Done, ResultPosition: { } landing })
            return;
        // Without the request, the next update starts a new one.
        frame.Remove<TS_SafePositionValidation>(entity);
        BlackboardUtils.Set(frame, entity, outLeapPosFound, true);
        frame.Get<MovingObject>(entity).TryPerformJump(frame, here, landing, 1, duration.Of(frame, entity));
    }
}
