using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>A spell for the Wizard: a lobbed bomb that freezes the enemies who survive it.</summary>
public partial struct IceBombScroll : IComponent
{
    public Fixed Damage;

    /// <summary>From the template.</summary>
    public AssetId iceBombProjectile;

    /// <summary>No rule reads it.</summary>
    public Fixed delay;
}

/// <summary>No entity carries this tag: the ice bomb is a projectile and needs no effect entity.</summary>
public partial struct IceBombEffect : IComponent;

public sealed class IceBombScrollSystem : GroundSpellScrollSystem<IceBombScroll>
{
    protected override void CalculateParameters(
        Frame frame, SpellConfig config, ref SpellScroll scroll, ref IceBombScroll bomb, Fixed level)
    {
        var numbers = config.parameters.At(level);
        scroll.spellRadius = numbers[Radius];
        scroll.spellRange = numbers[Basic_range];
        bomb.delay = numbers[Delay];
        bomb.Damage = numbers[Damage];
    }

    protected override void Cast(Frame frame, in SpellScroll scroll, in IceBombScroll bomb, FixedVec3 heroPosition, FixedVec3 target)
    {
        var entity = CreateProjectile(frame, scroll, bomb.iceBombProjectile, bomb.Damage);
        if (!frame.TryGet<ProjectileComponent>(entity, out var projectile))
            return;
        frame.Get<SimTransform>(entity).Position = target;
        if (frame.TryGet<BallisticProjectile>(entity, out var ballistic))
            ballistic.Value.radius = scroll.spellRadius;
        projectile.Value.sourcePosition = heroPosition;
        projectile.Value.direction = (target - heroPosition).Normalized;
        projectile.Value.AddModifier(frame, ModifierType.IceFreeze);
        ProjectileFactory.Launch(frame, entity);
    }
}
