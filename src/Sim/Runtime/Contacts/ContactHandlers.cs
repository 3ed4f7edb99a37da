/*
 * Turns contact reports into game signals by looking at the components of the two entities.
 * CollisionDispatcherSystem picks the handler by the kind of contact, and the handler tests
 * component pairs in a fixed order. Apart from their layer masks the handlers keep no state, so
 * each report is judged on its own. Consecutive ifs are independent and one report can raise
 * several signals, whereas a return or an else makes cases exclude each other.
 */
namespace Cairnfall.Sim;

// What each kind of contact report means. Spells ignore their caster, and projectiles their shooter.

internal static class TriggerEnterHandler
{
    private static readonly int MapMask = GameLayers.Table.MaskOf("Ground", "BlocksAll", "Wall");
    private static readonly int MechanicMask = GameLayers.Table.MaskOf("HeroTriggeredEnviroMechanic", "Traps");

    public static void OnStaticTriggerEnter(Frame frame, EntityHandle entity, int staticLayer)
    {
        // Static colliders on other layers end here, so a spell or projectile that enters them
        // raises no signal.
        if (!LayerUtils.IsLayerIncludedInMask(frame, staticLayer, MapMask))
            return;
        if (frame.TryGet<SpellEffect>(entity, out var spell))
            frame.Signals.SpellHitEnvironmentTrigger(entity, ref spell.Value);
        if (frame.TryGet<ProjectileComponent>(entity, out var projectile))
            frame.Signals.ProjectileHitEnvironmentTrigger(entity, ref projectile.Value);
    }

    public static void OnDynamicTriggerEnter(Frame frame, EntityHandle entity, EntityHandle other)
    {
        if (frame.Has<LivingObject>(other) && frame.TryGet<Gate>(entity, out var gate))
            frame.Signals.GateTriggerEnter(other, entity, ref gate.Value);
        // A gate counts as part of the map for projectiles, hence the environment signal. Without
        // the return, the same contact would go on to raise ProjectileHitTriggerEnter with the
        // gate as the victim.
        if (frame.Has<Gate>(other) && frame.TryGet<ProjectileComponent>(entity, out var stopped))
        {
            frame.Signals.ProjectileHitEnvironmentTrigger(entity, ref stopped.Value);
            return;
        }
        if (frame.TryGet<SpellEffect>(entity, out var spell) && spell.Value.invoker != other)
            frame.Signals.SpellHitTriggerEnter(entity, ref spell.Value, other);
        // The else belongs to the whole condition: a hero who touches their own projectile still
        // reaches OnHeroEnter, but a hero hit by someone else's does not.
        if (frame.TryGet<ProjectileComponent>(entity, out var projectile) && projectile.Value.invoker != other)
            frame.Signals.ProjectileHitTriggerEnter(entity, ref projectile.Value, other);
        else if (frame.Has<Hero>(other))
            OnHeroEnter(frame, other, entity);
    }

    /// <summary>Raises at most one signal per report: the first that fits.</summary>
    private static void OnHeroEnter(Frame frame, EntityHandle hero, EntityHandle entity)
    {
        // A mechanic on neither layer fails this test, and the entity is still tried as an altar
        // and then as an aggro trigger.
        if (LayerUtils.IsOnLayer(frame, entity, MechanicMask) && frame.TryGet<EnviroMechanic>(entity, out var mechanic))
            frame.Signals.HeroTriggeredEnviroMechanicEnter(hero, entity, ref mechanic.Value);
        else if (frame.TryGet<PerkRandomizer>(entity, out var altar))
            frame.Signals.PerkRandomizerTriggerEnter(hero, entity, ref altar.Value);
        else if (frame.TryGet<NpcAggroTrigger>(entity, out var aggro))
            frame.Signals.NpcAggroTriggerEnter(hero, entity, ref aggro.Value);
    }
}

/// <summary>Runs in every tick in which the overlap lasts.</summary>
internal static class TriggerHandler
{
    public static void OnDynamicTrigger(Frame frame, EntityHandle entity, EntityHandle other)
    {
        if (frame.TryGet<SpellEffect>(entity, out var spell) && spell.Value.invoker != other)
            frame.Signals.SpellHitTrigger(entity, ref spell.Value, other);
    }
}

internal static class TriggerExitHandler
{
    /// <summary>Leaving a mechanic on the layer "Traps" raises nothing.</summary>
    private static readonly int MechanicMask = GameLayers.Table.MaskOf("HeroTriggeredEnviroMechanic");

    public static void OnDynamicTriggerExit(Frame frame, EntityHandle entity, EntityHandle other)
    {
        if (frame.TryGet<SpellEffect>(entity, out var spell) && spell.Value.invoker != other)
            frame.Signals.ObjectSpellTriggerExit(entity, ref spell.Value, other);
        // A living object that leaves a gate takes this branch, so the mechanic test is skipped
        // even if the gate entity also carries an EnviroMechanic.
        if (frame.Has<LivingObject>(other) && frame.TryGet<Gate>(entity, out var gate))
            frame.Signals.GateTriggerExit(other, entity, ref gate.Value);
        else if (LayerUtils.IsOnLayer(frame, entity, MechanicMask) && frame.TryGet<EnviroMechanic>(entity, out var mechanic))
            frame.Signals.HeroTriggeredEnviroMechanicExit(other, entity, ref mechanic.Value);
    }
}

internal static class CollisionEnterHandler
{
    /// <summary>
    /// The roles are fixed: entity is tested as the spell or boss, other as the hero or
    /// destructible. A report with the hero first and the spell second matches neither test.
    /// </summary>
    public static void OnDynamicCollisionEnter(Frame frame, EntityHandle entity, EntityHandle other)
    {
        if (frame.Has<SpellEffect>(entity) && frame.Has<Hero>(other))
            frame.Signals.SpellCollideWithHeroEnter(entity, other);
        if (frame.Has<BossComponent>(entity) && frame.Has<DestructibleObject>(other))
            frame.Signals.BossCollideWithDestructible(entity, other);
    }
}
