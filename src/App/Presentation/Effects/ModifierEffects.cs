using Cairnfall.Sim;
using static Cairnfall.App.Swarms;

namespace Cairnfall.App;

/// What status effects show on the body, one line each.
public static class ModifierEffects
{
    public static Dictionary<ModifierType, ModifierVFXData> All() => new[]
    {
        While(ModifierType.Stun, CharacterHandleType.Overhead, new(Dizzy)),
        While(ModifierType.FireElemental, CharacterHandleType.Center, new(Embers)),
        While(ModifierType.HeroRage, CharacterHandleType.Overhead, new(Tinted(Embers, 0xFF8A8A, 0xE8505B))),
    }.ToDictionary(row => row.ModifierType);

    private static ModifierVFXData While(ModifierType type, CharacterHandleType at, EffectLook look)
        => new(type, at) { ActivatedVFXPool = new VFXPool(look.ToTemplate()) };
}
