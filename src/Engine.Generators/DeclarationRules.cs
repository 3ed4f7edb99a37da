using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Cairnfall.Engine.Generators;

/// <summary>Refuses declarations that a frame cannot hold or from which no raiser can be made.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DeclarationRules : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor PlainMemory = Rule("CAIRN001", "A frame is plain memory", "{0}: {1}");
    private static readonly DiagnosticDescriptor OneOperation = Rule(
        "CAIRN002", "A signal is one call", "{0} must declare one operation that takes the frame first and returns nothing");

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [PlainMemory, OneOperation];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSymbolAction(static symbol => Check(symbol, (INamedTypeSymbol)symbol.Symbol), SymbolKind.NamedType);
    }

    private static void Check(SymbolAnalysisContext context, INamedTypeSymbol type)
    {
        if (type.TypeKind == TypeKind.Struct && (type.ImplementsEngine("IComponent") || type.EngineAttribute("GlobalState") != null))
            Refuse(Layout.FaultsOf(type));
        if (type.TypeKind == TypeKind.Class && type.EngineAttribute("EventId") != null)
            Refuse(type.InstanceFields().SelectMany(field => Layout.FaultsOf(field.Type)));
        if (type.TypeKind == TypeKind.Interface && type.ImplementsEngine("ISignal") && type.GetMembers().Length > 0 && !IsOneCall(type))
            context.ReportDiagnostic(Diagnostic.Create(OneOperation, type.Locations[0], type.Name));

        void Refuse(IEnumerable<string> faults)
        {
            foreach (var fault in faults)
                context.ReportDiagnostic(Diagnostic.Create(PlainMemory, type.Locations[0], type.Name, fault));
        }
    }

    private static bool IsOneCall(INamedTypeSymbol signal) =>
        signal.GetMembers().Length == 1 && signal.SignalOperation() is { ReturnsVoid: true, Parameters.Length: > 0 } call
        && call.Parameters[0].Type.IsEngine("Frame");

    private static DiagnosticDescriptor Rule(string id, string title, string message) =>
        new(id, title, message, "Cairnfall", DiagnosticSeverity.Error, isEnabledByDefault: true);
}
