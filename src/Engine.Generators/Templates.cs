using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Cairnfall.Engine.Generators;

/// <summary>Writes the template of every component, and of every record inside one, and registers those of the components.</summary>
[Generator]
public sealed class Templates : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var templates = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => node is StructDeclarationSyntax { BaseList: not null } or RecordDeclarationSyntax { BaseList: not null },
            static (place, _) => Read(place)).SelectMany(static (templates, _) => templates).Collect();
        var assembly = context.CompilationProvider.Select((compilation, _) => compilation.AssemblyName!);
        context.RegisterSourceOutput(templates.Combine(assembly), static (output, found) => Write(output, found.Left, found.Right));
    }

    private static IEnumerable<Template> Read(GeneratorSyntaxContext place)
    {
        if (place.SemanticModel.GetDeclaredSymbol(place.Node)
            is not INamedTypeSymbol { TypeKind: TypeKind.Struct, IsGenericType: false } type
            || !type.ImplementsEngine("IComponent") || !type.IsFirstPart(place.Node))
            return [];
        return new TemplateCode(type, place.SemanticModel.Compilation).Written;
    }

    /// <summary>Components that hold the same record each yield its template, so duplicates are dropped.</summary>
    private static void Write(SourceProductionContext output, ImmutableArray<Template> templates, string assembly)
    {
        if (templates.IsEmpty)
            return;
        foreach (var template in templates.Distinct())
            output.AddSource(template.Type.Replace("global::", ""), template.Text);
        var lines = templates.Where(template => template.Component != "").OrderBy(template => template.Type, StringComparer.Ordinal)
            .Select(template => $"ComponentTemplates.Register(\"{template.Component}\", static () => new {template.Type}());");
        output.AddSource("Templates", Code.Head + Code.Indented($$"""
            internal static class {{Code.Identifier(assembly)}}_Templates
            {
            [System.Runtime.CompilerServices.ModuleInitializer]
            internal static void Register()
            {
            {{string.Join("\n", lines)}}
            }
            }
            """));
    }
}

/// <summary>A generated template. Component is empty for the template of a plain record.</summary>
internal sealed record Template(string Component, string Type, string Text);
