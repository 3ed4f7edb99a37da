/*
 * Moves a collectible from lying on the ground to claimed, flying and destroyed. On every fifth
 * tick PrePhysicsUpdate files an overlap query for each picker, and Update reads the hits, lets
 * TryClaim start flights, then applies and destroys what has arrived. One timer on the collectible
 * serves first the fall and then the flight, and isDropped tells which of them it measures.
 * ForcePickupCollectibles applies effects ahead of arrival and leaves the flight to the same path.
 */
namespace Cairnfall.Sim;

/// <summary>Lets heroes pick up collectibles: a hero in range claims one, it flies to the hero, and takes effect on arrival.</summary>
public sealed class CollectibleSystem : TickSystem, IPrePhysicsUpdate, ISignalForcePickupCollectibles
{
    /// <summary>Ticks between two pick-up queries. A hero that runs past in between picks nothing up.</summary>
    private const int Period = 5;

    private readonly Dictionary<CollectibleId, ICollectible> collectibleHelpers = new()
    {
        [CollectibleId.HealthOrb] = new HealthCollectibleHelper(),
        [CollectibleId.Coin] = new CoinCollectibleHelper(),
        [CollectibleId.EnergyOrb] = new EnergyOrbCollectibleHelper(),
        [CollectibleId.EquipmentOrb] = new EquipmentOrbCollectibleHelper(),
    };

    public void PrePhysicsUpdate(Frame frame)
    {
        if (frame.Number % Period != 0)
            return;
        var game = frame.GlobalGameConfig;
        var reach = SimShape.Sphere(frame.Global.finishGameData.isWin ? game.collectibleForcePickRange : game.collectiblePickRange);
        foreach (var (_, transform, picker) in frame.Each<SimTransform, CollectiblePickerComponent>())
        {
            picker.Value.queryIndex.SetIndex(frame, frame.Physics.FileOverlap(
                reach, transform.Value.Position, FixedQuat.Identity, LayerUtils.GetCollectiblesMask(frame)));
        }
    }

    public override void Update(Frame frame)
    {
        // Must stay the same test as in PrePhysicsUpdate, since the queries filed there are read
        // here. Arrivals wait for it too: a flight that is over at tick 11 takes effect at tick
        // 15.
        if (frame.Number % Period != 0)
            return;
        foreach (var (pickerRef, transform, picker) in frame.FilterAlive<SimTransform, CollectiblePickerComponent>())
        {
            if (!picker.Value.queryIndex.IsReadyToRead(frame))
                continue;
            foreach (ref readonly var hit in frame.Physics.Hits(picker.Value.queryIndex.VerboseRead(frame)))
                TryClaim(frame, hit.Entity, pickerRef, transform.Value.Position);
            picker.Value.queryIndex.Clear();
        }
        // A claim made just above cannot arrive in this pass, even at distance zero, because its
        // timer started at the present time and completes only once the clock has moved on.
        foreach (var (entity, collectible) in frame.Each<Collectible>())
        {
            if (!collectible.Value.isDropped || !collectible.Value.timer.IsCountingCompleted(frame))
                continue;
            if (!collectible.Value.isForcePickup)
                Pick(frame, collectible.Value, entity);
            frame.Destroy(entity);
        }
    }

    /// <summary>
    /// Swept collectibles are counted at once, and still fly to the hero as usual. Physics does not know yet what fell in this very
    /// tick, so distances are compared here.
    /// </summary>
    public void ForcePickupCollectibles(Frame frame)
    {
        foreach (var (entity, found, transform) in frame.Each<Collectible, SimTransform>())
        {
            ref var collectible = ref found.Value;
            // Neither the fall nor an existing claim is tested, so a collectible already in flight
            // is counted here too. The flag then keeps Update from counting it again.
            if (collectible.isForcePickup || !IsHeroInReach(frame, transform.Value.Position))
                continue;
            collectible.isForcePickup = true;
            Pick(frame, collectible, entity);
        }
    }

    private static bool IsHeroInReach(Frame frame, FixedVec3 place)
    {
        foreach (var (_, hero, _) in frame.FilterAlive<SimTransform, Hero>())
        {
            if (FixedVec3.Distance(hero.Value.Position, place) <= frame.GlobalGameConfig.collectibleForcePickRange)
                return true;
        }
        return false;
    }

    private void TryClaim(Frame frame, EntityHandle entity, EntityHandle pickerRef, FixedVec3 pickerPosition)
    {
        if (!frame.TryGet<Collectible>(entity, out var found) || !frame.TryGet<SimTransform>(entity, out var transform))
            return;
        ref var collectible = ref found.Value;
        // The first claim wins when several heroes reach the same collectible, and nothing can be
        // claimed while it still falls.
        if (collectible.owner.IsValid || !collectible.timer.IsCountingCompleted(frame)
            || !collectibleHelpers[collectible.collectibleId].IsPossibleToPickUp(frame))
            return;
        collectible.owner = pickerRef;
        collectible.isDropped = true;
        // The flight time is fixed by the distance at the claim, even if the hero moves on: 6
        // units at 15 units per second take 0.4 seconds.
        var duration = FixedVec3.Distance(transform.Value.Position, pickerPosition) / collectible.collectAnimTime;
        collectible.timer.SetAndStartTimer(frame, duration);
        frame.Events.Collected(entity, pickerRef, pickerPosition, duration);
    }

    private void Pick(Frame frame, in Collectible collectible, EntityHandle entity)
    {
        // The signal goes out before the helper runs, so the helper sees what its handlers have
        // written; the coin helper reads the global picked counts.
        frame.Signals.CollectiblePicked(collectible.collectibleId, (int)collectible.value);
        collectibleHelpers[collectible.collectibleId].OnCollectiblePicked(frame, collectible, entity);
    }
}
