namespace Cairnfall.Sim;

/// <summary>Keeps the projectiles of a volley from stacking: a target hit by one is immune to the shooter's others for a moment.</summary>
internal static class ProjectileMemory
{
    private static readonly Fixed Duration = Fixed.Half;

    /// <summary>False when the target is immune. Otherwise writes the shooter into the projectile's memory modifier, if any.</summary>
    public static bool TryRemember(Frame frame, EntityHandle target, EntityHandle invoker, Span<ModifierTemplate> modifiers)
    {
        foreach (ref var modifier in modifiers)
        {
            if (modifier.Type != ModifierType.ProjectileMemory)
                continue;
            if (MemorySuggestToSkipDamage(frame, target, invoker))
                return false;
            modifier = GetProjectileMemoryModifier(invoker);
        }
        return true;
    }

    private static bool MemorySuggestToSkipDamage(Frame frame, EntityHandle target, EntityHandle invoker) =>
        frame.TryGet<AllModifiersComponent>(target, out var modifiers)
        && modifiers.Value.IsModifierActive(frame, ModifierType.ProjectileMemory, out var memory)
        && modifiers.Value.GetModifierValue(frame, memory, ParameterType.Entity) == invoker.Index;

    private static ModifierTemplate GetProjectileMemoryModifier(EntityHandle invoker)
    {
        var memory = new ModifierTemplate(ModifierType.ProjectileMemory, Duration);
        memory.AddParameter(ParameterType.Entity, invoker.Index);
        memory.AddParameter(ParameterType.EntityVersion, invoker.Version);
        return memory;
    }
}
