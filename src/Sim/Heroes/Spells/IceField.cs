using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The Wizard's spell: a field that damages the enemies on it and slows each of them once.</summary>
public partial struct IceFieldScroll : IComponent
{
    /// <summary>Seconds until the field begins to act.</summary>
    public Fixed delay;
    public Fixed slowDuration;

    /// <summary>In percent.</summary>
    public Fixed slowValue;
    public DamageOverTime damageOverTime;
}

public partial struct IceFieldEffect : IComponent;

public sealed class IceFieldScrollSystem : GroundSpellScrollSystem<IceFieldScroll>
{
    protected override void CalculateParameters(
        Frame frame, SpellConfig config, ref SpellScroll scroll, ref IceFieldScroll ice, Fixed level)
    {
        var numbers = config.parameters.At(level);
        scroll.spellRadius = numbers[Radius];
        scroll.spellRange = numbers[Basic_range];
        ice.delay = numbers[Delay];
        ice.slowDuration = numbers[SlowDuration];
        ice.slowValue = numbers[SlowDown];
        ice.damageOverTime = new DamageOverTime(config.parameters, level, DamageType.Spell);
    }
}

/// <summary>Turns the effect entity into an area, which deals the damage and destroys the entity at its end.</summary>
public sealed class IceFieldEffectSystem : BaseSpellEffectSystem<IceFieldEffect>
{
    protected override void OnCreated(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref IceFieldEffect own)
    {
        if (!frame.TryGet<SpellScroll>(effect.scrollRef, out var scroll) || !frame.TryGet<IceFieldScroll>(effect.scrollRef, out var ice))
            return;
        transform.Position = effect.targetPosition;
        var area = new DamageOverTimeAOEStruct
        {
            mask = LayerUtils.GetHeroTargetsMask(frame),
            destroyEntity = true,
            delay = ice.Value.delay,
            modifierDuration = ice.Value.slowDuration,
            damageOverTime = ice.Value.damageOverTime,
            shape = SimShape.Sphere(scroll.Value.spellRadius),
        };
        var slow = frame.AllocateDictionary<ParameterType, Fixed>(4);
        slow.Set(SlowDown, ice.Value.slowValue);
        AOEFactory.CreateDamageOverTimeAOE(
            frame, entity, area, new ModifierWithParameters { modifierType = ModifierType.IceSlow, parameters = slow.Ptr });
    }
}
