using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>A modifier that an attack applies to each victim.</summary>
public struct ModifierTemplate(ModifierType type, Fixed duration = default)
{
    private Table table;
    private int count;

    public ModifierType Type = type;

    /// <summary>In seconds; 0 lasts until the modifier is deactivated.</summary>
    public Fixed Duration = duration;

    public ModifierTemplate(ModifierType type, Fixed duration, params ReadOnlySpan<(ParameterType Type, Fixed Value)> parameters)
        : this(type, duration)
    {
        foreach (var (parameter, value) in parameters)
            AddParameter(parameter, value);
    }

    public readonly bool ApplyAfterAttack => ModifierHelper.ShouldApplyAfterAttack(Type);

    [UnscopedRef] public readonly ReadOnlySpan<(ParameterType, Fixed)> Parameters => table[..count];

    /// <summary>A parameter that is there already gets the new value. There is room for eight.</summary>
    public void AddParameter(ParameterType parameter, Fixed value)
    {
        var place = 0;
        while (place < count && table[place].Type != parameter)
            place++;
        table[place] = (parameter, value);
        count = int.Max(count, place + 1);
    }

    [InlineArray(8)]
    private struct Table
    {
        private (ParameterType Type, Fixed Value) first;
    }
}
