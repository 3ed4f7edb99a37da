namespace Cairnfall.Sim;

/// The modules that are loaded, one after the other. All zero before the first load.
public partial struct DynamicMapData
{
    public int creationFrameNumber;

    /// The first loaded module, by its place in the match.
    public int from;

    /// One past the last.
    public int to;
    public FrameHashSetPtr<EntityHandle> createdMapEntities;
    public FrameHashSetPtr<EntityHandle> destroyedMapEntities;
    public FrameListPtr<DynamicMapModuleData> modules;
    public FrameHashSetPtr<EntityHandle> movedMapEntities;
}

public partial struct DynamicMapModuleData
{
    /// Its place in the match.
    public int globalModuleIndex;
    public FrameBool isNewLoaded;
    public AssetId mapAssetRef;

    // On the merged map.
    public IntVector3 exitPosition;
    public IntVector3 offset;
}

public enum SimSpawnPointStatus { empty = 0, occupied = 1 }

/// Where a hero may enter the match.
public struct SimSpawnPoint
{
    [WorldPosition] public FixedVec3 point;
    public SimSpawnPointStatus status;
}

/// Stands on the map because its module was drawn with it.
public partial struct MapEntity : IComponent
{
    /// The module's place in the match.
    public int moduleIndex;

    /// Among the things of the module's plan. Views are found by both numbers.
    public int place;
}

public partial struct OldMapEntity : IComponent
{
    public int newIndex;
}

public partial struct WarmupObject : IComponent;
