/*
 * These actions settle the shaman's next attack through the blackboard. During Hunt,
 * ShamanSpawnUpdate keeps the answer to whether it can summon up to date. On entering Warn,
 * ShamanAttackDecisionMaker turns that answer into an attack type and writes it to the component,
 * for ShamanNpcSystem, and to the blackboard, for the graph. On entering Rest, the cooldown starts
 * anew only after a summoning.
 */
namespace Cairnfall.Sim;

/// <summary>The enemy shaman's graph: a mage that chooses between a shot and a summoning when its warning begins.</summary>
public sealed class ShamanFighter : MageFighter
{
    public ShamanFighter()
    {
        // The blackboard is asked because NpcAttack sets the component's attackType back to
        // Projectile once it has summoned.
        var hasSummoned = new FixedBlackboardDecision(
            BlackboardUtils.ShamanNpcAttackType, (Fixed)(int)ShamanNpcAttackType.Spawn, BlackboardComparison.EqualTo);

        Hunt.OnUpdate(new ShamanSpawnUpdate());
        Warn.OnEnter(new ShamanAttackDecisionMaker(BlackboardUtils.CanSpawn));
        Rest.OnEnter(new OnlyWhen(hasSummoned, new ResetSpawnCooldown()));
    }
}

/// <summary>Writes to the blackboard whether the summoning cooldown is over.</summary>
public sealed class ShamanSpawnUpdate : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (frame.TryGet<ShamanNpc>(entity, out var shaman))
            BlackboardUtils.SetCanSpawn(frame, entity, shaman.Value.spawnCooldownTimer.NotStartedOrCompleted(frame));
    }
}

public sealed class ShamanAttackDecisionMaker(NodeParameter<bool> canSpawn) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGet<ShamanNpc>(entity, out var shaman))
            return;
        var type = canSpawn.Of(frame, entity) ? ShamanNpcAttackType.Spawn : ShamanNpcAttackType.Projectile;
        shaman.Value.attackType = type;
        SimLog.Log($"Shaman: ShamanNpcAttackType: {(int)type}");
        BlackboardUtils.SetShamanNpcCurrentAttackType(frame, entity, (int)type);
    }
}
