using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Cairnfall.Engine.Generators;

/// <summary>Generates and registers the reader of every record that can be a content file.</summary>
[Generator]
public sealed class Records : IIncrementalGenerator
{
    private sealed record Entry(string Name, string Reader, string Text);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var records = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => node is ClassDeclarationSyntax { BaseList: not null },
            static (place, _) => Read(place)).Where(record => record != null);
        context.RegisterSourceOutput(records, static (output, record) => output.AddSource(record!.Reader, record.Text));

        var assembly = context.CompilationProvider.Select((compilation, _) => compilation.AssemblyName!);
        context.RegisterSourceOutput(records.Collect().Combine(assembly),
            static (output, found) => Register(output, found.Left!, found.Right));
    }

    private static Entry? Read(GeneratorSyntaxContext place)
    {
        if (place.SemanticModel.GetDeclaredSymbol(place.Node) is not INamedTypeSymbol { IsAbstract: false, IsGenericType: false } type
            || !type.IsAsset() || !ValueCode.CanMake(type) || !type.IsFirstPart(place.Node))
            return null;
        var reader = Code.Identifier(type.FullName()) + "_Record";
        var values = new ValueCode(type.ContainingAssembly);
        var made = values.Make(type, "row");
        return new Entry(type.Name, reader, Code.Head + Code.Indented($$"""
            internal static class {{reader}}
            {
            internal static ConfigAsset Make(ContentValue row) => {{made}};
            {{values.Methods}}
            }
            """));
    }

    private static void Register(SourceProductionContext output, ImmutableArray<Entry> records, string assembly)
    {
        if (records.IsEmpty)
            return;
        output.AddSource("Records", Code.Head + Code.Indented($$"""
            internal static class {{Code.Identifier(assembly)}}_Records
            {
            [System.Runtime.CompilerServices.ModuleInitializer]
            internal static void Register()
            {
            {{string.Join("\n", records.Select(record => $"ContentRecords.Register(\"{record.Name}\", {record.Reader}.Make);"))}}
            }
            }
            """));
    }
}
