/*
 * Receives the simulation's signals about enemies, such as hits, deaths and attacks, and the
 * removal of their vision sensors. As an AllSubSystems of Npc it also supplies GetSystem, which
 * gives null for each entity. The handlers have empty bodies, so none of them changes the frame.
 */
namespace Cairnfall.Sim;

/// Runs the rule of each enemy's kind.
public sealed class AllNpcsSystem : AllSubSystems<Npc>,
    ISignalBossCollideWithDestructible, ISignalObjectHit, ISignalLivingObjectDied, ISignalNpcInitialized, ISignalHFSMInitialized,
    ISignalNpcAttack, ISignalNpcAttackWarning, ISignalNpcAgression, ISignalNpcFinishedAttacking,
    IComponentRemoved<NpcVisionSensorComponent>
{
    protected override bool FilterOnAliveCharactersOnly => true;

    /// <summary>
    /// The result does not depend on the entity or its component.
    /// </summary>
    protected override ISubSystem<Npc>? GetSystem(Frame frame, EntityHandle entity, ref Npc component) => null;

    public void BossCollideWithDestructible(Frame frame, EntityHandle bossRef, EntityHandle destructibleRef) { }

    public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void NpcInitialized(Frame frame, EntityHandle entity, ref Npc npc) { }

    public void HFSMInitialized(Frame frame, EntityHandle entity) { }

    public void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc) { }

    public void NpcAttackWarning(Frame frame, EntityHandle entity) { }

    public void NpcAgression(Frame frame, EntityHandle entity) { }

    public void NpcFinishedAttacking(Frame frame, EntityHandle entity) { }

    /// <summary>
    /// This one comes from IComponentRemoved and not from a signal interface, and it receives the
    /// sensor by reference.
    /// </summary>
    public void OnRemoved(Frame frame, EntityHandle entity, ref NpcVisionSensorComponent sensor) { }
}
