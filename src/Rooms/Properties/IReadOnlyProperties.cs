using System.Diagnostics.CodeAnalysis;

namespace Cairnfall.Rooms;

/// The properties of a room or a player, or the part of them that has just changed.
public interface IReadOnlyProperties : IReadOnlyCollection<KeyValuePair<string, PropertyValue>>
{
    /// True for a value of any type.
    bool Contains(string key);

    /// T is string, int, long or bool. A value of another type than T reads as absent: another player may have written it.
    bool TryGet<T>(string key, [MaybeNullWhen(false)] out T value);
}
