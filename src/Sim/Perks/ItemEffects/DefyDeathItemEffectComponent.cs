using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// Which deadly hits the hero survives: a list of results drawn in advance and used in turn.
public struct DefyDeathItemEffectComponent : IComponent
{
    public int step;
    public DefyDeathChances chances;

    /// Uses up the next result; after the last one the list starts over.
    public bool CanDefyDeath()
    {
        if (step == DefyDeathChances.Length)
            step = 0;
        return chances[step++];
    }
}

[InlineArray(Length)]
public struct DefyDeathChances
{
    public const int Length = 5;

    private FrameBool first;
}
