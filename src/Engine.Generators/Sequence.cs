using System.Collections;

namespace Cairnfall.Engine.Generators;

/// A list that equals another with the same elements, so that the compiler sees when nothing has changed.
internal readonly struct Sequence<T>(IEnumerable<T> items) : IEquatable<Sequence<T>>, IEnumerable<T>
{
    private readonly T[] items = items.ToArray();

    public bool Equals(Sequence<T> other) => items.SequenceEqual(other.items);
    public override bool Equals(object? other) => other is Sequence<T> sequence && Equals(sequence);
    public override int GetHashCode() => items.Aggregate(items.Length, (hash, item) => hash * 31 + (item?.GetHashCode() ?? 0));

    public IEnumerator<T> GetEnumerator() => ((IEnumerable<T>)items).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
