namespace Cairnfall.Sim;

/// <summary>
/// Starts an enemy's NpcVisionSensorComponent. Can also write to the blackboard how many targets are visible and how many of them could
/// be attacked.
/// </summary>
public sealed class VisionSensor(
    NodeParameter<Fixed> vision, BlackboardKey<int>? outEnemiesInVision = null, BlackboardKey<int>? outAttackableCount = null)
    : MachineAction<AIContext>
{
    /// <summary>Seconds from one scan to the next.</summary>
    private static readonly Fixed Cooldown = Fixed.Half;

    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (frame.HasNot<NpcVisionSensorComponent>(entity))
            OpenEyes(frame, entity, mind.Npc);
        ref var sensor = ref frame.Get<NpcVisionSensorComponent>(entity);
        if (outEnemiesInVision != null)
            BlackboardUtils.Set(frame, entity, outEnemiesInVision, sensor.enemiesInVisionCount);
        if (outAttackableCount != null)
            BlackboardUtils.Set(frame, entity, outAttackableCount, sensor.CountAttackable(frame));
    }

    private void OpenEyes(Frame frame, EntityHandle entity, in Npc npc)
    {
        var sensor = default(NpcVisionSensorComponent);
        var mask = frame.Has<AllyNPC>(entity) ? LayerUtils.GetHeroAutoAttackTargetsMask(frame) : LayerUtils.GetNPCVisionMask(frame);
        var radius = npc.isForcedVision ? npc.forcedVisionValue : vision.Of(frame, entity);
        sensor.Initialize(frame, radius, mask, frame.Find(npc.npcConfig)!.weaponOffset, Cooldown);
        frame.Set(entity, sensor);
        SimLog.Log(frame, $"{npc.npcIndex} Enemies in vision {sensor.enemiesInVisionCount}");
    }
}
