namespace Cairnfall.Sim;

/// The modules that are loaded, one after the other. All zero before the first load.
public struct DynamicMapData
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

    private const int ExpectedEntities = 8;

    /// Puts the modules end to end. What the present window holds already is not new.
    public DynamicMapData(Frame frame, (int From, int To) window)
    {
        (from, to) = window;
        creationFrameNumber = frame.Number;
        createdMapEntities = frame.AllocateHashSet<EntityHandle>(ExpectedEntities).Ptr;
        destroyedMapEntities = frame.AllocateHashSet<EntityHandle>(ExpectedEntities).Ptr;
        movedMapEntities = frame.AllocateHashSet<EntityHandle>(ExpectedEntities).Ptr;
        modules = frame.AllocateList<DynamicMapModuleData>(to - from).Ptr;
        FillModulesList(frame, frame.Global.DynamicMapData);
        RecalculateModulesOffsets(frame);
    }

    /// As it is before the first load.
    public readonly bool IsEmpty => creationFrameNumber == 0 && from == 0 && to == 0;

    /// Whether the module with this global index is loaded.
    public readonly bool Holds(int index) => index >= from && index < to;

    /// All zero when the module is not loaded.
    public readonly DynamicMapModuleData GetModuleByGlobalIndex(Frame frame, int index) =>
        Holds(index) ? frame.JexResolveList(modules)[index - from] : default;

    public readonly void FreeMemory(Frame frame)
    {
        frame.JexFreeHashSet(createdMapEntities);
        frame.JexFreeHashSet(destroyedMapEntities);
        frame.JexFreeHashSet(movedMapEntities);
        frame.JexFreeList(modules);
    }

    private readonly void FillModulesList(Frame frame, in DynamicMapData present)
    {
        var list = frame.JexResolveList(modules);
        for (var index = from; index < to; index++)
        {
            list.Add(new DynamicMapModuleData
            {
                globalModuleIndex = index,
                isNewLoaded = !present.Holds(index),
                mapAssetRef = frame.RuntimeConfig.proceduralMap.modules[index].mapAssetRef,
            });
        }
    }

    /// Every entrance lies on the exit before it, and the middle of the whole near the origin. The application places its
    /// scenery by these offsets, so they are whole units, and even ones.
    private readonly void RecalculateModulesOffsets(Frame frame)
    {
        var list = frame.JexResolveList(modules);
        var place = default(IntVector3);
        foreach (ref var module in list)
        {
            var config = module.GetModuleConfig(frame);
            module.offset = place - config.entranceOffset;
            place = module.exitPosition = module.offset + config.exitOffset;
        }

        // A quarter, rounded down, twice: half the way, on the grid.
        var back = new IntVector3(2 * (place.X >> 2), 0, 2 * (place.Z >> 2));
        foreach (ref var module in list)
        {
            module.offset -= back;
            module.exitPosition -= back;
        }
    }
}
