using Microsoft.CodeAnalysis;

namespace Cairnfall.Engine.Generators;

/// <summary>Generates a class that prints a record with all it contains, shifts its world positions and manages its collections.</summary>
internal sealed class RecordCode
{
    private readonly IAssemblySymbol assembly;
    private readonly SortedDictionary<string, string> accessors = new(StringComparer.Ordinal);
    private readonly Stack<ITypeSymbol> collected = [];

    private RecordCode(INamedTypeSymbol record)
    {
        assembly = record.ContainingAssembly;
        ClassName = Code.Identifier(record.FullName()) + "_Fields";
        var print = PrintFields("value", record);
        var shift = ShiftFields(() => "value", record, false);
        ShiftName = shift == "" ? "null" : $"{ClassName}.Shift";
        var allocate = AllocateFields(() => "value", record);
        AllocateName = allocate == "" ? "null" : $"{ClassName}.Allocate";
        var free = FreeFields(() => "value", record);
        FreeName = free == "" ? "null" : $"{ClassName}.Free";
        var shiftMethod = $"public static void Shift(Frame frame, ref {record.FullName()} value, FixedVec3 shift)\n{{\n{shift}\n}}";
        Text = Code.Head + Code.Indented($$"""
            internal static class {{ClassName}}
            {
            public static void Print(Frame frame, ref {{record.FullName()}} value, FrameText text)
            {
            {{print}}
            }
            {{(shift == "" ? "" : shiftMethod)}}
            {{OwnMethod("Allocate", record, allocate)}}
            {{OwnMethod("Free", record, free)}}
            {{string.Join("\n", accessors.Values)}}
            }
            """);
    }

    public string ClassName { get; }

    /// <summary>The name of the method that shifts the record's positions; "null" when it has none.</summary>
    public string ShiftName { get; }

    /// <summary>The name of the method that allocates the record's collections; "null" when it owns none.</summary>
    public string AllocateName { get; }

    /// <summary>The name of the method that frees the record's collections; "null" when it owns none.</summary>
    public string FreeName { get; }

    public string Text { get; }

    public static RecordCode Of(INamedTypeSymbol record) => new(record);

    private string PrintFields(string record, ITypeSymbol type) =>
        Each(type, field => Print($"\"{Name(field)}\"", Access(record, field), field.Type));

    private string Print(string name, string value, ITypeSymbol type)
    {
        if (type.HeapElement() is { } element)
        {
            return InCollection(element, () => Print("name", "item", element)) is { Length: > 0 } print
                ? $"text.Items(frame, {name}, {value}, static (frame, name, ref item, text) =>\n{{\n{print}\n}});"
                : $"text.Field({name}, {value}.Value);";
        }
        if (HasText(type))
            return $"text.Field({name}, {value});";
        var inner = type.InlineLength() > 0
            ? EachElement(type, i => Print($"$\"[{{{i}}}]\"", $"{value}[{i}]", type.InstanceFields().Single().Type))
            : PrintFields(value, type);
        return $"text.Open({name});\n{inner}\ntext.Close();";
    }

    private string ShiftFields(Func<string> record, ITypeSymbol type, bool isPlace) =>
        Each(type, field => Shift(() => Access(record(), field), field.Type, isPlace || IsPlace(field)));

    /// <summary>[WorldPosition] on a field applies to every vector inside it.</summary>
    private string Shift(Func<string> value, ITypeSymbol type, bool isPlace)
    {
        if (type.IsEngine("FixedVec3") || type.IsEngine("FixedVec2"))
            return isPlace ? $"Places.Shift(ref {value()}, shift);" : "";
        if (type.HeapElement() is { } element)
        {
            return InCollection(element, () => Shift(() => "item", element, isPlace)) is { Length: > 0 } shift
                ? $"Places.ShiftItems(frame, {value()}, shift, static (frame, ref item, shift) =>\n{{\n{shift}\n}});"
                : "";
        }
        if (type.InlineLength() > 0)
        {
            var first = type.InstanceFields().Single();
            return EachElement(type, i => Shift(() => $"{value()}[{i}]", first.Type, isPlace || IsPlace(first)));
        }
        if (type.TypeKind != TypeKind.Struct || type.SpecialType != SpecialType.None)
            return "";
        return ShiftFields(value, type, isPlace);
    }

