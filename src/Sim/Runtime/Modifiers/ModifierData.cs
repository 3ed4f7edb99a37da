namespace Cairnfall.Sim;

public struct ModifierData
{
    /// Set only for the modifiers of a projectile; in AllModifiersComponent the key gives the type.
    public ModifierType type;
    public FrameBool active;

    /// Not running when the modifier has no duration.
    public Timer timer;

    /// In seconds. Set only for the modifiers of a projectile.
    public Fixed duration;
    [Owned] public FrameDictionaryPtr<ParameterType, Fixed> parameters;
}

/// The modifier type cannot be applied while the set holds at least one source.
public struct ModifierResistanceData
{
    public ModifierType type;

    /// Values of ParameterType.
    [Owned] public FrameHashSetPtr<int> activeResistanceSources;
}
