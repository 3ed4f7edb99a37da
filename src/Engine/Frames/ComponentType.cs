using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>The untyped description of one component type.</summary>
public abstract unsafe class ComponentType(Type type, string name, int size, bool isSingleton)
{
    public Type Type { get; } = type;
    public string Name { get; } = name;
    public int Size { get; } = size;
    public bool IsSingleton { get; } = isSingleton;
    public int Index { get; internal set; }

    /// <summary>Calls the systems' OnRemoved for the component.</summary>
    internal abstract void AnnounceRemoval(Frame frame, EntityHandle entity, byte* place);

    /// <summary>Whether any field is marked [Owned].</summary>
    internal abstract bool OwnsCollections { get; }

    internal abstract void FreeOwned(Frame frame, byte* place);

    /// <summary>Whether any field is marked [WorldPosition].</summary>
    internal abstract bool HasPlaces { get; }

    /// <summary>Adds the shift to the component's world positions.</summary>
    internal abstract void Shift(Frame frame, byte* place, FixedVec3 shift);

    /// <summary>The component's fields as indented text, for frame dumps.</summary>
    internal abstract void Print(Frame frame, byte* place, FrameText text);
}

public sealed unsafe class ComponentType<T>(string name, bool isSingleton) : ComponentType(typeof(T), name, sizeof(T), isSingleton)
    where T : unmanaged, IComponent
{
    /// <summary>The type's index, the same in every frame of the process.</summary>
    public static int Place => Registered.Place;

    public PrintAction<T>? PrintFields { get; init; }
    public ShiftAction<T>? ShiftPlaces { get; init; }
    public OwnAction<T>? AllocateOwned { get; init; }
    public OwnAction<T>? FreeFields { get; init; }

    internal override bool HasPlaces => ShiftPlaces != null;
    internal override bool OwnsCollections => FreeFields != null;

    /// <summary>The registered description, for frames that add and remove the component.</summary>
    internal static ComponentType<T> Instance => Registered.Instance;

    // PERF: a static readonly field, which the JIT treats as a constant.
    private static class Registered
    {
        public static readonly int Place = ComponentTypes.PlaceOf(typeof(T));
        public static readonly ComponentType<T> Instance = (ComponentType<T>)ComponentTypes.All[Place];
    }

    internal override void AnnounceRemoval(Frame frame, EntityHandle entity, byte* place)
    {
        foreach (var system in frame.Answering<IComponentRemoved<T>>())
            system.OnRemoved(frame, entity, ref *(T*)place);
    }

    internal override void FreeOwned(Frame frame, byte* place) => FreeFields?.Invoke(frame, ref *(T*)place);
    internal override void Shift(Frame frame, byte* place, FixedVec3 shift) => ShiftPlaces?.Invoke(frame, ref *(T*)place, shift);
    internal override void Print(Frame frame, byte* place, FrameText text) => PrintFields?.Invoke(frame, ref *(T*)place, text);
}

/// <summary>All component types, in the order in which frames hold them. Generated code registers them before the first frame.</summary>
public static class ComponentTypes
{
    private static bool frameExists;

    /// <summary>PERF: an array, because every tick walks over it and may not make garbage.</summary>
    public static ComponentType[] All { get; private set; } = [];

    public static void Register<T>(ComponentType<T> type) where T : unmanaged, IComponent
    {
        if (frameExists)
            throw new InvalidOperationException($"{type.Name} comes too late: there are frames that have no place for it");
        type.Index = All.Length;
        All = [.. All, type];
    }

    /// <summary>The frame layout depends on the types, so none may be registered after the first frame.</summary>
    internal static void Close() => frameExists = true;

    /// <summary>Runs the registration of the type's assembly first, since the first use of a type can come before it.</summary>
    internal static int PlaceOf(Type type)
    {
        RuntimeHelpers.RunModuleConstructor(type.Module.ModuleHandle);
        return Array.Find(All, known => known.Type == type)?.Index
            ?? throw new InvalidOperationException($"{type.Name} is not registered as a component");
    }
}
