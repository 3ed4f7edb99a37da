/*
 * Records each hit on a dummy or chest and pays for it as long as the count is within the rewarded
 * number. It works only when damage is reported; creation and ticks change nothing.
 */
namespace Cairnfall.Sim;

/// Dummies and treasure chests take every blow and pay for the first few.
internal sealed class DummyObjectSystem : ISubSystem<EnviroMechanic>, IEnviroMechanicReceivedDamage
{
    public void OnCreated(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic) { }
    public void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic) { }
    public void Update(Frame frame, EntityHandle entity, ref EnviroMechanic mechanic) { }

    public void OnDamageReceived(Frame frame, EntityHandle entity, Fixed damage, DamageDetails damageDetails)
    {
        if (!frame.TryGet<DummyObject>(entity, out var dummy))
            return;
        dummy.Value.hitDamage = damage;
        // Counted before the test, so the current hit is included: with 3 rewarded hits, the third
        // still pays and the fourth does not.
        dummy.Value.hitCount++;
        if (dummy.Value.IsRewardedHit)
            Pay(frame, entity, dummy.Value.dummyObjectId);
        // Reports the damage of every hit on a dummy, paid or not; chests raise no such event.
        if (dummy.Value.dummyObjectId == DummyObjectId.Dummy)
            frame.Events.ObjectDealDamage(entity, EntityHandle.None, damage, damageDetails);
    }

    private static void Pay(Frame frame, EntityHandle entity, DummyObjectId kind)
    {
        DropCollectibleHelper.TryDropCollectiblesFromObject(frame, entity, EntityHandle.None);
        frame.Events.DummyRewardedHit(entity);
        frame.Signals.DummyRewardedHit(entity);
        // Goes up with each paid hit on a chest.
        if (kind == DummyObjectId.LuxuryChest)
            frame.Global.gameplayData.chestOpened++;
    }
}
