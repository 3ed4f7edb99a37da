namespace Cairnfall.Sim;

/// What all projectiles share. The kind's own component lies beside it.
public struct ProjectileComponent : IComponent
{
    public FixedVec3 direction;
    [WorldPosition] public FixedVec3 sourcePosition;
    public EntityHandle invoker;

    /// Only of what a hero's weapon fired.
    public EntityHandle weaponEntity;
    public Fixed level;
    public int damageMask;
    public Fixed damage;
    public Fixed range;
    public AssetId<ProjectileConfig> projectileConfig;

    /// What it does to its victims beside the damage.
    public FrameListPtr<ModifierData> _modifiers;

    /// Units per second; a ballistic projectile falls for 1 / speed seconds.
    public Fixed speed;

    /// Who was hit already: everybody is hit once.
    public FrameHashSetPtr<EntityHandle> damageHistory;
    public DamageType damageType;

    public readonly void AddModifier(Frame frame, ModifierType type) => AddModifier(frame, new ModifierTemplate(type));

    /// Everybody whom it damages gets it.
    public readonly void AddModifier(Frame frame, in ModifierTemplate modifier)
    {
        if (!HasModifierList())
            return;
        var parameters = frame.AllocateDictionary<ParameterType, Fixed>(8);
        foreach (var (type, value) in modifier.Parameters)
            parameters.Set(type, value);
        frame.JexResolveList(_modifiers).Add(
            new ModifierData { type = modifier.Type, duration = modifier.Duration, parameters = parameters.Ptr });
    }

    /// Copies, for one hit.
    public readonly RentedList<ModifierTemplate> GetModifiers(Frame frame)
    {
        var templates = frame.Rent<ModifierTemplate>();
        if (!HasModifierList())
            return templates;
        foreach (ref var modifier in frame.JexResolveList(_modifiers))
        {
            var template = new ModifierTemplate(modifier.type, modifier.duration);
            foreach (var parameter in frame.Resolve(modifier.parameters))
                template.AddParameter(parameter.Key, parameter.Value);
            templates.Add(template);
        }
        return templates;
    }

    public void OnDestroy(Frame frame)
    {
        if (!_modifiers.IsNull)
        {
            foreach (ref var modifier in frame.JexResolveList(_modifiers))
                frame.JexFreeDictionary(modifier.parameters);
            frame.JexFreeList(_modifiers);
        }
        if (!damageHistory.IsNull)
            frame.JexFreeHashSet(damageHistory);
        (_modifiers, damageHistory) = (default, default);
    }

    private readonly bool HasModifierList()
    {
        if (_modifiers.IsNull)
            SimLog.LogError("Modifiers list is a null pointer. This object's lifecycle was wrongly executed!");
        return !_modifiers.IsNull;
    }
}
