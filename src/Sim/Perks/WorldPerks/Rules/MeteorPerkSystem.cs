using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The state of the meteor shower. Times are in seconds.</summary>
public partial struct MeteorPerkSingleton : ISingletonComponent
{
    /// <summary>Added to the match's seed for the generators of the meteor and the imp perk.</summary>
    internal const int SeedOffset = 1585355;

    public SimRandom RngSession;
    public AssetId<EntityTemplate> meteorAssetEntity;

    /// <summary>In the order in which they joined. Dead heroes stay in the list.</summary>
    [Owned] public FrameListPtr<EntityHandle> heroRefs;

    /// <summary>When the last hero joined or the last wave fell; 0 before the first hero.</summary>
    public Fixed timeStamp;

    /// <summary>From timeStamp to the next wave, drawn between waitingCooldownMin and waitingCooldownMax.</summary>
    public Fixed randomWaitingCooldown;
    public Fixed waitingCooldownMin, waitingCooldownMax;

    /// <summary>No wave falls until this long after the last hero has joined.</summary>
    public Fixed startMeteorDelay;
    public FrameBool fallingActivated;

    /// <summary>How far from a hero a meteor may land.</summary>
    public Fixed spawnRange;
    public Fixed fallingDurationMin, fallingDurationMax;
    public Fixed damage;
    public Fixed collisionRadius;
    public Fixed pushMomentum, pushTime;

    // No rule reads these: each meteor's area holds its own place and query.
    [Owned] public FrameListPtr<MeteorSpawnData> meteorSpawns;
    public PhysicQueryIndex physicIndex;
    [WorldPosition] public FixedVec3 meteorPosition;
    public Fixed sphereRadius;
}

/// <summary>The circle in which one meteor lands.</summary>
public struct MeteorSpawnData(FixedVec3 spawnCenter, Fixed spawnRadius)
{
    [WorldPosition] public FixedVec3 spawnCenter = spawnCenter;
    public Fixed spawnRadius = spawnRadius;
}

/// <summary>Drops waves of meteors near the heroes. A meteor is an area that strikes heroes and enemies alike after its fall.</summary>
internal sealed class MeteorPerkSystem : IWorldPerkSystem, IWorldPerkHeroInitialized, IWorldPerkUpdateSystem
{
    /// <summary>The radius of a circle between two heroes, as a share of their distance.</summary>
    private static readonly Fixed SharedRadius = Fixed.Ratio(3, 4);

    public void WorldPerkActivated(Frame frame)
    {
        SimLog.Log("Meteor perk activated");
        var numbers = frame.CurrentWorldPerkConfig.parameters.At(frame.BaseDifficultyLevel);
        var shower = new MeteorPerkSingleton
        {
            RngSession = new SimRandom(frame.RuntimeConfig.Seed + MeteorPerkSingleton.SeedOffset),
            meteorAssetEntity = new(frame.CurrentWorldPerkConfig.relatedAssets.GetAsset("meteorRef")),
            waitingCooldownMin = numbers[CooldownMin],
            waitingCooldownMax = numbers[CooldownMax],
            startMeteorDelay = numbers[Delay],
            spawnRange = numbers[ParameterType.Range],
            fallingDurationMin = numbers[DurationMin],
            fallingDurationMax = numbers[DurationMax],
            damage = numbers[Damage],
            collisionRadius = numbers[CollisionRadius],
            pushMomentum = numbers[PushMomentum],
            pushTime = numbers[PushTime],
        };
        DrawNextWait(ref shower);
        frame.SetSingleton(shower);
    }

    public void OnHeroInitialized(Frame frame, EntityHandle entity)
    {
        ref var shower = ref frame.GetSingleton<MeteorPerkSingleton>();
        frame.JexResolveList(shower.heroRefs).Add(entity);
        shower.timeStamp = frame.NonZeroTime;
    }

    public void Update(Frame frame)
    {
        ref var shower = ref frame.GetSingleton<MeteorPerkSingleton>();
        if (shower.timeStamp == 0)
            return;
        var waited = frame.Global.simulationTime - shower.timeStamp;
        if (!shower.fallingActivated)
            shower.fallingActivated = waited >= shower.startMeteorDelay;
        else if (waited >= shower.randomWaitingCooldown)
        {
            DropWave(frame, ref shower);
            shower.timeStamp = frame.Global.simulationTime;
            DrawNextWait(ref shower);
        }
    }

    private static void DrawNextWait(ref MeteorPerkSingleton shower) =>
        shower.randomWaitingCooldown = shower.RngSession.NextFixed(shower.waitingCooldownMin, shower.waitingCooldownMax);

    /// <summary>One meteor for each of the first two heroes, or one between them when their circles overlap.</summary>
    private static void DropWave(Frame frame, ref MeteorPerkSingleton shower)
    {
        var heroes = frame.JexResolveList(shower.heroRefs);
        var first = PositionOf(frame, heroes[0]);
        if (heroes.Count == 1)
        {
            DropMeteor(frame, ref shower, new(first, shower.spawnRange));
            return;
        }
        var second = PositionOf(frame, heroes[1]);
        var distance = FixedVec3.Distance(first, second);
        if (distance <= 2 * shower.spawnRange)
        {
            DropMeteor(frame, ref shower, new((first + second) / 2, distance * SharedRadius));
            return;
        }
        DropMeteor(frame, ref shower, new(first, shower.spawnRange));
        DropMeteor(frame, ref shower, new(second, shower.spawnRange));
    }

    /// <summary>The zero vector stands for no position.</summary>
    private static void DropMeteor(Frame frame, ref MeteorPerkSingleton shower, MeteorSpawnData spawn)
    {
        var point = GetLandingPoint(frame, ref shower.RngSession, spawn);
        if (point == FixedVec3.Zero)
            return;
        var meteor = frame.Create(shower.meteorAssetEntity.Id);
        if (frame.TryGet<SimTransform>(meteor, out var transform))
            transform.Value.Position = point;
        var impact = new InstantDamageAOEStruct
        {
            shape = SimShape.Sphere(shower.collisionRadius),
            mask = LayerUtils.GetDestroyableObjectsMask(frame),
            damage = shower.damage,
            cooldown = shower.RngSession.NextFixed(shower.fallingDurationMin, shower.fallingDurationMax),
            pushMomentum = shower.pushMomentum,
            pushTime = shower.pushTime,
            destroyEntity = true,
        };
        AOEFactory.CreateInstantDamageAOE(frame, meteor, impact, DamageType.EnviroMechanic);
    }

    private static FixedVec3 GetLandingPoint(Frame frame, ref SimRandom rng, MeteorSpawnData spawn)
    {
        if (frame.GetNavMesh() is { } ground
            && (ground.TryGetRandom(spawn.spawnCenter, spawn.spawnRadius, ref rng, frame.NavigationRegions, out var point)
                || ground.TryGetRandom(spawn.spawnCenter, 2 * spawn.spawnRadius, ref rng, frame.NavigationRegions, out point)))
            return point;
        SimLog.Log("Can't find random spawn position, spawn at origin");
        return spawn.spawnCenter;
    }

    private static FixedVec3 PositionOf(Frame frame, EntityHandle hero) =>
        frame.TryGet<SimTransform>(hero, out var transform) ? transform.Value.Position : FixedVec3.Zero;
}
