namespace Cairnfall.Sim;

public partial struct AllModifiersComponent
{
    public readonly bool IsModifierActive(Frame frame, ModifierType type) => IsModifierActive(frame, type, out _);

    /// <summary>Outputs the stored entry even when the modifier has ended.</summary>
    public readonly bool IsModifierActive(Frame frame, ModifierType type, out ModifierData modifier) =>
        IsModifierActive(frame.JexResolveDictionary(modifiersData), type, out modifier);

    /// <summary>For a caller that asks about many types and resolves modifiersData once.</summary>
    public static bool IsModifierActive(
        FrameDictionary<ModifierType, ModifierData> modifiers, ModifierType type, out ModifierData modifier) =>
        modifiers.TryGet(type, out modifier) && modifier.active;

    public readonly List<ModifierType> GetAllActiveModifiers(Frame frame)
    {
        var active = new List<ModifierType>();
        foreach (var entry in frame.JexResolveDictionary(modifiersData))
        {
            if (entry.Value.active)
                active.Add(entry.Key);
        }
        return active;
    }

    /// <summary>The value of the latest activation, even when it has ended; 0 for a missing parameter.</summary>
    public readonly Fixed GetModifierValue(Frame frame, ModifierType type, ParameterType parameter)
    {
        IsModifierActive(frame, type, out var modifier);
        return GetModifierValue(frame, modifier, parameter);
    }

    public readonly Fixed GetModifierValue(Frame frame, in ModifierData modifier, ParameterType parameter)
    {
        frame.Resolve(modifier.parameters).TryGet(parameter, out var value);
        return value;
    }

    /// <summary>The entity that applied the modifier, if the modifier carries one.</summary>
    public readonly EntityHandle GetEntityRefFromModifiers(Frame frame, ModifierType type) => new(
        (int)GetModifierValue(frame, type, ParameterType.Entity), (int)GetModifierValue(frame, type, ParameterType.EntityVersion));

    public readonly bool IsStunnedOrFrozen(Frame frame) =>
        IsModifierActive(frame, ModifierType.Stun) || IsModifierActive(frame, ModifierType.IceFreeze);

    public readonly bool IsRooted(Frame frame) => IsModifierActive(frame, ModifierType.Root);

    /// <summary>The answer is the same for every skill type.</summary>
    public readonly bool CanUseSkill(Frame frame, SkillType skillType) => !IsStunnedOrFrozen(frame);

    public readonly bool CanMove(Frame frame) => !IsStunnedOrFrozen(frame) && !IsRooted(frame);
}
