/*
 * Gives typed access to components, which lie in one array per type, indexed by slot, with a
 * membership bit for each slot. Has checks the handle and the bit before At computes an address.
 * Set and Remove also call systems, which may change the frame meanwhile, so both check again
 * before they touch the old value.
 */
namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    /// <summary>
    /// Exists comes first: it keeps the index in range and stops an old handle from reading the
    /// component of the slot's next entity.
    /// </summary>
    public bool Has<T>(EntityHandle entity) where T : unmanaged, IComponent =>
        Exists(entity) && Members(ComponentType<T>.Place).Has(entity.Index);

    public bool HasNot<T>(EntityHandle entity) where T : unmanaged, IComponent => !Has<T>(entity);

    public bool TryGet<T>(EntityHandle entity, out Ref<T> component) where T : unmanaged, IComponent
    {
        var found = Has<T>(entity);
        component = found ? At<T>(entity.Index) : default;
        return found;
    }

    /// <summary>For a component that must exist; throws otherwise.</summary>
    public ref T Get<T>(EntityHandle entity) where T : unmanaged, IComponent
    {
        if (!Has<T>(entity))
            throw new InvalidOperationException($"{entity} has no {typeof(T).Name}");
        return ref At<T>(entity.Index).Value;
    }

    /// <summary>Adds or replaces the component and notifies the systems. True if it is new; false, too, if the entity is gone.</summary>
    public bool Set<T>(EntityHandle entity, in T value) where T : unmanaged, IComponent
    {
        if (!Exists(entity))
            return false;
        var isNew = !Members(ComponentType<T>.Place).Has(entity.Index);
        // Taken before the component exists, which works because the arrays never move; the
        // reference stays usable across the callbacks below.
        var component = At<T>(entity.Index);
        if (!isNew)
        {
            foreach (var system in Answering<IComponentRemoved<T>>())
                system.OnRemoved(this, entity, ref component.Value);
            // A system may have destroyed the entity. Its slot is already zeroed then, and writing
            // would leave data in unused memory, which must stay zero for hashing and comparing.
            if (!Exists(entity))
                return false;
            // Runs on the old value, since the assignment below overwrites the handles in it.
            ComponentType<T>.Instance.FreeFields?.Invoke(this, ref component.Value);
        }
        component.Value = value;
        // The bit is set before OnAdded runs, so systems already find the component through Has
        // and Get.
        memory.Members[ComponentType<T>.Place].Add(entity.Index);
        ComponentType<T>.Instance.AllocateOwned?.Invoke(this, ref component.Value);
        foreach (var system in Answering<IComponentAdded<T>>())
            system.OnAdded(this, entity, ref component.Value);
        return isNew;
    }

    /// <summary>An entity that is being destroyed keeps its components until OnRemoved has run for all of them.</summary>
    public void Remove<T>(EntityHandle entity) where T : unmanaged, IComponent
    {
        // During Destroy this does nothing, because Destroy announces, frees and clears the
        // components itself.
        if (!Has<T>(entity) || leaving.Has(entity.Index))
            return;
        foreach (var system in Answering<IComponentRemoved<T>>())
            system.OnRemoved(this, entity, ref At<T>(entity.Index).Value);
        // Checked again because a system may have removed the component in OnRemoved, which has
        // then freed its fields. Clear likewise returns if the bit is gone.
        if (Has<T>(entity))
            ComponentType<T>.Instance.FreeFields?.Invoke(this, ref At<T>(entity.Index).Value);
        memory.Clear(ComponentTypes.All[ComponentType<T>.Place], entity.Index);
    }

    public bool HasSingleton<T>() where T : unmanaged, ISingletonComponent => Has<T>(Self);
    public bool TryGetSingleton<T>(out Ref<T> component) where T : unmanaged, ISingletonComponent => TryGet(Self, out component);
    public ref T GetSingleton<T>() where T : unmanaged, ISingletonComponent => ref Get<T>(Self);
    public void SetSingleton<T>(in T value) where T : unmanaged, ISingletonComponent => Set(Self, value);

    /// <summary>The entities that hold the component, lowest slot first; `Without` leaves out those that also hold another.</summary>
    public Walk<T> Each<T>() where T : unmanaged, IComponent => new(this);

    public Walk<T1, T2> Each<T1, T2>() where T1 : unmanaged, IComponent where T2 : unmanaged, IComponent => new(this);

    public Walk<T1, T2, T3> Each<T1, T2, T3>()
        where T1 : unmanaged, IComponent where T2 : unmanaged, IComponent where T3 : unmanaged, IComponent => new(this);

    public Walk<T1, T2, T3, T4> Each<T1, T2, T3, T4>()
        where T1 : unmanaged, IComponent where T2 : unmanaged, IComponent where T3 : unmanaged, IComponent
        where T4 : unmanaged, IComponent => new(this);

    public int Count<T>() where T : unmanaged, IComponent => Members(ComponentType<T>.Place).Count;

    internal ref readonly SlotSet Members(int type) => ref memory.Members[type];

    /// <summary>The raw words of a component type's membership bits.</summary>
    internal ulong* Holders(int type) => (ulong*)(memory.Members + type);

    internal Ref<T> At<T>(int slot) where T : unmanaged, IComponent => At<T>(EntityAt(slot));

    /// <summary>
    /// Checks neither the entity nor the bit; callers do. The pointer counts in units of T, so slot
    /// 3 of a 16-byte component begins at byte 48.
    /// </summary>
    internal Ref<T> At<T>(EntityHandle entity) where T : unmanaged, IComponent =>
        new(entity, (T*)memory.Data[ComponentType<T>.Place] + entity.Index);
}
