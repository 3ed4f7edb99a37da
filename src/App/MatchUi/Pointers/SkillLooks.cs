using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// How the skills of heroes look on buttons, and how they are aimed.
public static class SkillLooks
{
    private static readonly Template
        Area = Pointer<AreaSkillPointer>(),
        Cone = Pointer<ConeSkillPointer>(),
        Lane = Pointer<DirectionSkillPointer>();

    public static readonly WeaponViewConfig[] Weapons =
    [
        new(WeaponType.SplitBow, Icons.Bow)
            { WeaponConfig = new(AssetId.Of("weapons/split-bow")), BasicPointer = Lane, SpecialPointer = Cone },
        new(WeaponType.HeavySword, Icons.Sword)
            { WeaponConfig = new(AssetId.Of("weapons/heavy-sword")), BasicPointer = Cone, SpecialPointer = Cone },
    ];

    public static readonly SpellViewConfig[] Spells =
    [
        new(SpellId.RainOfArrows, Icons.Bolt)
            { SpellConfig = new(AssetId.Of("spells/rain-of-arrows")), Pointer = Area },
        new(SpellId.Jump, Icons.Foot)
            { SpellConfig = new(AssetId.Of("spells/jump")), Pointer = Area },
    ];

    public static DashViewConfig Dash => new() { DashConfig = new(AssetId.Of("dash/roll")), Pointer = Lane };

    private static Template Pointer<T>() where T : BaseSkillPointer, new() => new(typeof(T).Name, root => root.Add<T>());
}
