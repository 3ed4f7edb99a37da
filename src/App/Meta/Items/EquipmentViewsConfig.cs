using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

public sealed class EquipmentViewsConfig : AbstractConfig
{
    private static readonly Dictionary<Rarity, Hue> rarities = new()
    {
        [Rarity.Common] = new(Color.Hex(0xB9C3CE), Color.Hex(0x7C8794)),
        [Rarity.Uncommon] = new(Color.Hex(0x7FD98B), Color.Hex(0x3E9B4F)),
        [Rarity.Rare] = new(Color.Hex(0x74B6FF), Color.Hex(0x2F78D0)),
        [Rarity.Epic] = new(Color.Hex(0xB58CFF), Color.Hex(0x7B46D6)),
        [Rarity.Mythic] = new(Color.Hex(0xFF8DB6), Color.Hex(0xD0487C)),
        [Rarity.Legendary] = new(Color.Hex(0xFFC85A), Color.Hex(0xE08A1E)),
        [Rarity.Infinite] = new(Color.Hex(0x7DF0E4), Color.Hex(0x1FA9A3)),
    };

    /// <summary>Stands for an item whose type and hero are not drawn yet.</summary>
    public Icon UniversalItemIcon => ItemStills.Of(HeroId.Warrior, EquipmentType.Weapon, new(0x8FE8FF, 0x3F9EE8, Charm.Shield));

    public static Icon SignOf(EquipmentType type) => type == EquipmentType.Armor ? ItemEffectSigns.Tunic : Icons.Sword;

    /// <summary>The heading over items of one type.</summary>
    public static string HeadingOf(EquipmentType type) => type == EquipmentType.Armor ? "Armor" : "Weapons";

    /// <summary>An item that was just found. Its gems are plain crystal, because its effects are drawn after the match.</summary>
    public Icon GetFoundItemIcon(EquipmentType type, HeroId hero) => ItemStills.Of(hero, type, new(0xF6F0FF, 0xB7A6E6, Charm.Shield));

    /// <summary>The two colours of a rarity's cards. A rarity outside the list takes the nearest.</summary>
    public Hue GetRarityBackground(Rarity rarity) => rarities[(Rarity)Math.Clamp((int)rarity, (int)Rarity.Common, (int)Rarity.Infinite)];

    public Color GetRarityColor(Rarity rarity) => GetRarityBackground(rarity).Light;
}
