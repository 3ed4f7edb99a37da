namespace Cairnfall.Sim;

public struct ModifierData
{
    /// Set where a modifier travels in a list; in a character's store the key says it.
    public ModifierType type;
    public FrameBool active;

    /// Stands still when the modifier has no end of its own.
    public Timer timer;

    /// Set where a modifier travels in a list, in seconds.
    public Fixed duration;
    public FrameDictionaryPtr<ParameterType, Fixed> parameters;
}

/// Nobody can apply the type while at least one source stands in the set.
public struct ModifierResistanceData
{
    public ModifierType type;

    /// Values of ParameterType.
    public FrameHashSetPtr<int> activeResistanceSources;
}
