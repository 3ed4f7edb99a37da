namespace Cairnfall.Sim;

/// The component shared by all entities that a cast creates. The spell's own component is on the same entity.
public partial struct SpellEffect : IComponent
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;
    public EntityHandle invoker;
    public EntityHandle scrollRef;
    public AssetId<SpellConfig> spellConfig;
}

/// Marks the second effect of a spell that has two.
public partial struct SubSpellEffect : IComponent;
