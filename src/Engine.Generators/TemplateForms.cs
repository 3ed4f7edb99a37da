using Microsoft.CodeAnalysis;

namespace Cairnfall.Engine.Generators;

/// <summary>
/// The representation of a frame value in a template. Make generates the conversion from form to value; Read that from content to
/// form, or null if content cannot set it.
/// </summary>
internal sealed record Form(string Type, string Initial, Func<string, string> Make, Func<string, string?> Read)
{
    /// <summary>Make as a lambda.</summary>
    public string MakeItem => $"static (form, in context) => {Make("form")}";
    public string? ReadItem => Read("item") is { } item ? $"static item => {item}" : null;
}

/// <summary>Works out the forms of the fields of one component or record.</summary>
internal sealed class TemplateForms(TemplateCode templates, ValueCode values)
{
    /// <summary>Records of the engine that rules treat as one value.</summary>
    private static readonly string[] Whole =
        ["FixedVec2", "FixedVec3", "FixedQuat", "SimShape", "NullVector3", "IntVector2", "IntVector3"];

    public Form Of(ITypeSymbol type, IFieldSymbol field)
    {
        if (type.IsEngine("EntityHandle"))
            return new Form("MapEntityIndex", "", form => $"context.Resolve({form})", item => $"{item}.ToWhole<int>()");
        if (type.IsEngine("FixedUtf8String32"))
            return new Form("string", "\"\"", form => $"context.Text({form})", item => $"{item}.ToText()");
        if (type.HeapElement() != null)
            return Collection((INamedTypeSymbol)type, field);
        if (IsWhole(type))
        {
            return new Form(
                type.FullName(), type.IsEngine("FixedQuat") ? "FixedQuat.Identity" : "",
                form => form, item => values.Read(type, item, field));
        }
        var template = templates.Of((INamedTypeSymbol)type);
        return new Form(template, $"new {template}()", form => $"context.Make<{type.FullName()}>({form})",
            item => $"{item}.Into(new {template}())");
    }

    private Form Collection(INamedTypeSymbol type, IFieldSymbol field)
    {
        var kind = type.Name.Substring("Frame".Length, type.Name.Length - "FramePtr".Length);
        var held = string.Join(", ", type.TypeArguments.Select(argument => argument.FullName()));
        var parts = type.TypeArguments.Select(argument => Of(argument, field)).ToList();
        var item = parts.Last();
        var make = string.Join(", ", parts.Select(part => part.MakeItem));
        if (parts.Count == 1)
        {
            return new Form($"{item.Type}[]", "[]",
                form => $"context.{kind}<{item.Type}, {held}>({form}, {make})",
                list => item.ReadItem is { } read ? $"{list}.ToArray<{item.Type}>({read})" : null);
        }
        var types = string.Join(", ", parts.Select(part => part.Type));
        return new Form($"Entry_Prototype<{types}>[]", "[]",
            form => $"context.{kind}<{types}, {held}>({form}, {make})",
            row => parts[0].Read("key") is { } key && item.ReadItem is { } read
                ? $"{row}.ToEntries<{types}>(static key => {key}, {read})" : null);
    }

    private static bool IsWhole(ITypeSymbol type) =>
        type.TypeKind != TypeKind.Struct || type.SpecialType != SpecialType.None || Whole.Any(type.IsEngine)
        || !type.InstanceFields().Any(ValueCode.IsContent);
}
