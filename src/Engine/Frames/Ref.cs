namespace Cairnfall.Engine;

/// <summary>
/// A reference to a component in its frame, with its entity. Pages never move, so it stays valid for the rest of the tick, whatever
/// else is created or destroyed.
/// </summary>
public readonly unsafe struct Ref<T>(EntityHandle entity, T* place) where T : unmanaged
{
    private readonly T* place = place;

    public EntityHandle Entity { get; } = entity;
    public ref T Value => ref *place;

    public void Deconstruct(out EntityHandle entity, out Ref<T> component)
    {
        entity = Entity;
        component = this;
    }
}
