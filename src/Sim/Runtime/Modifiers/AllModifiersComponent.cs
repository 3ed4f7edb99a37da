namespace Cairnfall.Sim;

/// <summary>
/// A character's modifiers: one entry for each type, active or not. Signals are raised in the middle of these operations, and their
/// listeners may change the same component.
/// </summary>
public partial struct AllModifiersComponent : IComponent, ICharacterLifecycle
{
    public EntityHandle owner;
    public SimRandom rng;

    /// <summary>Entries stay when they end, and keep their parameters.</summary>
    [Owned] public FrameDictionaryPtr<ModifierType, ModifierData> modifiersData;
    [Owned] public FrameDictionaryPtr<ModifierType, ModifierResistanceData> resistancesData;

    /// <summary>The modifiers that a hero's death ends. All others are kept for the respawn.</summary>
    private static readonly ModifierType[] EndedByTemporaryDeath =
    [
        ModifierType.AimSlowDown, ModifierType.Stun, ModifierType.LessDamageAfterDashPerk, ModifierType.MovementSpeedAfterDashPerk,
        ModifierType.NullShieldPerk, ModifierType.Immune, ModifierType.SteeringDisabled, ModifierType.HeroRage, ModifierType.IceFreeze,
        ModifierType.DamageReductionForStackingShield,
    ];

    /// <summary>
    /// Replaces a modifier of the same type; modifiers do not stack. A duration of 0 lasts until the modifier is deactivated.
    /// `modifiers.ActivateModifier(frame, ModifierType.IceSlow, 3, (ParameterType.SlowDown, 40));`
    /// </summary>
    public readonly void ActivateModifier(
        Frame frame, ModifierType type, Fixed duration, params ReadOnlySpan<(ParameterType Type, Fixed Value)> parameters)
    {
        if (!Admits(frame, type, duration))
            return;
        var table = frame.AllocateDictionary<ParameterType, Fixed>(8);
        foreach (var (parameter, value) in parameters)
            table.Set(parameter, value);
        Activate(frame, type, duration, table.Ptr);
    }

    /// <summary>Copies the parameters from a frame dictionary, such as a perk's.</summary>
    public readonly void ActivateModifier(
        Frame frame, ModifierType type, Fixed duration, FrameDictionaryPtr<ParameterType, Fixed> parameters)
    {
        if (!Admits(frame, type, duration))
            return;
        var table = frame.AllocateDictionary<ParameterType, Fixed>(8);
        foreach (var parameter in frame.Resolve(parameters))
            table.Set(parameter.Key, parameter.Value);
        Activate(frame, type, duration, table.Ptr);
    }

    public readonly void ActivateModifier(Frame frame, in ModifierTemplate template)
    {
        if (template.Type == ModifierType.None)
            SimLog.LogError(frame, "Modifier data is null. Modifier can't be applied");
        else
            ActivateModifier(frame, template.Type, template.Duration, template.Parameters);
    }

    /// <summary>Raises the signal and the event even when the modifier had already ended.</summary>
    public readonly void DeactivateModifierManually(Frame frame, ModifierType type)
    {
        if (frame.JexResolveDictionary(modifiersData).TryFind(type, out var entry))
            Deactivate(frame, entry);
    }

    public readonly void DeactivateAll(Frame frame)
    {
        foreach (var entry in frame.JexResolveDictionary(modifiersData))
            Deactivate(frame, entry);
        foreach (var resistance in frame.JexResolveDictionary(resistancesData))
            frame.Resolve(resistance.Value.activeResistanceSources).Clear();
    }

    /// <summary>Deactivates the modifiers whose time is over.</summary>
    public readonly void UpdateActiveModifiers(Frame frame)
    {
        foreach (var entry in frame.JexResolveDictionary(modifiersData))
        {
            if (entry.Value.active && entry.Value.timer.IsCountingCompleted(frame))
                Deactivate(frame, entry);
        }
    }

    /// <summary>Restarts the timer with exactly these seconds. Does nothing when the modifier is not active.</summary>
    public readonly void ResetModifierDuration(Frame frame, ModifierType type, Fixed duration)
    {
        if (frame.JexResolveDictionary(modifiersData).TryFind(type, out var entry) && entry.Value.active)
            entry.Value.timer.SetAndStartTimer(frame, duration);
    }

    public readonly void ActivateAimSlowdown(Frame frame, AimSlowdown slowdown) =>
        ActivateAimSlowdown(frame, slowdown.value, slowdown.duration);

    /// <summary>An aim slowdown that is already active keeps its value.</summary>
    public readonly void ActivateAimSlowdown(Frame frame, Fixed value, Fixed duration)
    {
        if (IsModifierActive(frame, ModifierType.AimSlowDown))
            ResetModifierDuration(frame, ModifierType.AimSlowDown, duration);
        else
            ActivateModifier(frame, ModifierType.AimSlowDown, duration, (ParameterType.SlowDown, value));
    }

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => DeactivateAll(frame);

    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity)
    {
        foreach (var type in EndedByTemporaryDeath)
            DeactivateModifierManually(frame, type);
    }

    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    /// <summary>A timed modifier whose duration is scaled to 0 is not applied: a duration of 0 would mean that it never ends.</summary>
    private readonly bool Admits(Frame frame, ModifierType type, Fixed duration)
    {
        // Physics may still report an enemy that died earlier in the tick. A modifier given now would last into its next spawn.
        if (frame.TryGet<PoolObjectComponent>(owner, out var pooled) && !pooled.Value.IsActive)
            return false;
        if (!IsResistanceActive(frame, type))
            return duration <= 0 || duration * GetCombinedModifierDurationMultiplierValue(frame, type) > 0;
        frame.Events.ModifierResisted(owner, type);
        return false;
    }

    private readonly void Activate(Frame frame, ModifierType type, Fixed duration, FrameDictionaryPtr<ParameterType, Fixed> parameters)
    {
        var modifiers = frame.JexResolveDictionary(modifiersData);
        if (modifiers.TryGet(type, out var before) && !before.parameters.IsNull)
            frame.JexFreeDictionary(before.parameters);

        var modifier = new ModifierData { active = true, parameters = parameters };
        duration *= GetCombinedModifierDurationMultiplierValue(frame, type);
        if (duration > 0)
            modifier.timer.SetAndStartTimer(frame, duration);
        modifiers.Set(type, modifier);
        frame.Events.ModifierActivated(owner, type, parameters);
        frame.Signals.ModifierActivated(owner, type);
    }

    private readonly void Deactivate(Frame frame, FrameEntry<ModifierType, ModifierData> entry)
    {
        entry.Value.active = false;
        frame.Events.ModifierDeactivated(owner, entry.Key);
        frame.Signals.ModifierDeactivated(owner, entry.Key);
    }
}
