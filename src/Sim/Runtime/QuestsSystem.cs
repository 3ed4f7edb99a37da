namespace Cairnfall.Sim;

/// Counts what quests ask about.
public sealed class QuestsSystem : SignalOnlySystem,
    ISignalCollectiblePicked, ISignalDashFinished, ISignalDestructibleObjectDestroyed, ISignalLivingObjectDied
{
    public void CollectiblePicked(Frame frame, CollectibleId collectibleId, int value) { }

    public void DashFinished(Frame frame, EntityHandle owner) { }

    public void DestructibleObjectDestroyed(Frame frame, EntityHandle destructibleRef) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }
}
