using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Cairnfall.Engine.Generators;

/// <summary>Generates frame.Global: the game's part of the global record, by reference.</summary>
[Generator]
public sealed class GlobalState : IIncrementalGenerator
{
    private sealed record Global(string Type, string Access, string Class, string Shift, string Fields);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var global = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Cairnfall.Engine.GlobalStateAttribute",
            static (node, _) => node is StructDeclarationSyntax,
            static (place, _) => Read((INamedTypeSymbol)place.TargetSymbol));
        context.RegisterSourceOutput(global, Write);
    }

    private static Global Read(INamedTypeSymbol type)
    {
        var code = RecordCode.Of(type);
        return new Global(type.FullName(), type.IsPublic() ? "public" : "internal", code.ClassName, code.ShiftName, code.Text);
    }

    private static void Write(SourceProductionContext output, Global global)
    {
        output.AddSource(global.Class, global.Fields);
        output.AddSource("GlobalState", Code.Head + Code.Indented($$"""
            {{global.Access}} static class {{global.Class}}_Access
            {
            [System.Runtime.CompilerServices.ModuleInitializer]
            internal static void Register() => GlobalRecord.Register<{{global.Type}}>({{global.Class}}.Print, {{global.Shift}});
            extension(Frame frame)
            {
            public ref {{global.Type}} Global => ref frame.GlobalOf<{{global.Type}}>();
            }
            }
            """));
    }
}
