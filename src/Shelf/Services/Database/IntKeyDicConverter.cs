using System.Globalization;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Writes a dictionary with keys like "Key:12", because a database may take an object with numeric keys for an array.</summary>
public static class IntKeyDicConverter<TValue>
{
    private const string Prefix = "Key:";

    public static string Write(IReadOnlyDictionary<int, TValue>? values)
        => Json.Write(values?.ToDictionary(entry => $"{Prefix}{entry.Key}", entry => entry.Value));

    public static Dictionary<int, TValue>? Read(string json) => Json.Read<Dictionary<string, TValue>>(json)
        ?.ToDictionary(entry => int.Parse(entry.Key.AsSpan(Prefix.Length), CultureInfo.InvariantCulture), entry => entry.Value);
}

/// <summary>Writes a dictionary whose keys are members of an enumeration, with their numbers in keys like "Key:12".</summary>
public static class DicWithEnumKeyConverter<TEnum, TValue> where TEnum : struct, Enum
{
    public static string Write(IReadOnlyDictionary<TEnum, TValue>? values) => IntKeyDicConverter<TValue>
        .Write(values?.ToDictionary(entry => Convert.ToInt32(entry.Key, CultureInfo.InvariantCulture), entry => entry.Value));

    public static Dictionary<TEnum, TValue>? Read(string json)
        => IntKeyDicConverter<TValue>.Read(json)
            ?.ToDictionary(entry => (TEnum)Enum.ToObject(typeof(TEnum), entry.Key), entry => entry.Value);
}
