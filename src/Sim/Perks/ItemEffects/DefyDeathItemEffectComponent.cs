using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// Deadly hits that are ignored, decided in advance and used in turn.
public struct DefyDeathItemEffectComponent : IComponent
{
    public int step;
    public DefyDeathChances chances;

    /// The next of the answers that were drawn in advance. After the last one they begin anew.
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
