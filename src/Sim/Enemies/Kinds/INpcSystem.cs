namespace Cairnfall.Sim;

// Optional interfaces that the rule of an enemy kind implements beside ISubSystem.

/// <summary>The rule of a kind that attacks.</summary>
public interface INpcSystem
{
    void FillBlackboardWithStartValues(Frame frame, EntityHandle entity, ref Npc npc);
    void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc);
    void OnWarningReceived(Frame frame, EntityHandle entityRef);

    /// <summary>Also called when the attack was interrupted.</summary>
    void OnFinishedAttack(Frame frame, EntityHandle entityRef);
}

public interface IBoss
{
    void OnBossCollideWithDestructible(Frame frame, EntityHandle bossRef, EntityHandle destructibleRef);
    void OnAgressionEnabled(Frame frame, EntityHandle bossRef);
}

public interface INpcReceivedDamage
{
    void OnNpcReceivedDamage(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details);
}

public interface INpcDied
{
    void OnNpcDie(Frame frame, EntityHandle victim);
}
