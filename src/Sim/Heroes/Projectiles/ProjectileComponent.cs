namespace Cairnfall.Sim;

/// <summary>The component shared by all projectiles. The kind's own component is on the same entity.</summary>
public partial struct ProjectileComponent : IComponent
{
    public FixedVec3 direction;
    [WorldPosition] public FixedVec3 sourcePosition;
    public EntityHandle invoker;

    /// <summary>Set only when a hero's weapon fired the projectile.</summary>
    public EntityHandle weaponEntity;
    public Fixed level;
    public int damageMask;
    public Fixed damage;
    public Fixed range;
    public AssetId<ProjectileConfig> projectileConfig;

    /// <summary>Modifiers applied to each victim.</summary>
    [Owned] public FrameListPtr<ModifierData> _modifiers;

    /// <summary>Units per second; a ballistic projectile falls for 1 / speed seconds.</summary>
    public Fixed speed;

    /// <summary>Targets already hit; a projectile hits each target once.</summary>
    [Owned] public FrameHashSetPtr<EntityHandle> damageHistory;
    public DamageType damageType;

    public readonly void AddModifier(Frame frame, ModifierType type) => AddModifier(frame, new ModifierTemplate(type));

    /// <summary>The modifier is applied to every target that the projectile damages.</summary>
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

    /// <summary>Returns copies, to be used for one hit.</summary>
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

    private readonly bool HasModifierList()
    {
        if (_modifiers.IsNull)
            SimLog.LogError("Modifiers list is a null pointer. This object's lifecycle was wrongly executed!");
        return !_modifiers.IsNull;
    }
}
