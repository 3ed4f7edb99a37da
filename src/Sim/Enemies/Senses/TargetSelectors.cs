namespace Cairnfall.Sim;

// Graph actions that choose a target from the vision list.

/// <summary>Chooses the nearest visible target, or none. A target behind a shut gate counts only while it can be shot from here.</summary>
public sealed class ClosestTargetEntitySelector(int timerIndex, Fixed cooldown) : LowFreqAIAction(timerIndex, cooldown)
{
    protected override void LowFreqUpdate(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGet<NpcVisionSensorComponent>(entity, out var sensor))
            return;
        var here = mind.Transform.Position;
        foreach (ref readonly var seen in frame.JexResolveList(sensor.Value.enemiesInVision))
        {
            if (!seen.isPossibleToAttack && GateSystem.IsShutBetween(frame, here, seen.enemyPosition))
                continue;
            BlackboardUtils.SetTargetEnemy(frame, entity, seen.entityRef, FixedVec3.Distance(here, seen.enemyPosition));
            return;
        }
        BlackboardUtils.SetTargetEnemy(frame, entity, EntityHandle.None, Fixed.MaxValue);
    }
}

/// <summary>Stores the target and its position, for when the enemy loses sight of it.</summary>
public sealed class RememberTarget : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        var target = BlackboardUtils.GetTargetEnemy(frame, entity);
        if (frame.TryGet<SimTransform>(target, out var transform))
            mind.Npc.targetMemory = new TargetMemory { target = target, lastKnowPosition = transform.Value.Position };
    }
}
