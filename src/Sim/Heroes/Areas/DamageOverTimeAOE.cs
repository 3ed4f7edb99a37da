namespace Cairnfall.Sim;

/// Hits everybody inside again and again.
public struct DamageOverTimeAOE : IComponent
{
    public Timer delayTimer;
    public Timer durationTimer;
    public Timer tickTimer;
    public PhysicQueryIndex queryIndex;
    public DamageOverTimeAOEStruct parameters;
    public FrameListPtr<ModifierWithParameters> modifiersWithParametersList;
    public FrameHashSetPtr<EntityHandle> hitEntities;
}

public struct DamageOverTimeAOEStruct
{
    /// Seconds until it begins.
    public Fixed delay;
    public Fixed modifierDuration;
    public DamageOverTime damageOverTime;
    public int mask;
    public SimShape shape;

    /// The entity goes with the area.
    public FrameBool destroyEntity;
}

/// What an area does to everybody inside.
public struct ModifierWithParameters
{
    public ModifierType modifierType;
    public FrameDictionaryPtr<ParameterType, Fixed> parameters;
}
