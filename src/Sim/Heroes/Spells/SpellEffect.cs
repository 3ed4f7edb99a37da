namespace Cairnfall.Sim;

/// What a cast leaves in the world. The spell's own component lies beside it.
public struct SpellEffect : IComponent
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;
    public EntityHandle invoker;
    public EntityHandle scrollRef;
    public AssetId<SpellConfig> spellConfig;
}

/// Marks the second effect of a spell that has two.
public struct SubSpellEffect : IComponent;
