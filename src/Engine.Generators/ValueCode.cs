using System.Collections.Immutable;
using Microsoft.CodeAnalysis;

namespace Cairnfall.Engine.Generators;

/// <summary>Generates the expressions that convert content values to fields, and the methods that fill nested records.</summary>
internal sealed class ValueCode(IAssemblySymbol assembly)
{
    private readonly Dictionary<string, string> methods = [];
    private readonly ImmutableArray<INamedTypeSymbol> readers = ReadersOf(assembly);

    /// <summary>One method for every record that an expression fills.</summary>
    public string Methods => string.Join("\n", methods.Values);

    public static bool CanMake(INamedTypeSymbol type) =>
        !type.IsAbstract && (type.TypeKind == TypeKind.Struct
            || type.InstanceConstructors.Any(constructor => constructor.Parameters.IsEmpty && IsVisible(constructor)));

    /// <summary>The code that reads a value as this type; null if content cannot hold it. `present` is an existing value to fill.</summary>
    public string? Read(ITypeSymbol type, string value, IFieldSymbol? field = null, string? present = null) =>
        Read(type, value, present, field == null ? readers : ReadersOf(field).AddRange(readers));

    /// <summary>The expression that makes a whole asset of a file's row.</summary>
    public string? Make(INamedTypeSymbol asset, string row) => Record(asset, row, $"new {asset.FullName()}()");

    private string? Read(ITypeSymbol type, string value, string? present, ImmutableArray<INamedTypeSymbol> own)
    {
        if (own.FirstOrDefault(reader => Reads(reader, type)) is { } special)
            return $"{special.FullName()}.Read({value})";
        if (Simple(type) is { } simple)
            return value + simple;
        if (type is IArrayTypeSymbol { Rank: 1 } array)
            return Each($"ToArray<{array.ElementType.FullName()}>(", array.ElementType);
        if (type is not INamedTypeSymbol named)
            return null;
        if (type.OriginalDefinition.SpecialType == SpecialType.System_Nullable_T)
            return Read(named.TypeArguments[0], value, null, own);
        if (!CanMake(named) || named.IsAsset() || named.ContainingNamespace.ToDisplayString() == "System")
            return null;
        if (Collection(named, "IDictionary") is { } map)
            return Read(map.TypeArguments[0], "key", null, own) is { } key
                ? Each($"{Into(map)}static key => {key}, ", map.TypeArguments[1]) : null;
        if (Collection(named, "ICollection") is { } list)
            return Each(Into(list), list.TypeArguments[0]);
        return Record(named, value,
            present == null || type.IsValueType ? present ?? $"new {type.FullName()}()" : $"{present} ?? new {type.FullName()}()");

        string Into(INamedTypeSymbol collection) =>
            $"Into<{string.Join(", ", collection.TypeArguments.Select(held => held.FullName()).Prepend(type.FullName()))}>"
            + $"(new {type.FullName()}(), ";

        string? Each(string call, ITypeSymbol element) =>
            Read(element, "item", null, own) is { } item ? $"{value}.{call}static item => {item})" : null;
    }

    private static string? Simple(ITypeSymbol type) => type switch
    {
        { SpecialType: SpecialType.System_String } => ".ToText()",
        { SpecialType: SpecialType.System_Boolean } => ".ToBool()",
        { SpecialType: >= SpecialType.System_SByte and <= SpecialType.System_UInt64 } => $".ToWhole<{type.FullName()}>()",
        { SpecialType: SpecialType.System_Single or SpecialType.System_Double } => $".ToNumber<{type.FullName()}>()",
        { TypeKind: TypeKind.Enum } => $".ToEnum<{type.FullName()}>()",
        _ when type.IsEngine("FrameBool") => ".ToBool()",
        _ when type.IsEngine("Fixed") => ".ToFixed()",
        _ when type.IsEngine("FixedVec2") => ".ToVec2()",
        _ when type.IsEngine("FixedVec3") || type.IsEngine("NullVector3") => ".ToVec3()",
        _ when type.IsEngine("FixedQuat") => ".ToTurn()",
        _ when type.IsEngine("SimShape") => ".ToShape()",
        INamedTypeSymbol { IsGenericType: true } id when type.IsEngine("AssetId") => $".ToAssetId<{id.TypeArguments[0].FullName()}>()",
        _ when type.IsEngine("AssetId") => ".ToAssetId()",
        _ => null,
    };

    private string? Record(INamedTypeSymbol type, string value, string made)
    {
        if (type.ImplementsEngine("IReadsValue"))
            return $"{value}.Into({made})";
        var fields = type.InstanceFields().Where(IsContent).ToList();
        if (fields.Count == 0 && type.IsValueType)
            return null;
        var name = type.FullName();
        if (!methods.ContainsKey(name))
        {
            methods[name] = "";
            methods[name] = $$"""
                private static {{name}} Read({{name}} record, ContentValue row)
                {
                foreach (var field in row.ToFieldsOf("{{type.Name}}", [{{string.Join(", ", fields.Select(field => $"\"{field.Name}\""))}}]))
                {
                switch (field.Name)
                {
                {{string.Join("\n", fields.Select(Case))}}
                default: break;
                }
                }
                return record;
                }
                """;
        }
        return $"Read({made}, {value})";
    }

    private string Case(IFieldSymbol field) => Read(field.Type, "field.Value", field, $"record.{field.Escaped()}") is { } value
        ? $"case \"{field.Name}\": record.{field.Escaped()} = {value}; break;"
        : $"#error {field.ContainingType.Name}.{field.Name}: content cannot hold a {field.Type.ToDisplayString()}. "
            + "What designers do not write is a property.";

    /// <summary>Public fields are what designers write.</summary>
    public static bool IsContent(IFieldSymbol field) =>
        field is { DeclaredAccessibility: Accessibility.Public, IsReadOnly: false, AssociatedSymbol: null };

    private static bool IsVisible(ISymbol member) => member.DeclaredAccessibility is Accessibility.Public or Accessibility.Internal;

    private static INamedTypeSymbol? Collection(INamedTypeSymbol type, string name) => type.AllInterfaces.FirstOrDefault(
        made => made.IsGenericType && made.Name == name && made.ContainingNamespace.ToDisplayString() == "System.Collections.Generic");

    private static bool Reads(INamedTypeSymbol reader, ITypeSymbol type) =>
        reader.AllInterfaces.Any(made => made.IsEngine("IValueReader")
            && SymbolEqualityComparer.Default.Equals(made.TypeArguments[0], type));

    private static ImmutableArray<INamedTypeSymbol> ReadersOf(ISymbol marked) =>
        [.. marked.GetAttributes().Where(mark => mark.AttributeClass?.IsEngine("ReadByAttribute") == true)
            .Select(mark => (INamedTypeSymbol)mark.AttributeClass!.TypeArguments[0])];
}
