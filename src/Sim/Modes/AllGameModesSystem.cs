/*
 * Receives the tick update, deaths, the finish of a locked area, and the adding of
 * LockedAreaEnemy, MinionNpc and CrateNpc components. Each body is empty, so none of these calls
 * changes match state here.
 */
namespace Cairnfall.Sim;

/// Asks the game mode whether the match is won or lost.
public sealed class AllGameModesSystem : TickSystem,
    ISignalLivingObjectDied, ISignalFinishCurrentLockedAreaSignal, IComponentAdded<LockedAreaEnemy>, IComponentAdded<MinionNpc>,
    IComponentAdded<CrateNpc>
{
    public override void Update(Frame frame) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void FinishCurrentLockedAreaSignal(Frame frame) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref LockedAreaEnemy enemy) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref MinionNpc minion) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref CrateNpc crate) { }
}
