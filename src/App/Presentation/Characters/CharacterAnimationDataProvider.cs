using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Base of the views that forward a character's events to its animation and effects.</summary>
public abstract class CharacterAnimationDataProvider<T> : SimulationView<T> where T : unmanaged, IComponent
{
    protected CharacterEffectsController EffectsController => field ??= Object.GetFirstBelow<CharacterEffectsController>()!;

    /// <summary>Shows the modifiers that are already active.</summary>
    protected override void Initialize(T component)
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<AllModifiersComponent>(EntityRef, out var modifiers))
            return;
        foreach (var type in modifiers.Value.GetAllActiveModifiers(frame))
            EffectsController.ActivateModifier(type);
    }

    protected override void SubscribeSimulationListeners()
    {
        if (!EntityRef.IsValid)
            return;
        Listen<EventObjectDealDamage>(HandleDamage);
        Listen<EventModifierActivated>(modifier => EffectsController.ActivateModifier(modifier.type));
        Listen<EventModifierDeactivated>(modifier => EffectsController.DeactivateModifier(modifier.type));
        Listen<EventMaxHealthChanged>(_ => EffectsController.MaxHealthChanged());
        Listen<EventLifeSteal>(steal => EffectsController.LifeSteal(steal.enemyPosition.ToStage()));
        Listen<EventDamageReturned>(blow => EffectsController.DamageReturned(blow.enemyPosition.ToStage()));
        Listen<EventUpdateStackingShield>(shield => EffectsController.StackingShield(shield.damageReduction.ToStage() / 100));
        Listen<EventPerkActivated>(_ => EffectsController.PerkPickUp(EntityRef.IsLocalHeroEntity));
        Listen<EventBrakeShieldStack>(_ => EffectsController.BreakShieldStack());
    }

    /// <summary>A unit vector along the ground; zero when the attacker has no view or stands on the same spot.</summary>
    protected Vector3 AwayFrom(EntityHandle aggressor)
    {
        if (KelEntityViewUpdater.ViewOf(aggressor) is not { } view)
            return default;
        var way = (Object.Position - view.Object.Position) with { Y = 0 };
        return way.LengthSquared() > 1e-4f ? Vector3.Normalize(way) : default;
    }

    private void HandleDamage(EventObjectDealDamage hit)
    {
        var away = AwayFrom(hit.aggressor);
        EffectsController.DealDamage(EntityRef.IsLocalHeroEntity, hit.details, away);
        EffectsController.ThrowBack(away, hit.details);
        HitHold.Land(hit);
    }
}
