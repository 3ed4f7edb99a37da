using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The state of the wait for the match's one imp. Times are in seconds.</summary>
public partial struct ImpNPCPerkSingleton : ISingletonComponent
{
    public SimRandom RngSession;
    public FrameBool wasSpawned;

    /// <summary>The hero that joined last. The imp appears within spawnRange of it.</summary>
    public EntityHandle heroEntity;
    public Fixed spawnRange;

    /// <summary>When the present wait began; 0 before the first hero and after the spawn.</summary>
    public Fixed timeStamp;

    /// <summary>From timeStamp to the next attempt. The first wait is drawn between waitingCooldownMin and waitingCooldownMax.</summary>
    public Fixed randomWaitingCooldown;
    public Fixed waitingCooldownMin, waitingCooldownMax;

    // No rule uses these: the targeting request holds the point and its query.
    public PhysicQueryIndex physicIndex;
    [WorldPosition] public FixedVec3 impNpcPosition;
    public Fixed sphereRadius;
    public AssetId<EntityTemplate> impNpcAssetEntity;
    public int testSpawnTry;
}

/// <summary>
/// Spawns one imp near a hero after a random wait. A targeting request on the hero checks the drawn point first; when the point is not
/// free, another is tried a little later.
/// </summary>
internal sealed class ImpNpcSpawningPerkSystem : IWorldPerkSystem, IWorldPerkHeroInitialized, IWorldPerkUpdateSystem
{
    private static readonly Fixed RetryWait = 3;
    private static readonly Fixed Clearance = Fixed.Half;
    private static readonly int Obstacles = GameLayers.Table.MaskOf("Destructible", "Wall", "NotWalkable");

    public void WorldPerkActivated(Frame frame)
    {
        SimLog.Log("Perks: ImpNpcSpawningPerkSystem activated");
        var numbers = frame.CurrentWorldPerkConfig.parameters.At(frame.BaseDifficultyLevel);
        var imp = new ImpNPCPerkSingleton
        {
            RngSession = new SimRandom(frame.RuntimeConfig.Seed + MeteorPerkSingleton.SeedOffset),
            spawnRange = numbers[ParameterType.Range],
            waitingCooldownMin = numbers[CooldownMin],
            waitingCooldownMax = numbers[CooldownMax],
        };
        imp.randomWaitingCooldown = imp.RngSession.NextFixed(imp.waitingCooldownMin, imp.waitingCooldownMax);
        frame.SetSingleton(imp);
    }

    public void OnHeroInitialized(Frame frame, EntityHandle entity)
    {
        ref var imp = ref frame.GetSingleton<ImpNPCPerkSingleton>();
        imp.heroEntity = entity;
        imp.timeStamp = frame.NonZeroTime;
    }

    public void Update(Frame frame)
    {
        ref var imp = ref frame.GetSingleton<ImpNPCPerkSingleton>();
        if (imp.wasSpawned || imp.timeStamp == 0 || !frame.TryGet<SimTransform>(imp.heroEntity, out var hero))
            return;
        if (frame.Global.simulationTime >= imp.timeStamp + imp.randomWaitingCooldown && !TryRequestPoint(frame, imp, hero.Value.Position))
            RetryLater(frame, ref imp);
        if (!frame.TryGet<TS_SafePositionValidationLite>(imp.heroEntity, out var request)
            || request.Value.RequestState != SkillTargetingRequestState.Done)
            return;
        var point = request.Value.GetResultPositionList(frame)[0];
        frame.Remove<TS_SafePositionValidationLite>(imp.heroEntity);
        if (point.isAvailable)
            Spawn(frame, ref imp, point.target, hero.Value.Rotation);
        else
            RetryLater(frame, ref imp);
    }

    private static bool TryRequestPoint(Frame frame, in ImpNPCPerkSingleton imp, FixedVec3 around)
    {
        ref var rng = ref frame.Get<Hero>(imp.heroEntity).heroRNG;
        if (frame.GetNavMesh() is not { } ground
            || !ground.TryGetRandom(around, imp.spawnRange, ref rng, frame.NavigationRegions, out var point))
        {
            SimLog.Log("Can't find random spawn position for IMP, can't spawn");
            return false;
        }
        if (frame.Has<TS_SafePositionValidationLite>(imp.heroEntity))
            return false;
        frame.Set(imp.heroEntity, new TS_SafePositionValidationLite());
        frame.Get<TS_SafePositionValidationLite>(imp.heroEntity).Initialize(frame, [point], Clearance, Obstacles);
        return true;
    }

    private static void RetryLater(Frame frame, ref ImpNPCPerkSingleton imp)
    {
        imp.timeStamp = frame.Global.simulationTime;
        imp.randomWaitingCooldown = RetryWait;
    }

    private static void Spawn(Frame frame, ref ImpNPCPerkSingleton imp, FixedVec3 position, FixedQuat rotation)
    {
        NpcFactory.CreateNpc(frame, NpcId.IMP, false, position, rotation, new AggroData { aggroTriggerId = 1 });
        imp.timeStamp = 0;
        imp.wasSpawned = true;
    }
}
