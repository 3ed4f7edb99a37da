using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The effects of a modifier: one while it lasts, one when it ends.</summary>
public sealed record ModifierVFXData(ModifierType ModifierType, CharacterHandleType HandleType)
{
    public VFXPool ActivatedVFXPool { get; init; } = new(null);
    public VFXPool DeactivatedVFXPool { get; init; } = new(null);

    /// <summary>True: the effect stays until the modifier ends. False: it releases itself.</summary>
    public bool ReleaseOnDeactivated { get; init; } = true;
}

/// <summary>Owns the effect pools of the match's scene; idle instances are its children.</summary>
public sealed class VFXProvider : Singleton<VFXProvider>
{
    private readonly Dictionary<ModifierType, ModifierVFXData> modifierVFXs = ModifierEffects.All();
    private readonly Dictionary<CommonVFXType, VFXPool> commonVFXs = Pools(CommonEffects.All);
    private readonly Dictionary<PerkVFXType, VFXPool> perkVFXs = Pools(PerkEffects.All);

    // These return null for a type without an effect.
    public ModifierVFXData? GetModifierVFXData(ModifierType type) => modifierVFXs.GetValueOrDefault(type);
    public VFXPool? GetCommonVFXPool(CommonVFXType type) => commonVFXs.GetValueOrDefault(type);
    public VFXPool? GetPerkVFXPool(PerkVFXType type) => perkVFXs.GetValueOrDefault(type);

    private static Dictionary<T, VFXPool> Pools<T>(Dictionary<T, EffectLook> looks) where T : notnull
        => looks.ToDictionary(look => look.Key, look => new VFXPool(look.Value.ToTemplate()));
}
