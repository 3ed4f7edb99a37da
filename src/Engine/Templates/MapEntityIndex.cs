namespace Cairnfall.Engine;

/// Names an entity before it exists: k is the k-th of those that are made together, 0 is nobody.
/// In a template that is made alone, 1 is the new entity itself.
public readonly record struct MapEntityIndex(int Value)
{
    public static implicit operator MapEntityIndex(int value) => new(value);
}
