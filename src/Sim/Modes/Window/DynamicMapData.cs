namespace Cairnfall.Sim;

/// <summary>The window of loaded modules. All zero before the first load.</summary>
public struct DynamicMapData
{
    public int creationFrameNumber;

    /// <summary>The first loaded module, by its place in the match.</summary>
    public int from;

    /// <summary>One past the last loaded module.</summary>
    public int to;
    public FrameHashSetPtr<EntityHandle> createdMapEntities;
    public FrameHashSetPtr<EntityHandle> destroyedMapEntities;
    public FrameListPtr<DynamicMapModuleData> modules;
    public FrameHashSetPtr<EntityHandle> movedMapEntities;

    private const int ExpectedEntities = 8;

    /// <summary>Puts the modules end to end. Modules already in the current window are not marked as new.</summary>
    public DynamicMapData(Frame frame, (int From, int To) window)
    {
        (from, to) = window;
        creationFrameNumber = frame.Number;
        AllocateMemory(frame);
        FillModulesList(frame, frame.Global.DynamicMapData);
        RecalculateModulesOffsets(frame);
    }

    /// <summary>Whether the module with this global index is loaded.</summary>
    public readonly bool Holds(int index) => index >= from && index < to;

    /// <summary>All zero when the module is not loaded.</summary>
    public readonly DynamicMapModuleData GetModuleByGlobalIndex(Frame frame, int index) =>
        Holds(index) ? frame.JexResolveList(modules)[index - from] : default;

    public readonly void FreeMemory(Frame frame)
    {
        frame.JexFreeHashSet(createdMapEntities);
        frame.JexFreeHashSet(destroyedMapEntities);
        frame.JexFreeHashSet(movedMapEntities);
        frame.JexFreeList(modules);
    }

    private void AllocateMemory(Frame frame)
    {
        createdMapEntities = frame.AllocateHashSet<EntityHandle>(ExpectedEntities).Ptr;
        destroyedMapEntities = frame.AllocateHashSet<EntityHandle>(ExpectedEntities).Ptr;
        movedMapEntities = frame.AllocateHashSet<EntityHandle>(ExpectedEntities).Ptr;
        modules = frame.AllocateList<DynamicMapModuleData>(to - from).Ptr;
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

    /// <summary>
    /// Places every entrance on the previous exit and centres the window near the origin. The offsets are even whole units, because the
    /// application places its scenery by them.
    /// </summary>
    private readonly void RecalculateModulesOffsets(Frame frame)
    {
        SimLog.Log(frame, "Setting modules in right place ...");
        var list = frame.JexResolveList(modules);
        var place = default(IntVector3);
        foreach (ref var module in list)
        {
            var config = module.GetModuleConfig(frame);
            module.offset = place - config.entranceOffset;
            place = module.exitPosition = module.offset + config.exitOffset;
        }

        // Half the length, rounded down to an even number to stay on the cell grid.
        var back = new IntVector3(2 * (place.X >> 2), 0, 2 * (place.Z >> 2));
        foreach (ref var module in list)
        {
            module.offset -= back;
            module.exitPosition -= back;
        }
    }
}
