using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using Microsoft.CodeAnalysis;

namespace Cairnfall.Engine.Generators;

/// <summary>Computes a record's memory layout and finds what it must not contain, since frames are hashed and compared bytewise.</summary>
internal sealed class Layout
{
    private readonly List<string> faults = [];
    private readonly HashSet<ITypeSymbol> known = new(SymbolEqualityComparer.Default);

    /// <summary>The faults of a record and of all that it holds, one phrase per field.</summary>
    public static IReadOnlyList<string> FaultsOf(ITypeSymbol record)
    {
        var layout = new Layout();
        layout.Measure(record);
        return layout.faults;
    }

    private (int Size, int Alignment) Measure(ITypeSymbol type)
    {
        if (type is INamedTypeSymbol { EnumUnderlyingType: { } underlying })
            return Measure(underlying);
        if (PrimitiveSize(type.SpecialType) is > 0 and var size)
            return (size, size);

        var isNew = known.Add(type);
        if (type.HeapElement() != null && isNew)
        {
            foreach (var held in ((INamedTypeSymbol)type).TypeArguments)
                Measure(held);
        }

        int end = 0, alignment = 1;
        IFieldSymbol? last = null;
        foreach (var field in type.InstanceFields())
        {
            if (Forbidden(field.Type) is { } reason)
            {
                if (isNew)
                    faults.Add($"{type.Name}.{Name(field)} {reason}");
                continue;
            }
            var (fieldSize, fieldAlignment) = Measure(field.Type);
            fieldAlignment = Math.Min(fieldAlignment, Packing(type));
            Pad(fieldAlignment, last);
            end += fieldSize;
            alignment = Math.Max(alignment, fieldAlignment);
            last = field;
        }
        Pad(alignment, last);
        return (Math.Max(end, 1) * Math.Max(type.InlineLength(), 1), alignment);

        void Pad(int to, IFieldSymbol? before)
        {
            var padding = (to - end % to) % to;
            if (padding > 0 && isNew)
                faults.Add($"{type.Name}.{Name(before!)} has {padding} bytes of padding behind it, which would spoil hashes");
            end += padding;
        }
    }

    private static string Name(IFieldSymbol field) => (field.AssociatedSymbol ?? field).Name;

    private static string? Forbidden(ITypeSymbol type) => type.SpecialType switch
    {
        SpecialType.System_Single or SpecialType.System_Double or SpecialType.System_Decimal => "is a floating-point number: use Fixed",
        SpecialType.System_IntPtr or SpecialType.System_UIntPtr => "has another size on another machine",
        _ when type.TypeKind is TypeKind.Pointer or TypeKind.FunctionPointer => "is an address, which means nothing in a copy of the frame",
        _ when !type.IsUnmanagedType => "is managed: a frame is plain memory",
        _ => null,
    };

    private static int PrimitiveSize(SpecialType type) => type switch
    {
        SpecialType.System_Boolean or SpecialType.System_Byte or SpecialType.System_SByte => 1,
        SpecialType.System_Char or SpecialType.System_Int16 or SpecialType.System_UInt16 => 2,
        SpecialType.System_Int32 or SpecialType.System_UInt32 => 4,
        SpecialType.System_Int64 or SpecialType.System_UInt64 => 8,
        _ => 0,
    };

    /// <summary>The type's packing size. For a compiled type it is only in the metadata.</summary>
    private static int Packing(ITypeSymbol type)
    {
        var packing = 0;
        if (type.OriginalDefinition.MetadataToken != 0 && type.ContainingAssembly.GetMetadata() is { } assembly)
        {
            var handle = (TypeDefinitionHandle)MetadataTokens.EntityHandle(type.OriginalDefinition.MetadataToken);
            packing = assembly.GetModules()[0].GetMetadataReader().GetTypeDefinition(handle).GetLayout().PackingSize;
        }
        else if (type.GetAttributes().FirstOrDefault(a => a.AttributeClass?.Name == "StructLayoutAttribute") is { } layout)
        {
            packing = layout.NamedArguments.FirstOrDefault(option => option.Key == "Pack").Value.Value as int? ?? 0;
        }
        return packing == 0 ? 8 : packing;
    }
}
