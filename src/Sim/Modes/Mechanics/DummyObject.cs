namespace Cairnfall.Sim;

public enum DummyObjectId { None = 0, LuxuryChest = 1, Dummy = 2 }

/// Something to hit that does not hit back.
public struct DummyObject : IComponent
{
    public DummyObjectId dummyObjectId;

    /// The first so many hits are paid.
    public int numberOfRewardedHits;
    public int hitCount;

    /// Of the latest hit.
    public Fixed hitDamage;

    /// Asked once a hit is counted: it was worth something.
    public readonly bool IsRewardedHit => numberOfRewardedHits >= hitCount;
}

/// Dummies and treasure chests take every blow and pay for the first few.
internal sealed class DummyObjectSystem : BaseEnviroMechanicSystem<DummyObject>, IEnviroMechanicReceivedDamage
{
    protected override void Initialize(Frame frame, EntityHandle entity, ref DummyObject dummy, in EnviroMechanic mechanic) =>
        dummy.hitCount = 0;

    public void OnDamageReceived(Frame frame, EntityHandle entity, Fixed damage, DamageDetails damageDetails)
    {
        if (!frame.TryGet<DummyObject>(entity, out var dummy))
            return;
        dummy.Value.hitDamage = damage;
        dummy.Value.hitCount++;
        if (dummy.Value.IsRewardedHit)
            Pay(frame, entity, dummy.Value.dummyObjectId);
        if (dummy.Value.dummyObjectId == DummyObjectId.Dummy)
            frame.Events.ObjectDealDamage(entity, EntityHandle.None, damage, damageDetails);
    }

    private static void Pay(Frame frame, EntityHandle entity, DummyObjectId kind)
    {
        DropCollectibleHelper.TryDropCollectiblesFromObject(frame, entity, EntityHandle.None);
        frame.Events.DummyRewardedHit(entity);
        frame.Signals.DummyRewardedHit(entity);
        if (kind == DummyObjectId.LuxuryChest)
            frame.Global.gameplayData.chestOpened++;
    }
}
