using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Swarms;

namespace Cairnfall.App.Presentation;

/// <summary>What each status effect looks like.</summary>
public static class ModifierEffects
{
    public static Dictionary<ModifierType, ModifierVFXData> All() => new[]
    {
        While(ModifierType.Stun, CharacterHandleType.Overhead, new(Dizzy)),
        While(ModifierType.Root, CharacterHandleType.Root, Around(Bits.Thorns, 0x8E582E)),
        While(ModifierType.HeroRage, CharacterHandleType.Overhead, new(Tinted(Steam, 0xFF9A8A, 0xE8505B))),
        Glass(ModifierType.NullShieldPerk, size: 1.2f),
        Glass(ModifierType.ShieldedAllyPerk, size: 1.05f),
        While(ModifierType.LessDamageAfterDashPerk, CharacterHandleType.Root, new(Veil)),
        While(ModifierType.MovementSpeedAfterDashPerk, CharacterHandleType.Root, new(Wake)),
        While(ModifierType.Immune, CharacterHandleType.Center, Around(Bits.Bubble, 0xD4D4DC, .25f)),
        While(ModifierType.FireElemental, CharacterHandleType.Center,
            new(Tinted(Drops with { Gravity = -2 }, 0xFFD65A, 0xFF7A2E)) { Aside = .65f }),
        While(ModifierType.IceElemental, CharacterHandleType.Root, new(Tinted(Frost, 0xFFFFFF, 0x9FEBFF))),
        While(ModifierType.IceSlow, CharacterHandleType.Root, new(Tinted(Frost, 0xFFFFFF, 0x7FE3FF))),
        While(ModifierType.IceFreeze, CharacterHandleType.Root, Around(Bits.Ice, 0x9FEBFF, .6f)),
        While(ModifierType.ElectricElemental, CharacterHandleType.Center, new(Tinted(Crackle, 0xFFFFFF, 0xFFE14D)) { Aside = .6f }),
        While(ModifierType.CorruptionElemental, CharacterHandleType.Overhead,
            new(Tinted(Drops with { Gravity = 5 }, 0xCDAAFF, 0x8F62B5)) { Aside = .75f }),
    }.ToDictionary(row => row.ModifierType);

    private static ModifierVFXData While(ModifierType type, CharacterHandleType at, EffectLook look)
        => new(type, at) { ActivatedVFXPool = new VFXPool(look.ToTemplate()) };

    /// <summary>A bubble that shatters at its end.</summary>
    private static ModifierVFXData Glass(ModifierType type, float size) => While(type, CharacterHandleType.Center, new()
    {
        Kind = () => new GlassVFX(), Also = root => GlassVFX.AddParts(root, size),
    }) with
    {
        DeactivatedVFXPool = new VFXPool(new EffectLook(Shards) { Radius = size }.ToTemplate()),
    };

    /// <summary>A mesh that encloses the body.</summary>
    private static EffectLook Around(Model model, uint color, float opacity = 1) => new()
    {
        Also = root =>
        {
            var thing = root.Add(new MeshRenderer(model));
            thing.OwnMaterial.Set("_Color", Color.Hex(color, opacity));
        },
    };
}
