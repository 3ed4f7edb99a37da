using Microsoft.CodeAnalysis;

namespace Cairnfall.Engine.Generators;

/// <summary>Writes the template class of a component and those of the records that it holds.</summary>
internal sealed class TemplateCode
{
    private readonly Compilation compilation;
    private readonly Dictionary<string, Template?> written = [];

    public TemplateCode(INamedTypeSymbol component, Compilation compilation)
    {
        this.compilation = compilation;
        Write(component, component.Name);
    }

    public IEnumerable<Template> Written => written.Values.OfType<Template>();

    /// <summary>The name of the template class of a record, which is written unless another assembly has it.</summary>
    public string Of(INamedTypeSymbol record)
    {
        var name = NameOf(record);
        var space = record.ContainingNamespace.ToDisplayString();
        if (SymbolEqualityComparer.Default.Equals(record.ContainingAssembly, compilation.Assembly))
            Write(record, record.ImplementsEngine("IComponent") ? record.Name : "");
        else if (compilation.GetTypeByMetadataName($"{space}.{name}") == null)
            Write(record, "");
        return $"global::{space}.{name}";
    }

    private static string NameOf(INamedTypeSymbol type) =>
        (type.ContainingType == null ? "" : NameOf(type.ContainingType).Replace("_Prototype", "_")) + type.Name + "_Prototype";

    private void Write(INamedTypeSymbol type, string component)
    {
        var name = NameOf(type);
        var space = type.ContainingNamespace.ToDisplayString();
        var fullName = $"global::{space}.{name}";
        if (written.ContainsKey(fullName))
            return;
        written[fullName] = null;

        var values = new ValueCode(compilation.Assembly);
        var forms = new TemplateForms(this, values);
        var fields = type.InstanceFields().Where(ValueCode.IsContent).Select(field => new TemplateField(field, forms)).ToList();
        var readable = fields.Where(field => field.Read != null).ToList();
        var isComponent = component != "";
        var (parent, modifier) = isComponent ? ("ComponentTemplate", "override ") : ("ITemplate", "");
        written[fullName] = new Template(component, fullName, Code.HeadOf(space) + Code.Indented($$"""
            {{(type.IsPublic() ? "public" : "internal")}} sealed class {{name}} : {{parent}}<{{type.FullName()}}>
            {
            {{Lines(fields, field => field.Declaration)}}
            public {{modifier}}void Materialize(Frame frame, ref {{type.FullName()}} value, in MaterializationContext context)
            {
            {{Lines(fields, field => field.Fill)}}
            }
            public {{modifier}}void ReadFrom(ContentValue row)
            {
            foreach (var field in row.ToFieldsOf("{{type.Name}}", [{{string.Join(", ", readable.Select(field => $"\"{field.Name}\""))}}]))
            {
            switch (field.Name)
            {
            {{Lines(readable, field => $"case \"{field.Name}\": {field.Read} break;")}}
            default: break;
            }
            }
            }
            {{values.Methods}}
            }
            """));
    }

    private static string Lines<T>(IEnumerable<T> items, Func<T, string> write) => string.Join("\n", items.Select(write));
}
