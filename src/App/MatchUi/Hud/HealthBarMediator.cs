using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Updates a health bar from its entity's events, and polls the entity every second in case an event was missed.
public sealed class HealthBarMediator : HudElementMediator<HealthBarView>
{
    /// In seconds. With a partner, a rollback changes health without an event.
    internal static float CorrectionPeriod => KelSimulation.Game is { IsShared: true } ? 0.2f : 1;

    private float untilCorrection;
    private Fixed shownMaximum;

    protected override void Initialize()
    {
        Listen<EventObjectDealDamage>(FollowDamage);
        Listen<EventHeroHeal>(FollowHealing);
        Listen<EventMovingObjectBeginTeleport>(HideForTeleport);
        Listen<EventMovingObjectFinishTeleport>(ShowAfterTeleport);
        Listen<EventArmorAdded>(FollowArmor);
        Listen<EventHeroRespawned>(FollowRespawn);
        Listen<EventMaxHealthChanged>(FollowMaximum);
        Listen<EventEntityTakenFromPool>(BeginAnew);
        Listen<EventLivingObjectDied>(LeaveTheFallen);
        Listen<EventModifierActivated>(BeginModifier);
        Listen<EventModifierDeactivated>(EndModifier);
        Refresh();
    }

    public override void OnUpdate()
    {
        untilCorrection -= Show.Clock.Delta;
        if (untilCorrection > 0 || !view.EntityRefProxy.HasValue)
            return;
        untilCorrection = CorrectionPeriod;
        if (KelSimulation.Frame is { } frame && frame.TryGet<LivingObject>(EntityRef, out var living)
            && living.Value.MaxHealth != shownMaximum)
            ShowMaximum(living.Value.MaxHealth);
        ShowValues(animate: true);
    }

    private void FollowDamage(EventObjectDealDamage hit) => ShowValues(animate: true);
    private void FollowHealing(EventHeroHeal healing) => ShowHealth(animate: true);
    private void FollowRespawn(EventHeroRespawned respawn) => ShowHealth(animate: true);
    private void FollowArmor(EventArmorAdded armor) => ShowArmor(animate: true);
    private void FollowMaximum(EventMaxHealthChanged health) => ShowMaximum(health.maxHealth);
    private void ShowMaximum(Fixed maximum) => view.SetMaxHealth((shownMaximum = maximum).ToStage());

    private void BeginAnew(EventEntityTakenFromPool taken)
    {
        Refresh();
        ShowValues(animate: true);
        view.ChangeCorruptionValue(0);
    }

    /// Hides a dead enemy's bar, which would clutter a crowd. A dead hero keeps the bar, since a revive is possible.
    private void LeaveTheFallen(EventLivingObjectDied death)
    {
        if (KelSimulation.Frame?.Has<Npc>(EntityRef) == true)
            Switch(false);
    }

    private void BeginModifier(EventModifierActivated modifier)
    {
        if (modifier.type == ModifierType.Immune)
            Switch(false);
        else if (modifier.type == ModifierType.CorruptionElemental && KelSimulation.Frame is { } frame
            && frame.TryGet<CorruptionElemental>(EntityRef, out var corruption) && frame.TryGet<LivingObject>(EntityRef, out var living))
        {
            view.SetMaxCorruption(living.Value.MaxHealth.ToStage());
            view.ChangeCorruptionValue(corruption.Value.healthThreshold.ToStage());
        }
    }

    private void EndModifier(EventModifierDeactivated modifier)
    {
        if (modifier.type == ModifierType.Immune)
            Switch(true);
        else if (modifier.type == ModifierType.CorruptionElemental)
            view.ChangeCorruptionValue(0);
    }

    private void HideForTeleport(EventMovingObjectBeginTeleport teleport) => Switch(false);

    /// The bar returns after the arrival effect.
    private void ShowAfterTeleport(EventMovingObjectFinishTeleport teleport)
        => Show.Tweens.After(teleport.delay.ToStage(), () => Switch(true), unscaled: true);

    private void Refresh()
    {
        if (KelSimulation.Frame is not { } frame)
            return;
        if (frame.TryGet<LivingObject>(EntityRef, out var living))
            ShowMaximum(living.Value.MaxHealth);
        if (frame.TryGet<Armor>(EntityRef, out var armor))
            view.SetMaxArmor(armor.Value.maxArmor.ToStage());
        ShowValues(animate: false);
        Switch(!frame.TryGet<AllModifiersComponent>(EntityRef, out var modifiers)
            || !modifiers.Value.IsModifierActive(frame, ModifierType.Immune));
    }

    private void ShowValues(bool animate)
    {
        ShowHealth(animate);
        ShowArmor(animate);
    }

    private void ShowHealth(bool animate)
    {
        var health = KelSimulation.Frame is { } frame && frame.TryGet<LivingObject>(EntityRef, out var living)
            ? living.Value.CurrentHealth : 0;
        view.ChangeHealthValue(health.ToStage(), animate);
    }

    private void ShowArmor(bool animate)
    {
        var left = KelSimulation.Frame is { } frame && frame.TryGet<Armor>(EntityRef, out var armor) ? armor.Value.armorValue : 0;
        view.ChangeArmorValue(left.ToStage(), animate);
    }

    /// A bar that is switched on is refreshed at once. That of a dead enemy stays off, also if it fell while it arrived.
    private void Switch(bool on)
    {
        if (view.IsDestroyed)
            return;
        var isFallen = KelSimulation.Frame is { } frame && frame.Has<Npc>(EntityRef) && frame.Has<DeadObject>(EntityRef);
        view.Object.Active = on && !isFallen;
        untilCorrection = 0;
    }
}
