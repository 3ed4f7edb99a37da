using Microsoft.CodeAnalysis;

namespace Cairnfall.Engine.Generators;

/// <summary>The lines that a field of a component adds to its template.</summary>
internal sealed class TemplateField
{
    public TemplateField(IFieldSymbol field, TemplateForms forms)
    {
        Name = field.Name;
        var own = $"this.{field.Escaped()}";
        var target = $"value.{field.Escaped()}";
        var length = field.Type.InlineLength();
        var element = length > 0 ? field.Type.InstanceFields().Single().Type : field.Type;
        var form = forms.Of(element, field);
        if (length == 0)
        {
            Declaration = $"public {form.Type} {field.Escaped()}{(form.Initial == "" ? "" : $" = {form.Initial}")};";
            Fill = $"{target} = {form.Make(own)};";
            Read = form.Read("field.Value") is { } read ? $"{own} = {read};" : null;
            return;
        }
        var places = form.Initial == "" ? $"new {form.Type}[{length}]" : $"[{string.Join(", ", Enumerable.Repeat(form.Initial, length))}]";
        Declaration = $"public {form.Type}[] {field.Escaped()} = {places};";
        Fill = $"context.Fill<{form.Type}, {element.FullName()}>({target}, {own}, {form.MakeItem});";
        Read = form.ReadItem is { } item ? $"field.Value.Into<{form.Type}>({own}, {item});" : null;
    }

    public string Name { get; }
    public string Declaration { get; }

    /// <summary>The code that fills the component's field.</summary>
    public string Fill { get; }

    /// <summary>The code that reads the template's field; null for a field that content cannot set.</summary>
    public string? Read { get; }
}
