using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Reads health, armour and corruption from the frame for the view to animate. Events say when the bar comes and goes.</summary>
public sealed class HealthBarMediator : HudElementMediator<HealthBarView>
{
    private ShownHealth health;

    public override void OnUpdate()
    {
        if (view.EntityRefProxy.HasValue)
            ShowValues(animate: true);
    }

    protected override void Initialize()
    {
        Listen<EventMovingObjectBeginTeleport>(_ => Switch(false));
        Listen<EventMovingObjectFinishTeleport>(ShowAfterTeleport);
        Listen<EventEntityTakenFromPool>(_ => BeginAnew());
        Listen<EventLivingObjectDied>(LeaveTheFallen);
        Listen<EventModifierActivated>(modifier => SwitchIfImmune(modifier.type, false));
        Listen<EventModifierDeactivated>(modifier => SwitchIfImmune(modifier.type, true));
        BeginAnew();
    }

    private void BeginAnew()
    {
        health = default;
        ShowValues(animate: false);
        Switch(KelSimulation.Frame is not { } frame || !frame.TryGet<AllModifiersComponent>(EntityRef, out var modifiers)
            || !modifiers.Value.IsModifierActive(frame, ModifierType.Immune));
    }

    private void ShowValues(bool animate)
    {
        if (KelSimulation.Frame is not { } frame)
            return;
        if (frame.TryGet<LivingObject>(EntityRef, out var living))
            view.SetMaxHealth(living.Value.MaxHealth.ToStage());
        view.ChangeHealthValue(health.Read(frame, EntityRef), animate);
        var hasArmor = frame.TryGet<Armor>(EntityRef, out var armor);
        if (hasArmor)
            view.SetMaxArmor(armor.Value.maxArmor.ToStage());
        view.ChangeArmorValue(hasArmor ? armor.Value.armorValue.ToStage() : 0, animate);
        view.ChangeCorruptionValue(
            frame.TryGet<CorruptionElemental>(EntityRef, out var corruption) ? corruption.Value.healthThreshold.ToStage() : 0);
    }

    /// <summary>Hides a dead enemy's bar, which would clutter a crowd. A dead hero keeps the bar, since a revive is possible.</summary>
    private void LeaveTheFallen(EventLivingObjectDied death)
    {
        if (KelSimulation.Frame?.Has<Npc>(EntityRef) == true)
            Switch(false);
    }

    private void SwitchIfImmune(ModifierType type, bool on)
    {
        if (type == ModifierType.Immune)
            Switch(on);
    }

    /// <summary>The bar returns after the arrival effect.</summary>
    private void ShowAfterTeleport(EventMovingObjectFinishTeleport teleport)
        => Show.Tweens.After(teleport.delay.ToStage(), () => Switch(true));

    /// <summary>The bar of a dead enemy stays off, also if it fell while it arrived.</summary>
    private void Switch(bool on)
    {
        if (view.IsDestroyed)
            return;
        var isFallen = KelSimulation.Frame is { } frame && frame.Has<Npc>(EntityRef) && frame.Has<DeadObject>(EntityRef);
        view.Object.Active = on && !isFallen;
    }
}
