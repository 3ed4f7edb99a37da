using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Cairnfall.Stage;

/// <summary>The stored members of a type, and how to construct it.</summary>
internal sealed class RecordPlan
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, RecordPlan> known = new();

    private RecordPlan(Type type)
    {
        Members = [.. BaseFirst(type).SelectMany(MembersOf)];
        if (!type.IsValueType && type.GetConstructor([]) is null)
            Constructor = type.GetConstructors().MaxBy(one => one.GetParameters().Length);
    }

    public IReadOnlyList<Member> Members { get; }

    /// <summary>Null if the type can be created without arguments.</summary>
    public ConstructorInfo? Constructor { get; }

    public static RecordPlan Of(Type type) => known.GetOrAdd(type, static key => new RecordPlan(key));

    /// <summary>The settable members that the text contains, in the text's order. Other properties are ignored.</summary>
    public IEnumerable<(Member Member, JsonElement Value)> Settable(JsonElement from)
    {
        foreach (var property in from.EnumerateObject())
        {
            if (Find(property.Name) is { Set: not null } member)
                yield return (member, property.Value);
        }
    }

    /// <summary>The exact name first, then any that differs only in case.</summary>
    private Member? Find(string name)
        => Members.FirstOrDefault(member => member.Name == name) ?? Members.FirstOrDefault(member => member.IsNamed(name));

    private static IEnumerable<Type> BaseFirst(Type type)
        => type.BaseType is { } above && above != typeof(object) && above != typeof(ValueType) ? BaseFirst(above).Append(type) : [type];

    private static IEnumerable<Member> MembersOf(Type type)
    {
        var fields = type.GetFields(Own).OrderBy(field => field.MetadataToken)
            .Where(IsStored)
            .Select(field => new Member(field.Name, field.FieldType, field.GetValue, field.IsInitOnly ? null : field.SetValue));
        var properties = type.GetProperties(Own).OrderBy(property => property.MetadataToken)
            .Where(property => property.GetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0 && IsStored(property))
            .Select(property => new Member(property.Name, property.PropertyType, property.GetValue,
                property.SetMethod is { IsPublic: true } ? property.SetValue : null));
        return fields.Concat(properties);
    }

    private static bool IsStored(MemberInfo member) => !member.IsDefined(typeof(JsonIgnoreAttribute));

    /// <summary>A stored member. If Set is null, it is written but never read back.</summary>
    internal sealed record Member(string Name, Type Type, Func<object?, object?> Get, Action<object?, object?>? Set)
    {
        public bool IsNamed(string name) => Name.Equals(name, StringComparison.OrdinalIgnoreCase);
    }
}
