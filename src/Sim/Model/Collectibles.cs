namespace Cairnfall.Sim;

public enum CollectibleId { HealthOrb = 0, Coin = 1, EnergyOrb = 2, EquipmentOrb = 3 }

public partial struct Collectible : IComponent
{
    /// Somebody took it, and it flies there.
    public FrameBool isDropped;
    public FrameBool isAnimated;
    public FrameBool isPicked;
    public FrameBool inLava;

    /// Swept up at the end of the match; it counts for nothing.
    public FrameBool isForcePickup;
    public Fixed pickingDuration;
    public Fixed value;
    public SimRandom rngSession;

    /// Where it fell out of something; the entity itself lies where it lands.
    [WorldPosition] public FixedVec3 spawnPos;

    /// Who took it.
    public EntityHandle owner;

    /// Seconds of its fall.
    public Fixed dropAnimTime;

    /// Units per second on its way to the picker.
    public Fixed collectAnimTime;
    public Timer timer;
    public CollectibleId collectibleId;

    /// Its number in the match.
    public Fixed id;
}

public partial struct CollectiblePickerComponent : IComponent
{
    public PhysicQueryIndex queryIndex;
}

/// Leaves something behind.
public partial struct DropComponent : IComponent
{
    public AssetId<DropConfig> dropConfig;
    [WorldPosition] public FixedVec3 spawnPos;
    public SimRandom RngSession;
}

[Flags]
public enum EquipmentDropSourceType { None = 0, LuxuryChest = 1, Boss = 2, Champion = 4, Dummy = 8, All = 7 }

/// Pieces of equipment that this match may drop. The three amounts are whole numbers.
public partial struct DropEquipmentOrbSingleton : ISingletonComponent
{
    public Fixed maxEquipmentDrops;
    public Fixed currentEquipmentDrops;
    public Fixed pickedUpEquipmentDrops;
    public EquipmentDropSourceType typeToDrop;

    /// In percent, at each source.
    public Fixed dropChance;
}
