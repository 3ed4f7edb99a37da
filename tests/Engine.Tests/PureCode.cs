using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Cairnfall.Engine.Tests;

/// <summary>
/// Reads compiled code for what no match may depend on: floating point, clocks, threads, chance from outside, and
/// statics that change. What the sources do not show (the compiler's own work, a library's types) shows here.
/// </summary>
internal static class PureCode
{
    private static readonly HashSet<string> Impure =
    [
        "System.Single", "System.Double", "System.Decimal", "System.Half", "System.Math", "System.MathF",
        "System.DateTime", "System.DateTimeOffset", "System.TimeProvider", "System.Diagnostics.Stopwatch", "System.Environment",
        "System.Random", "System.Guid", "System.HashCode",
    ];

    /// <summary>Each place once, as "Type.Member: what".</summary>
    public static IEnumerable<string> Faults(string assembly)
    {
        using var module = ModuleDefinition.ReadModule(assembly);
        return module.GetTypes()
            .SelectMany(type => type.Methods.Where(method => method.HasBody).SelectMany(FaultsOf).Concat(Changing(type)))
            .Distinct().Order(StringComparer.Ordinal).ToList();
    }

    private static IEnumerable<string> FaultsOf(MethodDefinition method) =>
        method.Body.Instructions.Select(Fault).OfType<string>().Select(fault => $"{Place(method)}: {fault}");

    private static string? Fault(Instruction instruction)
    {
        if (instruction.OpCode.Name.Contains(".r4") || instruction.OpCode.Name.Contains(".r8") || instruction.OpCode == OpCodes.Conv_R_Un)
            return "floating point";
        var types = instruction.Operand switch
        {
            MethodReference called =>
                called.Parameters.Select(parameter => parameter.ParameterType).Append(called.DeclaringType).Append(called.ReturnType),
            FieldReference field => [field.FieldType, field.DeclaringType],
            TypeReference type => [type],
            _ => [],
        };
        return types.Select(type => type.GetElementType()).FirstOrDefault(IsImpure)?.Name;
    }

    private static bool IsImpure(TypeReference type) =>
        Impure.Contains(type.FullName) || (type.Namespace.StartsWith("System.Threading") && type.Name != "Interlocked");

    /// <summary>Statics that can be written after their type was set up, or that hold something that can grow.</summary>
    private static IEnumerable<string> Changing(TypeDefinition type) =>
        from field in type.Fields
        where field.IsStatic && !field.IsLiteral && !field.Name.Contains("<>") && !type.Name.Contains("<>")
        where !field.IsInitOnly || CanGrow(field.FieldType)
        select $"{Place(field)}: static";

    private static bool CanGrow(TypeReference type) =>
        type.Namespace is "System.Collections.Generic" or "System.Collections.Concurrent" && !type.Name.StartsWith("IReadOnly");

    private static string Place(IMemberDefinition member)
    {
        var type = member.DeclaringType;
        while (type.DeclaringType != null)
            type = type.DeclaringType;
        return $"{type.Name.Split('`')[0]}.{member.Name.Replace("<", "").Replace(">k__BackingField", "")}";
    }
}
