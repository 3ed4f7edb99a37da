namespace Cairnfall.Sim;

/// Translates the trigger reports of physics into game signals. A report names the trigger's entity first, then the entity inside.
public sealed class CollisionDispatcherSystem : SignalOnlySystem, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter
{
    private static readonly int MapMask = GameLayers.Table.MaskOf("Ground", "BlocksAll", "Wall");
    private static readonly int MechanicMask = GameLayers.Table.MaskOf("HeroTriggeredEnviroMechanic");
    private static readonly int MechanicOrTrapMask = MechanicMask | GameLayers.Table.MaskOf("Traps");

    public void OnTriggerEnter(Frame frame, in Contact contact)
    {
        if (contact.IsStatic)
            EnterMap(frame, contact);
        else
            Enter(frame, contact.Entity, contact.Other);
    }

    private static void EnterMap(Frame frame, in Contact contact)
    {
        if (!LayerUtils.IsLayerIncludedInMask(frame, contact.Layer, MapMask))
            return;
        if (frame.TryGet<SpellEffect>(contact.Entity, out var spell))
            frame.Signals.SpellHitEnvironmentTrigger(contact.Entity, ref spell.Value);
        if (frame.TryGet<ProjectileComponent>(contact.Entity, out var projectile))
            frame.Signals.ProjectileHitEnvironmentTrigger(contact.Entity, ref projectile.Value);
    }

    /// Spells ignore their caster, and projectiles their shooter.
    private static void Enter(Frame frame, EntityHandle entity, EntityHandle other)
    {
        if (frame.Has<LivingObject>(other) && frame.TryGet<Gate>(entity, out var gate))
            frame.Signals.GateTriggerEnter(other, entity, ref gate.Value);
        if (frame.TryGet<SpellEffect>(entity, out var spell) && spell.Value.invoker != other)
            frame.Signals.SpellHitTriggerEnter(entity, ref spell.Value, other);
        if (frame.TryGet<ProjectileComponent>(entity, out var projectile) && frame.Has<Gate>(other))
            frame.Signals.ProjectileHitEnvironmentTrigger(entity, ref projectile.Value);
        else if (frame.Has<ProjectileComponent>(entity) && projectile.Value.invoker != other)
            frame.Signals.ProjectileHitTriggerEnter(entity, ref projectile.Value, other);
        else if (frame.Has<Hero>(other))
            HeroEnters(frame, other, entity);
    }

    /// Raises at most one signal per report: the first that fits.
    private static void HeroEnters(Frame frame, EntityHandle hero, EntityHandle entity)
    {
        if (IsOnLayer(frame, entity, MechanicOrTrapMask) && frame.TryGet<EnviroMechanic>(entity, out var mechanic))
            frame.Signals.HeroTriggeredEnviroMechanicEnter(hero, entity, ref mechanic.Value);
        else if (frame.TryGet<PerkRandomizer>(entity, out var altar))
            frame.Signals.PerkRandomizerTriggerEnter(hero, entity, ref altar.Value);
        else if (frame.TryGet<NpcAggroTrigger>(entity, out var aggro))
            frame.Signals.NpcAggroTriggerEnter(hero, entity, ref aggro.Value);
    }

    public void OnTriggerStay(Frame frame, in Contact contact)
    {
        if (frame.TryGet<SpellEffect>(contact.Entity, out var spell) && spell.Value.invoker != contact.Other)
            frame.Signals.SpellHitTrigger(contact.Entity, ref spell.Value, contact.Other);
    }

    public void OnTriggerExit(Frame frame, in Contact contact)
    {
        var (entity, other) = (contact.Entity, contact.Other);
        if (frame.TryGet<SpellEffect>(entity, out var spell) && spell.Value.invoker != other)
            frame.Signals.ObjectSpellTriggerExit(entity, ref spell.Value, other);
        if (frame.Has<LivingObject>(other) && frame.TryGet<Gate>(entity, out var gate))
            frame.Signals.GateTriggerExit(other, entity, ref gate.Value);
        else if (IsOnLayer(frame, entity, MechanicMask) && frame.TryGet<EnviroMechanic>(entity, out var mechanic))
            frame.Signals.HeroTriggeredEnviroMechanicExit(other, entity, ref mechanic.Value);
    }

    public void OnCollisionEnter(Frame frame, in Contact contact)
    {
        var (entity, other) = (contact.Entity, contact.Other);
        if (frame.Has<SpellEffect>(entity) && frame.Has<Hero>(other))
            frame.Signals.SpellCollideWithHeroEnter(entity, other);
        if (frame.Has<BossComponent>(entity) && frame.Has<DestructibleObject>(other))
            frame.Signals.BossCollideWithDestructible(entity, other);
    }

    private static bool IsOnLayer(Frame frame, EntityHandle entity, int mask) =>
        frame.TryGet<SimCollider>(entity, out var collider) && LayerUtils.IsLayerIncludedInMask(frame, collider.Value.Layer, mask);
}
