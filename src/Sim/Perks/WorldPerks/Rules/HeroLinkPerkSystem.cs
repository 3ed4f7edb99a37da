using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The settings of the links between heroes.</summary>
public partial struct HeroLinkPerkSingleton : ISingletonComponent
{
    public AssetId<EntityTemplate> connectionAssetEntity;

    /// <summary>Heroes farther apart deal no damage with their link.</summary>
    public Fixed maxDistance;

    /// <summary>An active link is switched off only this much beyond maxDistance, so that it does not flicker.</summary>
    public Fixed outOffset;
    public Fixed width;
    public Fixed damage;

    /// <summary>In seconds.</summary>
    public Fixed damageInterval;

    /// <summary>The first hero has joined.</summary>
    public FrameBool isActive;

    /// <summary>Every link as it was created. The present state of a link is in its HeroLink.</summary>
    [Owned] public FrameListPtr<ConnectedEntitiesStruct> connections;

    // No rule uses these: each link has its own ends and state.
    [WorldPosition] public FixedVec3 heroPosition;
    public FrameBool connectionBlocked;
}

/// <summary>The beam between two heroes. Its entity lasts for the whole match.</summary>
public partial struct HeroLink : IComponent
{
    public ConnectedEntitiesStruct connectedEntitiesStruct;

    /// <summary>The distance between the two heroes when both were last alive.</summary>
    public Fixed distance;
    public Timer attackTimer;

    // The line queries along the two edges of the beam.
    public PhysicQueryIndex leftPhysicIndex;
    public PhysicQueryIndex rightPhysicIndex;

    /// <summary>No rule uses it: attackTimer and activeConnection decide about damage.</summary>
    public FrameBool canDealDamage;
}

public partial struct ConnectedEntitiesStruct
{
    /// <summary>The link itself.</summary>
    public EntityHandle connectionEntity;
    public EntityHandle firstEntity;
    public EntityHandle secondEntity;

    /// <summary>The beam is shown.</summary>
    public FrameBool activeConnection;
}

/// <summary>Joins every two heroes with a beam that damages what it crosses. A wall of the map breaks it.</summary>
internal sealed class HeroLinkPerkSystem :
    IWorldPerkSystem, IWorldPerkHeroInitialized, IWorldPerkPrePhysicUpdateSystem, IWorldPerkUpdateSystem
{
    private static readonly int WallLayer = GameLayers.Table.IndexOf("Wall");

    public void WorldPerkActivated(Frame frame)
    {
        SimLog.Log("Activating : HeroLinkPerkSystem ");
        var numbers = frame.CurrentWorldPerkConfig.parameters.At(frame.BaseDifficultyLevel);
        frame.SetSingleton(new HeroLinkPerkSingleton
        {
            connectionAssetEntity = new(frame.CurrentWorldPerkConfig.relatedAssets.GetAsset("connectionRef")),
            maxDistance = numbers[Distance],
            outOffset = numbers[OutOffset],
            width = numbers[Width],
            damage = numbers[Damage],
            damageInterval = numbers[DamageInterval],
        });
    }

    public void OnHeroInitialized(Frame frame, EntityHandle entity)
    {
        ref var settings = ref frame.GetSingleton<HeroLinkPerkSingleton>();
        settings.isActive = true;
        foreach (var (other, _, _) in frame.Each<Hero, SimTransform>())
        {
            if (other == entity || !frame.TryGet<HeroLink>(frame.Create(settings.connectionAssetEntity.Id), out var link))
                continue;
            link.Value.connectedEntitiesStruct = new() { connectionEntity = link.Entity, firstEntity = entity, secondEntity = other };
            link.Value.attackTimer.SetAndStartTimer(frame, settings.damageInterval);
            frame.JexResolveList(settings.connections).Add(link.Value.connectedEntitiesStruct);
        }
    }

    public void PrePhysicsUpdate(Frame frame)
    {
        foreach (var link in frame.Each<HeroLink>())
        {
            if (AreBothAlive(frame, link.Value))
                CastLines(frame, ref link.Value, frame.GetSingleton<HeroLinkPerkSingleton>());
        }
    }

    public void Update(Frame frame)
    {
        foreach (var link in frame.Each<HeroLink>())
        {
            UpdateLink(frame, link.Entity, ref link.Value, frame.GetSingleton<HeroLinkPerkSingleton>());
            link.Value.leftPhysicIndex.Clear();
            link.Value.rightPhysicIndex.Clear();
        }
    }

    private static void CastLines(Frame frame, ref HeroLink link, in HeroLinkPerkSingleton settings)
    {
        var from = frame.Get<SimTransform>(link.connectedEntitiesStruct.firstEntity).Position + FixedVec3.Up;
        var to = frame.Get<SimTransform>(link.connectedEntitiesStruct.secondEntity).Position + FixedVec3.Up;
        link.distance = FixedVec3.Distance(from, to);
        if (link.distance > settings.maxDistance)
            return;
        var side = FixedVec3.Cross((to - from).Normalized, FixedVec3.Up).Normalized * (settings.width / 2);
        var mask = LayerUtils.GetLaserHitMask(frame);
        link.rightPhysicIndex.SetIndex(frame, frame.Physics.FileLine(from + side, to + side, mask));
        link.leftPhysicIndex.SetIndex(frame, frame.Physics.FileLine(from - side, to - side, mask));
    }

    /// <summary>In a tick without lines, the link keeps its state and deals no damage.</summary>
    private static void UpdateLink(Frame frame, EntityHandle entity, ref HeroLink link, in HeroLinkPerkSingleton settings)
    {
        ref var isActive = ref link.connectedEntitiesStruct.activeConnection;
        if (link.distance > settings.maxDistance + settings.outOffset)
            isActive = false;
        if (!link.leftPhysicIndex.IsReadyToRead(frame))
            return;
        var left = frame.Physics.Hits(link.leftPhysicIndex.VerboseRead(frame));
        var right = frame.Physics.Hits(link.rightPhysicIndex.VerboseRead(frame));
        isActive = AreBothAlive(frame, link) && !CrossesWall(left) && !CrossesWall(right);
        if (!link.attackTimer.IsCountingCompleted(frame))
            return;
        link.attackTimer.StartTimer(frame);
        if (isActive)
            new Attack(entity, settings.damage, DamageType.Character)
                .AddMultipleTargets(left).AddMultipleTargets(right).Perform(frame);
    }

    private static bool CrossesWall(PhysicsHitCollection hits)
    {
        foreach (ref readonly var hit in hits)
        {
            if (hit.IsStatic && hit.Layer == WallLayer)
                return true;
        }
        return false;
    }

    private static bool AreBothAlive(Frame frame, in HeroLink link) =>
        IsAlive(frame, link.connectedEntitiesStruct.firstEntity) && IsAlive(frame, link.connectedEntitiesStruct.secondEntity);

    private static bool IsAlive(Frame frame, EntityHandle hero) => frame.TryGet<LivingObject>(hero, out var living) && living.Value.IsAlive;
}
