namespace Cairnfall.Sim;

public enum DummyObjectId { None = 0, LuxuryChest = 1, Dummy = 2 }

/// <summary>A training dummy or treasure chest: it takes hits and never breaks.</summary>
public partial struct DummyObject : IComponent
{
    public DummyObjectId dummyObjectId;

    /// <summary>This many hits give a reward.</summary>
    public int numberOfRewardedHits;
    public int hitCount;

    /// <summary>The damage of the latest hit.</summary>
    public Fixed hitDamage;

    /// <summary>Whether the hit that was just counted gives a reward.</summary>
    public readonly bool IsRewardedHit => numberOfRewardedHits >= hitCount;
}

/// <summary>The rule of dummies and treasure chests: counts hits and rewards the first few.</summary>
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
