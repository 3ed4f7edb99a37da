using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

public readonly record struct ModifierSign(ModifierType Type, Icon Icon, Hue Hue)
{
    private static readonly Hue
        Fire = new(Color.Hex(0xFFC15A), Color.Hex(0xFF7A2E)),
        Ice = new(Color.Hex(0xD6F7FF), Color.Hex(0x7FE3FF)),
        Lightning = new(Color.Hex(0xFFF3A6), Color.Hex(0xFFE14D)),
        Corruption = new(Color.Hex(0xDCC6FF), Color.Hex(0xB98CFF));

    public static readonly ModifierSign[] OfChampions =
    [
        new(ModifierType.Armor, Icons.Shield, Palette.Steel),
        new(ModifierType.FireElementalDamage, Icons.Flame, Fire),
        new(ModifierType.ElectricElementalDamage, Icons.Bolt, Lightning),
        new(ModifierType.IceElementalDamage, Icons.Snow, Ice),
        new(ModifierType.CorruptionElementalDamage, Icons.Drop, Corruption),
    ];

    /// <summary>The status effects that a character can suffer.</summary>
    public static readonly ModifierSign[] OfVictims =
    [
        new(ModifierType.Stun, Icons.Star, Palette.Gold),
        new(ModifierType.Root, Icons.Leaf, Palette.Green),
        new(ModifierType.FireElemental, Icons.Flame, Fire),
        new(ModifierType.IceElemental, Icons.Snow, Ice),
        new(ModifierType.ElectricElemental, Icons.Bolt, Lightning),
        new(ModifierType.CorruptionElemental, Icons.Drop, Corruption),
    ];
}
