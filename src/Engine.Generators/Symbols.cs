using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Cairnfall.Engine.Generators;

/// <summary>Symbol helpers shared by the generators.</summary>
internal static class Symbols
{
    private const string Engine = "Cairnfall.Engine";

    /// <summary>The fully qualified name, valid anywhere in generated code.</summary>
    public static string FullName(this ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>The symbol's name, with @ if it is a keyword.</summary>
    public static string Escaped(this ISymbol symbol) =>
        SyntaxFacts.GetKeywordKind(symbol.Name) == SyntaxKind.None ? symbol.Name : "@" + symbol.Name;

    public static bool IsEngine(this ITypeSymbol type, string name) =>
        type.Name == name && type.ContainingNamespace?.ToDisplayString() == Engine;

    public static bool ImplementsEngine(this ITypeSymbol type, string name) => type.AllInterfaces.Any(i => i.IsEngine(name));

    public static AttributeData? EngineAttribute(this ISymbol symbol, string name) =>
        symbol.GetAttributes().FirstOrDefault(a => a.AttributeClass?.IsEngine(name + "Attribute") == true);

    /// <summary>In declaration order, those of base classes first.</summary>
    public static IEnumerable<IFieldSymbol> InstanceFields(this ITypeSymbol type)
    {
        var inherited = type.BaseType is { SpecialType: SpecialType.None } parent ? parent.InstanceFields() : [];
        return inherited.Concat(type.GetMembers().OfType<IFieldSymbol>().Where(field => !field.IsStatic && !field.IsConst));
    }

    /// <summary>How many elements an inline array holds; 0 for any other type.</summary>
    public static int InlineLength(this ITypeSymbol type) =>
        type.GetAttributes().FirstOrDefault(a => a.AttributeClass?.Name == "InlineArrayAttribute") is { } inline
            ? (int)inline.ConstructorArguments[0].Value!
            : 0;

    /// <summary>What a collection on the frame's heap holds: the elements of a list or set, the values of a dictionary.</summary>
    public static ITypeSymbol? HeapElement(this ITypeSymbol type) =>
        type is INamedTypeSymbol { IsGenericType: true } pointer && pointer.Name.StartsWith("Frame") && pointer.Name.EndsWith("Ptr")
        && pointer.ContainingNamespace.ToDisplayString() == Engine
            ? pointer.TypeArguments.Last()
            : null;

    public static bool IsPublic(this ISymbol? symbol)
    {
        for (; symbol is not null and not INamespaceSymbol; symbol = symbol.ContainingSymbol)
        {
            if (symbol.DeclaredAccessibility != Accessibility.Public)
                return false;
        }
        return true;
    }

    /// <summary>An asset has a file of its own; other records refer to it by path.</summary>
    public static bool IsAsset(this ITypeSymbol type)
        => type.BaseType is { } parent && (parent.IsEngine("ConfigAsset") || parent.IsAsset());

    /// <summary>A partial type is handled once, at its first part with a base list.</summary>
    public static bool IsFirstPart(this INamedTypeSymbol type, SyntaxNode node) =>
        type.DeclaringSyntaxReferences.Select(part => part.GetSyntax())
            .First(part => part is TypeDeclarationSyntax { BaseList: not null }) == node;

    /// <summary>The one operation of a signal; null for a signal that has none and is never raised.</summary>
    public static IMethodSymbol? SignalOperation(this ITypeSymbol signal) => signal.GetMembers().OfType<IMethodSymbol>().FirstOrDefault();
}
