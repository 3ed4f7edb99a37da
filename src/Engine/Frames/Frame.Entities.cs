namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    /// <summary>The entities being destroyed; destroying them again does nothing.</summary>
    private SlotSet leaving;

    /// <summary>Slot 0 belongs to the frame itself and carries the singletons.</summary>
    internal EntityHandle Self => EntityAt(0);

    public EntityHandle Create()
    {
        var slot = SlotSet.LowestFree(Engine.Alive, Engine.FreedThisTick);
        if (slot < 0)
            throw new FrameFullException($"more than {SlotSet.Capacity} entities");
        Engine.Alive.Add(slot);
        return EntityAt(slot);
    }

    public bool Exists(EntityHandle entity) =>
        (uint)entity.Index < SlotSet.Capacity && entity.IsValid
        && memory.Versions[entity.Index] + 1 == entity.Version && Engine.Alive.Has(entity.Index);

    /// <summary>Destroys at once. OnRemoved runs for each component while all of them can still be read.</summary>
    public void Destroy(EntityHandle entity)
    {
        if (!Exists(entity) || leaving.Has(entity.Index))
            return;
        leaving.Add(entity.Index);
        try
        {
            foreach (var type in ComponentTypes.All)
            {
                if (Members(type.Index).Has(entity.Index))
                    type.AnnounceRemoval(this, entity, memory.Place(type, entity.Index));
            }
        }
        finally
        {
            leaving.Remove(entity.Index);
        }
        foreach (var type in ComponentTypes.All)
        {
            if (type.OwnsCollections && Members(type.Index).Has(entity.Index))
                type.FreeOwned(this, memory.Place(type, entity.Index));
            memory.Clear(type, entity.Index);
        }
        Engine.Alive.Remove(entity.Index);
        Engine.FreedThisTick.Add(entity.Index);
        memory.Versions[entity.Index]++;
    }

    internal EntityHandle EntityAt(int slot) => new(slot, memory.Versions[slot] + 1);

    /// <summary>Begins a tick: slots freed in the last one may be given out again.</summary>
    internal void Advance()
    {
        Engine.Number++;
        Engine.FreedThisTick = default;
        IsFrameStatePostPhysics = false;
        Physics.BeginTick();
    }
}

/// <summary>The match exceeded the frame's capacity. It must end, or machines would diverge.</summary>
public sealed class FrameFullException(string what) : Exception($"The frame is full: {what}.");
