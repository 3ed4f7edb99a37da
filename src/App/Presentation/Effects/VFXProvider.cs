using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// What a status effect shows while it lasts, and when it ends.
public sealed record ModifierVFXData(ModifierType ModifierType, CharacterHandleType HandleType)
{
    public VFXPool ActivatedVFXPool { get; init; } = new(null);
    public VFXPool DeactivatedVFXPool { get; init; } = new(null);

    /// It stays on the character until the status ends. Otherwise it goes by itself.
    public bool ReleaseOnDeactivated { get; init; } = true;
}

/// All pools of the match's scene. What is idle waits below it.
public sealed class VFXProvider : Singleton<VFXProvider>
{
    private readonly Dictionary<ModifierType, ModifierVFXData> modifierVFXs = ModifierEffects.All();
    private readonly Dictionary<CommonVFXType, VFXPool> commonVFXs = Pools(CommonEffects.All);
    private readonly Dictionary<PerkVFXType, VFXPool> perkVFXs = Pools(PerkEffects.All);

    // None where nothing is to be seen.
    public ModifierVFXData? GetModifierVFXData(ModifierType type) => modifierVFXs.GetValueOrDefault(type);
    public VFXPool? GetCommonVFXPool(CommonVFXType type) => commonVFXs.GetValueOrDefault(type);
    public VFXPool? GetPerkVFXPool(PerkVFXType type) => perkVFXs.GetValueOrDefault(type);

    private static Dictionary<T, VFXPool> Pools<T>(Dictionary<T, EffectLook> looks) where T : notnull
        => looks.ToDictionary(look => look.Key, look => new VFXPool(look.Value.ToTemplate()));
}
