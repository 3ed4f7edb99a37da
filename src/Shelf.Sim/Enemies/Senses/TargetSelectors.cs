/*
 * Chooses, clears and trails an enemy's target through the blackboard. The random selector takes
 * its candidates from the vision sensor's list and stores target and distance together;
 * ForgetTarget stores no target at the greatest distance. DelayedTargetEntityPosition keeps two
 * positions, a recent one and an older copy of it.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Draws a random number whenever any target is visible.</summary>
public sealed class RandomTargetEntitySelector : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        // Without a sensor the previous target stays on the blackboard.
        if (!frame.TryGet<NpcVisionSensorComponent>(entity, out var sensor))
            return;
        var seen = frame.JexResolveList(sensor.Value.enemiesInVision);
        // An empty list gives EntityHandle.None, so a target that is out of sight is dropped here.
        var target = seen.Count > 0 ? seen[mind.Npc.npcRNG.NextInt(0, seen.Count)].entityRef : EntityHandle.None;
        var distance = frame.TryGet<SimTransform>(target, out var transform)
            ? FixedVec3.Distance(mind.Transform.Position, transform.Value.Position)
            : Fixed.MaxValue;
        BlackboardUtils.SetTargetEnemy(frame, entity, target, distance);
    }
}

/// <summary>Clears the target but keeps its last known position.</summary>
public sealed class ForgetTarget : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) =>
        BlackboardUtils.SetTargetEnemy(frame, entity, EntityHandle.None, Fixed.MaxValue);
}

/// <summary>Stores where the target was a while ago, for enemies that follow with a delay.</summary>
public sealed class DelayedTargetEntityPosition(
    NodeParameter<EntityHandle> target, BlackboardKey<FixedVec3> delayedPositionOut, BlackboardKey<FixedVec3> lastPositionOut,
    int timerIndex, Fixed cooldown) : LowFreqAIAction(timerIndex, cooldown)
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        // The base goes first: when it runs LowFreqUpdate, that copies the position stored by an
        // earlier update. In the other order the delayed position would be the current one.
        base.Update(frame, entity, mind);
        // A target without a transform leaves the last position as it was.
        if (frame.TryGet<SimTransform>(target.Of(frame, entity), out var transform))
            BlackboardUtils.Set(frame, entity, lastPositionOut, transform.Value.Position);
    }

    protected override void LowFreqUpdate(Frame frame, EntityHandle entity, in AIContext mind) =>
        BlackboardUtils.Set(frame, entity, delayedPositionOut, BlackboardUtils.Get(frame, entity, lastPositionOut));
}
