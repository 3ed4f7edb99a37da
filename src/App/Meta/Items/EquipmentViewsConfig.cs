using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// Signs and colours of equipment.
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

    public Icon GetEquipmentTypeIcon(EquipmentType type) => type == EquipmentType.Weapon ? Icons.Sword : Icons.Helmet;

    public Hue GetRarityColor(Rarity rarity) => rarities.GetValueOrDefault(rarity, Palette.Steel);
}
