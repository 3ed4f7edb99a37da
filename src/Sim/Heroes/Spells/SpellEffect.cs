namespace Cairnfall.Sim;

/// <summary>The component shared by all entities that a cast creates. The spell's own component is on the same entity.</summary>
public partial struct SpellEffect : IComponent
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;
    public EntityHandle invoker;
    public EntityHandle scrollRef;
    public AssetId<SpellConfig> spellConfig;
}

/// <summary>Marks the second effect of a spell that has two.</summary>
public partial struct SubSpellEffect : IComponent;
