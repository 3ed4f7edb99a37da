/*
 * Turns a parsed JSON element into an object of a requested .NET type by reflection. Read settles
 * nulls, enumerations, dates and plain values itself, and hands collections to ReadMany and other
 * objects to ReadRecord, which come back to Read for what they hold. RecordPlan tells which
 * members can be set and which constructor to call. A value of the wrong kind or range makes a
 * JsonElement getter throw, which the guard in Json turns into a JsonException.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Cairnfall.Stage;

/// <summary>Builds objects of the requested type; a text can never choose a type.</summary>
internal static class JsonReading
{
    public static object? Read(JsonElement from, Type type)
    {
        // A null for a plain value type, such as int, goes on and fails in the getter below
        // instead of becoming 0.
        if (from.ValueKind == JsonValueKind.Null && (!type.IsValueType || Nullable.GetUnderlyingType(type) is not null))
            return null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Type.GetTypeCode gives an enumeration the code of its underlying integer, so this has to
        // come before the switch. A number without a name is accepted.
        if (type.IsEnum)
            return Enum.ToObject(type, from.GetInt64());
        if (type == typeof(DateTime))
            return JsonDate.Read(from.GetString()!);
        return Type.GetTypeCode(type) switch
        {
            TypeCode.String => from.GetString(),
            TypeCode.Boolean => from.GetBoolean(),
            TypeCode.SByte => from.GetSByte(),
            TypeCode.Byte => from.GetByte(),
            TypeCode.Int16 => from.GetInt16(),
            TypeCode.UInt16 => from.GetUInt16(),
            TypeCode.Int32 => from.GetInt32(),
            TypeCode.UInt32 => from.GetUInt32(),
            TypeCode.Int64 => from.GetInt64(),
            TypeCode.UInt64 => from.GetUInt64(),
            TypeCode.Decimal => from.GetDecimal(),
            TypeCode.Single => from.ValueKind == JsonValueKind.String ? (float)ReadNamed(from) : from.GetSingle(),
            TypeCode.Double => from.ValueKind == JsonValueKind.String ? ReadNamed(from) : from.GetDouble(),
            TypeCode.Object when type.IsAssignableTo(typeof(IEnumerable)) => ReadMany(from, type),
            TypeCode.Object => ReadRecord(from, type),
            _ => throw new JsonException($"{type.Name} is nothing to read."),
        };
    }

    /// <summary>NaN and the infinities are stored as strings, because JSON has no numbers for them.</summary>
    private static double ReadNamed(JsonElement from) => double.Parse(from.GetString()!, CultureInfo.InvariantCulture);

    private static object ReadMany(JsonElement from, Type type)
    {
        if (type.IsArray)
        {
            var items = ReadList(from, type.GetElementType()!);
            var array = Array.CreateInstance(type.GetElementType()!, items.Count);
            items.CopyTo(array, 0);
            return array;
        }
        // Two type arguments mean a map, one a list. An interface such as
        // IReadOnlyDictionary<string, int> cannot be created, so a Dictionary is made for it.
        var arguments = type.GetGenericArguments();
        if (arguments.Length == 2)
            return ReadMap(from, type.IsInterface ? typeof(Dictionary<,>).MakeGenericType(arguments) : type, arguments);
        var list = ReadList(from, arguments.Single());
        // A List<int> also serves for IReadOnlyList<int>. A HashSet<int> is built from the list,
        // so such a type needs a constructor that takes one.
        return type.IsInstanceOfType(list) ? list : Activator.CreateInstance(type, list)!;
    }

    private static IList ReadList(JsonElement from, Type item)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;
        foreach (var element in from.EnumerateArray())
            list.Add(Read(element, item));
        return list;
    }

    /// <summary>In the order of the text: equip and merge choices depend on it.</summary>
    private static object ReadMap(JsonElement from, Type type, Type[] keyAndValue)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var property in from.EnumerateObject())
        {
            // An unknown name is dropped with its value, while an enumeration key such as "#1"
            // goes on to ReadKey and throws. Of a repeated key the last value stays.
            if (!IsUnknownName(property.Name, keyAndValue[0]))
                map[ReadKey(property.Name, keyAndValue[0])] = Read(property.Value, keyAndValue[1]);
        }
        return map;
    }

    /// <summary>A later version of the game may have more names in an enumeration. A key that cannot be a name is damage.</summary>
    private static bool IsUnknownName(string key, Type type)
        => type.IsEnum && key.Length > 0 && char.IsLetter(key[0]) && !Enum.TryParse(type, key, ignoreCase: true, out _);

    /// <summary>An enumeration's key is the name of its value in any case, or the value itself.</summary>
    private static object ReadKey(string text, Type type)
        => type.IsEnum ? Enum.Parse(type, text, ignoreCase: true) : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);

    private static object ReadRecord(JsonElement from, Type type)
    {
        var plan = RecordPlan.Of(type);
        if (plan.Constructor is not { } constructor)
        {
            // Held as object, a struct stays in one box, so the setters below change the same
            // copy.
            var empty = Activator.CreateInstance(type)!;
            foreach (var (member, value) in plan.Settable(from))
                member.Set!(empty, Read(value, member.Type));
            return empty;
        }
        var parameters = constructor.GetParameters();
        var record = constructor.Invoke([.. parameters.Select(parameter => ReadArgument(from, parameter.Name!, parameter.ParameterType))]);
        foreach (var (member, value) in plan.Settable(from))
        {
            // What the constructor took is not set again: for `record Point(int X) { public int Y
            // { get; set; } }` X is an argument and only Y is set here.
            if (!parameters.Any(parameter => member.IsNamed(parameter.Name!)))
                member.Set!(record, Read(value, member.Type));
        }
        return record;
    }

    private static object? ReadArgument(JsonElement from, string name, Type type)
    {
        foreach (var property in from.EnumerateObject())
        {
            if (property.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                return Read(property.Value, type);
        }
        // A parameter that the text lacks gets the default of its type, 0 for an int, even if it
        // declares another default value.
        return type.IsValueType ? Activator.CreateInstance(type) : null;
    }
}
