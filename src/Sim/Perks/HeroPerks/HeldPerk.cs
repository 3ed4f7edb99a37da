namespace Cairnfall.Sim;

/// <summary>A perk of a hero, as its rule sees it: its values, and the parts of the hero that rules change. Valid for one call.</summary>
public readonly struct HeldPerk(Frame frame, Ref<HeroPerksComponent> perks, HeroPerkId id)
{
    public EntityHandle Hero => perks.Entity;

    /// <summary>The perk's value at its level. A rule also stores its state here: `perk[Timestamp] = now`.</summary>
    public Fixed this[ParameterType name]
    {
        get => perks.Value.GetPerkValue(frame, id, name);
        set => perks.Value.SetPerkParameter(frame, id, name, value);
    }

    public PerkConfig Config => frame.GetHeroPerkConfig(id)!;

    /// <summary>The values as the content gives them, whatever the perk's level and whatever the rule has stored.</summary>
    public LevelNumbers Configured => Config.parameters.At(0);

    /// <summary>True once the seconds have passed since the time stored under the name. A stored 0 means that nothing is timed.</summary>
    public bool IsDue(ParameterType timestamp, Fixed seconds) =>
        this[timestamp] is var since && since != 0 && frame.Global.simulationTime >= since + seconds;

    public void Deactivate() => perks.Value.DeactivatePerk(frame, id);

    /// <summary>Applies a modifier that carries all of the perk's values. A duration of 0 lasts until the modifier is removed.</summary>
    public void ApplyModifier(EntityHandle target, ModifierType type, Fixed duration)
    {
        if (frame.TryGet<AllModifiersComponent>(target, out var modifiers))
            modifiers.Value.ActivateModifier(frame, type, duration, perks.Value.GetPerkParameters(frame, id));
    }

    public bool HeroHasModifier(ModifierType type) =>
        frame.TryGet<AllModifiersComponent>(Hero, out var modifiers) && modifiers.Value.IsModifierActive(frame, type);

    public void RemoveHeroModifier(ModifierType type)
    {
        if (frame.TryGet<AllModifiersComponent>(Hero, out var modifiers))
            modifiers.Value.DeactivateModifierManually(frame, type);
    }

    /// <summary>Finds a component of the hero's weapon; false when the weapon is of another kind.</summary>
    public bool TryGetOfWeapon<T>(out Ref<T> component) where T : unmanaged, IComponent =>
        frame.TryGet(frame.TryGet<Hero>(Hero, out var hero) ? hero.Value.weaponRef : EntityHandle.None, out component);
}
