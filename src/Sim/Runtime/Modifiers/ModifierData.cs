namespace Cairnfall.Sim;

public struct ModifierData
{
    /// <summary>Set only for the modifiers of a projectile; in AllModifiersComponent the key gives the type.</summary>
    public ModifierType type;
    public FrameBool active;

    /// <summary>Not running when the modifier has no duration.</summary>
    public Timer timer;

    /// <summary>In seconds. Set only for the modifiers of a projectile.</summary>
    public Fixed duration;
    [Owned] public FrameDictionaryPtr<ParameterType, Fixed> parameters;
}

/// <summary>The modifier type cannot be applied while the set holds at least one source.</summary>
public struct ModifierResistanceData
{
    public ModifierType type;

    /// <summary>Values of ParameterType.</summary>
    [Owned] public FrameHashSetPtr<int> activeResistanceSources;
}
