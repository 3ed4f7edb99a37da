namespace Cairnfall.Sim;

/// <summary>Absorbs damage before health. While any armor is left, its owner cannot be stunned, frozen or set on fire.</summary>
public partial struct Armor : IComponent
{
    public EntityHandle owner;
    public Fixed armorValue;
    public Fixed maxArmor;

    /// <summary>No rule uses it: armor lasts until it is used up.</summary>
    public Timer durationTimer;

    private static readonly ModifierType[] Resistances =
    [
        ModifierType.Stun, ModifierType.IceFreeze, ModifierType.FireElemental, ModifierType.IceElemental,
        ModifierType.ElectricElemental, ModifierType.CorruptionElemental,
    ];

    public readonly Fixed CurrentArmorValue => armorValue;
    public readonly Fixed MaxArmor => maxArmor;
    public readonly bool IsArmorActive => armorValue > 0;

    public void SetupArmor(Frame frame, Fixed armor, Fixed maxArmor)
    {
        this.maxArmor = maxArmor;
        SetCurrentArmorValue(frame, armor);
        frame.Events.ArmorAdded(owner, armorValue, armorValue, maxArmor);
    }

    /// <summary>The resistances come with the first point of armor and go with the last.</summary>
    public void SetCurrentArmorValue(Frame frame, Fixed value)
    {
        var wasActive = IsArmorActive;
        armorValue = Fixed.Clamp(value, 0, maxArmor);
        if (IsArmorActive && !wasActive)
            AddArmorResistances(frame);
        else if (wasActive && !IsArmorActive)
            RemoveArmorResistances(frame);
    }

    /// <summary>Returns the damage that is left for health.</summary>
    public Fixed AbsorbDamage(Frame frame, Fixed damageLeft)
    {
        var removed = Fixed.Min(armorValue, damageLeft);
        SetCurrentArmorValue(frame, armorValue - removed);
        frame.Events.ArmorRemoved(owner, removed, armorValue, maxArmor);
        return damageLeft - removed;
    }

    public readonly void AddArmorResistances(Frame frame)
    {
        if (!frame.TryGet<AllModifiersComponent>(owner, out var modifiers))
            return;
        foreach (var type in Resistances)
            modifiers.Value.ActivateResistance(frame, type, ParameterType.Armor);
    }

    public readonly void RemoveArmorResistances(Frame frame)
    {
        if (!frame.TryGet<AllModifiersComponent>(owner, out var modifiers))
            return;
        foreach (var type in Resistances)
            modifiers.Value.DeactivateResistance(frame, type, ParameterType.Armor);
    }
}
