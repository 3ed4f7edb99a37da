using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// What the engine knows about one type of component, whichever it is.
public abstract unsafe class ComponentType(string name, int size, bool isSingleton)
{
    public string Name { get; } = name;
    public int Size { get; } = size;
    public bool IsSingleton { get; } = isSingleton;
    public int Index { get; internal set; }

    /// Tells the systems that ask for it that the component is about to go.
    internal abstract void AnnounceRemoval(Frame frame, EntityHandle entity, byte* place);

    /// Adds a shift to every place in the world that the component remembers.
    internal abstract void Shift(Frame frame, byte* place, FixedVec3 shift);

    /// The component's fields as indented text, for frame dumps.
    internal abstract void Print(Frame frame, byte* place, FrameText text);
}

public sealed unsafe class ComponentType<T>(string name, bool isSingleton) : ComponentType(name, sizeof(T), isSingleton)
    where T : unmanaged, IComponent
{
    private static int place = -1;

    /// Where this type stands in every frame of the process.
    public static int Place => place >= 0 ? place : FindPlace();

    public delegate void ShiftAction(Frame frame, ref T component, FixedVec3 shift);
    public delegate void PrintAction(Frame frame, in T component, FrameText text);

    public ShiftAction? ShiftPlaces { get; init; }
    public PrintAction? PrintFields { get; init; }

    internal void SetPlace() => place = Index;

    /// Only the first use can come before the generated registration of the type's assembly.
    private static int FindPlace()
    {
        RuntimeHelpers.RunModuleConstructor(typeof(T).Module.ModuleHandle);
        return place >= 0 ? place : throw new InvalidOperationException($"{typeof(T).Name} is not registered as a component");
    }

    internal override void AnnounceRemoval(Frame frame, EntityHandle entity, byte* place)
    {
        foreach (var system in frame.Answering<IComponentRemoved<T>>())
            system.OnRemoved(frame, entity, ref *(T*)place);
    }

    internal override void Shift(Frame frame, byte* place, FixedVec3 shift) => ShiftPlaces?.Invoke(frame, ref *(T*)place, shift);
    internal override void Print(Frame frame, byte* place, FrameText text) => PrintFields?.Invoke(frame, in *(T*)place, text);
}

/// All types of components of this process, in the order in which frames hold them. Generated code fills it before the first frame.
public static class ComponentTypes
{
    private static readonly List<ComponentType> Types = [];

    public static IReadOnlyList<ComponentType> All => Types;

    public static void Register<T>(ComponentType<T> type) where T : unmanaged, IComponent
    {
        type.Index = Types.Count;
        type.SetPlace();
        Types.Add(type);
    }
}
