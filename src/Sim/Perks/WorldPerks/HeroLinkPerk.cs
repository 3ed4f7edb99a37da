namespace Cairnfall.Sim;

/// A burning line between every two heroes.
public struct HeroLinkPerkSingleton : ISingletonComponent
{
    [WorldPosition] public FixedVec3 heroPosition;
    public FrameBool isActive;
    public FrameListPtr<ConnectedEntitiesStruct> connections;

    public AssetId<EntityTemplate> connectionAssetEntity;

    /// Heroes farther apart are not linked.
    public Fixed maxDistance;
    public Fixed damage;
    public Fixed width;
    public Fixed outOffset;
    public FrameBool connectionBlocked;

    // The queries along the two sides of a link.
    public PhysicQueryIndex leftPhysicIndex;
    public PhysicQueryIndex rightPhysicIndex;
    public Fixed damageInterval;
}

public struct ConnectedEntitiesStruct
{
    /// The link itself.
    public EntityHandle connectionEntity;
    public EntityHandle firstEntity;
    public EntityHandle secondEntity;
    public FrameBool activeConnection;
}

public struct HeroLink : IComponent
{
    public ConnectedEntitiesStruct connectedEntitiesStruct;

    /// The distance between the two heroes.
    public Fixed distance;
    public Timer attackTimer;
    public FrameBool canDealDamage;
}
