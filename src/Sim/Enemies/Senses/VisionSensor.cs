namespace Cairnfall.Sim;

/// Opens the eyes of an enemy. What they see lies in its NpcVisionSensorComponent.
public sealed class VisionSensor(NodeParameter<Fixed> vision) : MachineAction<AIContext>
{
    /// Seconds from one look to the next.
    private static readonly Fixed Cooldown = Fixed.Half;

    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (frame.Has<NpcVisionSensorComponent>(entity))
            return;
        var sensor = default(NpcVisionSensorComponent);
        var mask = frame.Has<AllyNPC>(entity) ? LayerUtils.GetHeroAutoAttackTargetsMask(frame) : LayerUtils.GetNPCVisionMask(frame);
        var radius = mind.Npc.isForcedVision ? mind.Npc.forcedVisionValue : vision.Of(frame, entity);
        sensor.Initialize(frame, radius, mask, frame.Find(mind.Npc.npcConfig)!.weaponOffset, Cooldown);
        frame.Set(entity, sensor);
    }
}

/// The nearest of all that it sees, or nobody.
public sealed class ClosestTargetEntitySelector(int timerIndex, Fixed cooldown) : LowFreqAIAction(timerIndex, cooldown)
{
    protected override void LowFreqUpdate(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGet<NpcVisionSensorComponent>(entity, out var sensor))
            return;
        var seen = frame.JexResolveList(sensor.Value.enemiesInVision);
        if (seen.Count > 0)
            BlackboardUtils.SetTargetEnemy(
                frame, entity, seen[0].entityRef, FixedVec3.Distance(mind.Transform.Position, seen[0].enemyPosition));
        else
            BlackboardUtils.SetTargetEnemy(frame, entity, EntityHandle.None, Fixed.MaxValue);
    }
}

/// Keeps who it fights, and where, for when it loses sight of him.
public sealed class RememberTarget : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        var target = BlackboardUtils.GetTargetEnemy(frame, entity);
        if (frame.TryGet<SimTransform>(target, out var transform))
            mind.Npc.targetMemory = new TargetMemory { target = target, lastKnowPosition = transform.Value.Position };
    }
}
