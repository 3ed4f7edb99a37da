namespace Cairnfall.Sim;

/// Everything that changes how a character fights and moves for a while: one entry for each type, active or not.
public partial struct AllModifiersComponent : IComponent
{
    public EntityHandle owner;
    public SimRandom rng;

    /// Entries stay when they end, and keep their parameters.
    public FrameDictionaryPtr<ModifierType, ModifierData> modifiersData;
    public FrameDictionaryPtr<ModifierType, ModifierResistanceData> resistancesData;
}

public partial struct ModifierData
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

/// What an area does to everybody inside.
public struct ModifierWithParameters
{
    public ModifierType modifierType;
    public FrameDictionaryPtr<ParameterType, Fixed> parameters;
}
