namespace Cairnfall.Sim;

public sealed class ActivatePerkCommand : KelSimulationCommand
{
    /// <summary>None declines the altar's offer.</summary>
    public HeroPerkId perkId;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref perkId);

    /// <summary>
    /// Only for a hero with an open offer. One that declined while it still waits at an altar would no longer count as present there, and
    /// the others would never get their offers. PickPerk checks that the perk was offered.
    /// </summary>
    public override bool IsAllowedInCompany(Frame frame, int playerIndex) =>
        frame.TryGet<HeroPerksComponent>(GetPlayerEntity(frame, playerIndex), out var perks) && perks.Value.maxTimeToPickPerk.IsStarted();

    public override void Execute(Frame frame, int playerIndex)
    {
        var hero = GetPlayerEntity(frame, playerIndex);
        if (frame.TryGet<HeroPerksComponent>(hero, out var perks))
            perks.Value.PickPerk(frame, perkId);
        if (frame.TryGet<AllModifiersComponent>(hero, out var modifiers))
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.SteeringDisabled);
    }
}

public sealed class EnableDisableSteeringCommand : KelSimulationCommand
{
    public bool enable;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref enable);

    public override bool IsAllowedInCompany(Frame frame, int playerIndex) => true;

    public override void Execute(Frame frame, int playerIndex)
    {
        if (!frame.TryGet<AllModifiersComponent>(GetPlayerEntity(frame, playerIndex), out var modifiers))
            return;
        if (enable)
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.SteeringDisabled);
        else
            modifiers.Value.ActivateModifier(frame, ModifierType.SteeringDisabled, 0);
    }
}

/// <summary>The one revive of the match.</summary>
public sealed class ReviveHeroCommand : KelSimulationCommand
{
    public override void Serialize(SimBitStream stream) { }

    public override void Execute(Frame frame, int playerIndex)
    {
        var hero = GetPlayerEntity(frame, playerIndex);
        if (!frame.TryGet<LivingObject>(hero, out var living))
            return;
        frame.Global.heroWasRevived = true;
        frame.Global.heroWaitingForRevival = false;
        living.Value.Respawn(frame, hero, 100);
    }
}

/// <summary>The tutorial dashes for the player, whatever charges are left.</summary>
public sealed class CallDashCommand : KelSimulationCommand
{
    public override void Serialize(SimBitStream stream) { }

    public override void Execute(Frame frame, int playerIndex)
    {
        var entity = GetPlayerEntity(frame, playerIndex);
        if (frame.TryGet<Hero>(entity, out var hero) && frame.TryGet<DashAbility>(hero.Value.dashAbilityRef, out var dash)
            && frame.TryGet<SimTransform>(entity, out var transform))
            dash.Value.Cast(frame, transform.Value.Position, transform.Value.Rotation.Forward);
    }
}

public sealed class ChangeSpellCooldownCommand : KelSimulationCommand
{
    /// <summary>In seconds.</summary>
    public Fixed cooldownTime;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref cooldownTime);

    /// <summary>Also shortens a cooldown that is already running.</summary>
    public override void Execute(Frame frame, int playerIndex)
    {
        if (!frame.TryGet<Hero>(GetPlayerEntity(frame, playerIndex), out var hero)
            || !frame.TryGet<SpellScroll>(hero.Value.spellScrollRef, out var scroll))
            return;
        scroll.Value.currentCooldown = cooldownTime;
        scroll.Value.castCooldown.FastForward(Fixed.Max(0, scroll.Value.castCooldown.GetLeftTime(frame) - cooldownTime));
    }
}
