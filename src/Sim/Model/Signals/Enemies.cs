/*
 * Declares the signals of an enemy's set-up, waking and attacks. Listeners get the enemy's handle,
 * and where Npc is passed by ref, their writes reach the caller's component.
 */
namespace Cairnfall.Sim;

public interface ISignalNpcInitialized : ISignal
{
    void NpcInitialized(Frame frame, EntityHandle entity, ref Npc npc);
}

/// <summary>
/// Passes only the handle, so listeners read components from the frame.
/// </summary>
public interface ISignalHFSMInitialized : ISignal
{
    void HFSMInitialized(Frame frame, EntityHandle entity);
}

/// <summary>The enemy has woken and attacks from now on.</summary>
public interface ISignalNpcAgression : ISignal
{
    void NpcAgression(Frame frame, EntityHandle entity);
}

public interface ISignalNpcAttackWarning : ISignal
{
    void NpcAttackWarning(Frame frame, EntityHandle entity);
}

public interface ISignalNpcAttack : ISignal
{
    void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc);
}

public interface ISignalNpcFinishedAttacking : ISignal
{
    void NpcFinishedAttacking(Frame frame, EntityHandle entity);
}
