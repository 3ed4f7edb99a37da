namespace Cairnfall.Engine;

/// <summary>
/// A reference to an entity that does not exist yet: k is the k-th of its batch, 0 is none. In a template that is created alone, 1
/// is the new entity itself.
/// </summary>
public readonly record struct MapEntityIndex(int Value)
{
    public static implicit operator MapEntityIndex(int value) => new(value);
}