    private static string OwnMethod(string name, ITypeSymbol record, string body) =>
        body == "" ? "" : $"public static void {name}(Frame frame, ref {record.FullName()} value)\n{{\n{body}\n}}";

    /// <summary>Also the owned fields of records inside the record, but not those of a collection's elements.</summary>
    private string AllocateFields(Func<string> record, ITypeSymbol type) => Each(type, field =>
    {
        if (field.Type.HeapElement() == null)
            return IsRecord(field.Type) ? AllocateFields(() => Access(record(), field), field.Type) : "";
        return IsOwned(field) ? $"Owned.Allocate(frame, ref {Access(record(), field)});" : "";
    });

    private string FreeFields(Func<string> record, ITypeSymbol type) => Each(type, field =>
    {
        if (field.Type.HeapElement() is not { } element)
            return IsRecord(field.Type) ? FreeFields(() => Access(record(), field), field.Type) : "";
        if (!IsOwned(field))
            return "";
        var items = IsRecord(element) ? InCollection(element, () => FreeFields(() => "item", element)) : "";
        return items == ""
            ? $"Owned.Free(frame, ref {Access(record(), field)});"
            : $"Owned.Free(frame, ref {Access(record(), field)}, static (frame, ref item) =>\n{{\n{items}\n}});";
    });

    private static bool IsRecord(ITypeSymbol type) =>
        type is { TypeKind: TypeKind.Struct, SpecialType: SpecialType.None } && type.InlineLength() == 0;

    private static bool IsOwned(IFieldSymbol field) => field.EngineAttribute("Owned") != null;

    private static bool IsPlace(IFieldSymbol field) => field.EngineAttribute("WorldPosition") != null;

    private static string Each(ITypeSymbol type, Func<IFieldSymbol, string> write) =>
        string.Join("\n", type.InstanceFields().Select(write).Where(code => code != ""));

    private static string EachElement(ITypeSymbol array, Func<string, string> write)
    {
        var i = "i" + array.Name;
        return write(i) is { Length: > 0 } code ? $"for (var {i} = 0; {i} < {array.InlineLength()}; {i}++)\n{{\n{code}\n}}" : "";
    }

    /// <summary>Stops the recursion of a record that holds a collection of its own type.</summary>
    private string InCollection(ITypeSymbol element, Func<string> write)
    {
        if (collected.Contains(element, SymbolEqualityComparer.Default))
            return "";
        collected.Push(element);
        var code = write();
        collected.Pop();
        return code;
    }

    /// <summary>Whether the type prints itself: primitives, enums, and structs that declare ToString.</summary>
    private static bool HasText(ITypeSymbol type) =>
        type.TypeKind != TypeKind.Struct || type.SpecialType != SpecialType.None
        || type.GetMembers("ToString").Any(member => member is IMethodSymbol { Parameters.Length: 0, IsImplicitlyDeclared: false });

    /// <summary>For a property of another assembly only the backing field is visible, with the property's name in angle brackets.</summary>
    private static string Name(IFieldSymbol field) => (field.AssociatedSymbol ?? field).Name.TrimStart('<').Split('>')[0];

    private string Access(string record, IFieldSymbol field)
    {
        var isOurs = SymbolEqualityComparer.Default.Equals(field.ContainingAssembly, assembly);
        var isVisible = field.DeclaredAccessibility == Accessibility.Public
            || (isOurs && field.DeclaredAccessibility == Accessibility.Internal);
        if (isVisible && !field.IsReadOnly && field.AssociatedSymbol == null)
            return $"{record}.{field.Escaped()}";

        var owner = field.ContainingType.FullName();
        var accessor = $"{Code.Identifier(owner)}_{Name(field)}";
        accessors[accessor] = $"""
            [System.Runtime.CompilerServices.UnsafeAccessor(
            System.Runtime.CompilerServices.UnsafeAccessorKind.Field, Name = "{field.MetadataName}")]
            private static extern ref {field.Type.FullName()} {accessor}(ref {owner} record);
            """;
        return $"{accessor}(ref {record})";
    }
}
