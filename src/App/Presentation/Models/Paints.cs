/*
 * Names the colours, packed as 0xRRGGBB, that models hand to the sculptor's inks and glows, often
 * as a light tone with its shade. Files import them with using static, so a colour changed here
 * changes in every model that names it.
 */
namespace Cairnfall.App.Presentation;

/// <summary>The colours of the world. The ground is duller than anything that can hurt or be picked up.</summary>
internal static class Paints
{
    public const uint Bone = 0xF6EAD0, BoneShade = 0xB79E7C, Socket = 0x2A2036, DeadCloth = 0x8350B0,
        DeadClothShade = 0x4C2F66, DeadEye = 0xFF8A2E;
    public const uint Blue = 0x2E77D3, Navy = 0x1F4E96, Red = 0xD8343F, DeepRed = 0x7F1F33, Leaf = 0x4FA85A,
        DeepLeaf = 0x2E6E44, Cream = 0xF7E7C4;
    public const uint Skin = 0xF7C59A, SkinShade = 0xE09A72, Hair = 0x8E4A26, Eye = 0x2A1F3A, Leather = 0x9A6238, DarkLeather = 0x6E4327;
    /// <summary>
    /// The mail's shoulders pair Steel with IronShade, so a new IronShade alters more than the iron
    /// parts.
    /// </summary>
    public const uint Wood = 0xC48A50, WoodShade = 0x8E582E, DarkWood = 0x5A3621,
        Iron = 0xB4BED0, IronShade = 0x5F6880, Steel = 0xE6EEF9, SteelShade = 0xA9C4E6;
    public const uint Gold = 0xFFC652, GoldShade = 0xD98E2B, Rock = 0xB2B6C4, RockShade = 0x74768A, Moss = 0x8FB86A;
    public const uint Turquoise = 0x2FB3A3, DeepTurquoise = 0x17706E, Spirit = 0x7CFFE4, Ochre = 0xE8A33C, OchreShade = 0xA8642A;
    public const uint Flame = 0xFFB347, FlameCore = 0xFFF0A0, White = 0xFFFFFF;
}
