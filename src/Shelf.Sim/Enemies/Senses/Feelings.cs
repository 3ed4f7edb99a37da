using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

// Graph actions for what an enemy notices without vision.

public sealed class StunSensor : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) =>
        BlackboardUtils.SetStunStatus(frame, entity, FighterSenses.IsStunned(frame, entity));
}

/// <summary>
/// Adds heroes that hurt the enemy to its vision list, at any distance, for the given seconds. Each update adds them again, until the
/// next vision scan replaces the list.
/// </summary>
public sealed class DamageSensor(NodeParameter<Fixed> howLongVisibleAfterDamage, BlackboardKey<int>? outEnemiesInVision = null)
    : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGet<NpcVisionSensorComponent>(entity, out var sensor))
            return;
        var seen = frame.JexResolveList(sensor.Value.enemiesInVision);
        var since = frame.Global.simulationTime - howLongVisibleAfterDamage.Of(frame, entity);
        foreach (var hit in frame.Resolve(mind.Npc.damageSensorData.damageSources))
        {
            if (hit.Value > since && frame.Has<Hero>(hit.Key) && frame.TryGet<SimTransform>(hit.Key, out var hero))
                seen.Add(new VisionSensorData { entityRef = hit.Key, enemyPosition = hero.Value.Position, isPossibleToAttack = true });
        }
        if (outEnemiesInVision != null)
            BlackboardUtils.Set(frame, entity, outEnemiesInVision, seen.Count);
    }
}

/// <summary>Writes a random number that graphs add to their thresholds, so that not all enemies decide alike.</summary>
public sealed class GenerateNoise(Fixed maxNoise, int timerIndex, Fixed cooldown) : LowFreqAIAction(timerIndex, cooldown)
{
    protected override void LowFreqUpdate(Frame frame, EntityHandle entity, in AIContext mind) =>
        BlackboardUtils.SetNoise(frame, entity, mind.Npc.npcRNG.NextFixed(-maxNoise, maxNoise));
}

public static class NoiseEntry
{
    extension(BlackboardUtils)
    {
        public static void SetNoise(Frame frame, EntityHandle entity, Fixed value) =>
            BlackboardUtils.Set(frame, entity, BlackboardUtils.Noise, value);
    }
}
