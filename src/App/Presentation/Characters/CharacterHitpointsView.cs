using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Shows floating damage numbers over a character.</summary>
public class CharacterHitpointsView : SimulationView<LivingObject>
{
    private CharacterHandles? handles;

    protected override void Initialize(LivingObject component) => handles = Object.Get<CharacterHandles>();

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventObjectDealDamage>(OnObjectDealDamage);
        Listen<EventDodge>(OnDodge);
        Listen<EventModifierResisted>(OnModifierResisted);
        Listen<EventModifierActivated>(OnModifierActivated);
    }

    protected virtual void OnObjectDealDamage(EventObjectDealDamage hit)
    {
        var amount = (hit.damageAmount + hit.details.armorDamageAmount).ToStage();
        if (amount <= 0)
        {
            OnResisted(hit.objectRef);
            return;
        }
        var isHero = IsHero(hit.objectRef);
        var number = CreateHitpointsView().SetDamage(amount, hit.details.isCritical, isHero);
        if (!isHero && hit.details.damageType.IsElemental())
            number.SetElementColor(hit.details.damageType);
        if (!hit.aggressor.IsLocalHeroEntity && !hit.objectRef.IsLocalHeroEntity)
            number.Lessen();
    }

    /// <summary>Creates a number that starts over the head.</summary>
    protected HitpointsView CreateHitpointsView()
    {
        var view = HitpointsView.Create(Object.Position);
        return handles?.Overhead is { } overhead ? view.SetStartY(overhead.Position.Y) : view;
    }

    private static bool IsHero(EntityHandle entity) => KelSimulation.Frame?.Has<Hero>(entity) == true;

    private void OnDodge(EventDodge dodge) => CreateHitpointsView().SetMiss(IsHero(dodge.objectRef));

    private void OnModifierResisted(EventModifierResisted modifier) => OnResisted(modifier.objectRef);

    private void OnResisted(EntityHandle entity) => CreateHitpointsView().SetResisted(IsHero(entity));

    private void OnModifierActivated(EventModifierActivated modifier)
    {
        if (modifier.type == ModifierType.Root)
            CreateHitpointsView().SetRooted(IsHero(modifier.objectRef));
    }
}
