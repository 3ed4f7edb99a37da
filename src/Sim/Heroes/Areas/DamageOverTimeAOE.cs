namespace Cairnfall.Sim;

/// An area that hits every target inside at regular intervals.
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

    /// Destroy the entity when the area ends.
    public FrameBool destroyEntity;
}

/// A modifier that an area applies to every target inside.
public struct ModifierWithParameters
{
    public ModifierType modifierType;
    public FrameDictionaryPtr<ParameterType, Fixed> parameters;
}
