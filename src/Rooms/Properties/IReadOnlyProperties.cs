using System.Diagnostics.CodeAnalysis;

namespace Cairnfall.Rooms;

/// <summary>The properties of a room or a player, or the part of them that has just changed.</summary>
public interface IReadOnlyProperties : IReadOnlyCollection<KeyValuePair<string, PropertyValue>>
{
    /// <summary>True for a value of any type.</summary>
    bool Contains(string key);

    /// <summary>T is string, int, long or bool. A value of another type reads as absent: another player may have written it.</summary>
    bool TryGet<T>(string key, [MaybeNullWhen(false)] out T value);
}
