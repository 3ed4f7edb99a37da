using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Cairnfall.Engine.Generators;

/// Writes, for every record that designers can write as a file, how its values become fields.
[Generator]
public sealed class Records : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var records = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => node is ClassDeclarationSyntax { BaseList: not null },
            static (place, _) => Read(place)).Where(record => record.Text != null);
        context.RegisterSourceOutput(records, static (output, record) => output.AddSource(record.Name!, record.Text!));
    }

    private static (string? Name, string? Text) Read(GeneratorSyntaxContext place)
    {
        if (place.SemanticModel.GetDeclaredSymbol(place.Node) is not INamedTypeSymbol { IsAbstract: false, IsGenericType: false } type
            || !IsAsset(type) || !ValueCode.CanMake(type) || !type.IsFirstPart(place.Node))
            return default;
        var name = Code.Identifier(type.FullName()) + "_Record";
        var values = new ValueCode(type.ContainingAssembly);
        var made = values.Read(type, "row");
        return (name, Code.Head + Code.Indented($$"""
            internal static class {{name}}
            {
            [System.Runtime.CompilerServices.ModuleInitializer]
            internal static void Register() => ContentRecords.Register("{{type.Name}}", static row => {{made}});
            {{values.Methods}}
            }
            """));
    }

    private static bool IsAsset(INamedTypeSymbol type)
    {
        for (var parent = type.BaseType; parent != null; parent = parent.BaseType)
        {
            if (parent.IsEngine("ConfigAsset"))
                return true;
        }
        return false;
    }
}
