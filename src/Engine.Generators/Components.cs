using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Cairnfall.Engine.Generators;

/// <summary>Registers every component of the assembly, in ordinal order of their names.</summary>
[Generator]
public sealed class Components : IIncrementalGenerator
{
    private sealed record Component(string Name, string Type, bool IsSingleton, string Fields, string Shift, string Allocate, string Free);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var found = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => node is StructDeclarationSyntax { BaseList: not null } or RecordDeclarationSyntax { BaseList: not null },
            static (place, _) => Read(place)).Where(component => component.Fields != null);
        context.RegisterSourceOutput(found, static (output, component) => output.AddSource(component.Entry!.Fields, component.Fields!));

        var assembly = context.CompilationProvider.Select((compilation, _) => compilation.AssemblyName!);
        context.RegisterSourceOutput(found.Select((component, _) => component.Entry!).Collect().Combine(assembly), Register);
    }

    private static (Component? Entry, string? Fields) Read(GeneratorSyntaxContext place)
    {
        if (place.SemanticModel.GetDeclaredSymbol(place.Node)
            is not INamedTypeSymbol { TypeKind: TypeKind.Struct, IsGenericType: false } type
            || !type.ImplementsEngine("IComponent") || !type.IsFirstPart(place.Node))
            return default;
        var code = RecordCode.Of(type);
        var entry = new Component(
            type.Name, type.FullName(), type.ImplementsEngine("ISingletonComponent"), code.ClassName,
            code.ShiftName, code.AllocateName, code.FreeName);
        return (entry, code.Text);
    }

    private static void Register(SourceProductionContext output,
        (System.Collections.Immutable.ImmutableArray<Component> Components, string Assembly) found)
    {
        if (found.Components.IsEmpty)
            return;
        var lines = found.Components
            .OrderBy(component => component.Name, StringComparer.Ordinal).ThenBy(component => component.Type, StringComparer.Ordinal)
            .Select(component =>
                $"ComponentTypes.Register(new ComponentType<{component.Type}>(\"{component.Name}\", "
                + $"{(component.IsSingleton ? "true" : "false")})"
                + $" {{ PrintFields = {component.Fields}.Print, ShiftPlaces = {component.Shift},"
                + $" AllocateOwned = {component.Allocate}, FreeFields = {component.Free} }});");
        output.AddSource("Components", Code.Head + Code.Indented($$"""
            internal static class {{Code.Identifier(found.Assembly)}}_Components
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
