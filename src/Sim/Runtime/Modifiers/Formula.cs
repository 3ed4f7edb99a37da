using System.Collections;

namespace Cairnfall.Sim;

/// <summary>
/// A start value plus the terms of a character's active modifiers. Each row is one term: the modifier, its sign, its parameter and an
/// optional condition.
/// </summary>
internal sealed class Formula<TCase>(Fixed start, Fixed? least = null, Fixed? most = null) : IEnumerable where TCase : struct
{
    // What a parameter is divided by before it is added.
    public const int More = 100;
    public const int Less = -100;

    /// <summary>For a parameter that is already a share of 1.</summary>
    public const int LessShare = -1;

    private readonly Fixed least = least ?? -Fixed.MaxValue;
    private readonly Fixed most = most ?? Fixed.MaxValue;
    private readonly List<Term> terms = [];

    public void Add(ModifierType modifier, int way, ParameterType parameter, Func<TCase, bool>? when = null) =>
        terms.Add(new(modifier, way, parameter, when));

    /// <summary>`fromElsewhere` is a term of the caller's, added before the bounds are applied.</summary>
    public Fixed Of(Frame frame, in AllModifiersComponent modifiers, TCase at = default, Fixed fromElsewhere = default)
    {
        var value = start + fromElsewhere;
        var stored = frame.JexResolveDictionary(modifiers.modifiersData);
        foreach (var term in terms)
        {
            if (AllModifiersComponent.IsModifierActive(stored, term.Modifier, out var modifier) && (term.When == null || term.When(at)))
                value += modifiers.GetModifierValue(frame, modifier, term.Parameter) / term.Way;
        }
        return Fixed.Clamp(value, least, most);
    }

    IEnumerator IEnumerable.GetEnumerator() => terms.GetEnumerator();

    private readonly record struct Term(ModifierType Modifier, int Way, ParameterType Parameter, Func<TCase, bool>? When);
}
