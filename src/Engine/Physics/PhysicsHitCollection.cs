namespace Cairnfall.Engine;

/// <summary>The answer to a query: entities by slot, then the pieces of the map in map order. It can be read until the tick ends.</summary>
public readonly struct PhysicsHitCollection(PhysicsHit[] hits, int start, int count)
{
    public int Count { get; } = count;

    public ref readonly PhysicsHit this[int index] => ref AsSpan()[index];

    public ReadOnlySpan<PhysicsHit> AsSpan() => new(hits, start, Count);

    public ReadOnlySpan<PhysicsHit>.Enumerator GetEnumerator() => AsSpan().GetEnumerator();
}
