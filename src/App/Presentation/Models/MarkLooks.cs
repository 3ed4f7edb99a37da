using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The materials of ground marks. The edge also tells them apart: solid for enemies, dashed for friends, toothed for traps. Copy a
/// material (OwnMaterial) before filling it.
/// </summary>
public static class MarkLooks
{
    public static readonly Material
        // A warmer red would blend with the grass to the colour of a path.
        Danger = Look(0xFF3842, .52f, 0xFFF1DC),
        Friend = Look(0x5FD0FF, .28f, 0xFFFFFF),
        Spell = Look(0x5FD0FF, .17f, 0xFFFFFF),
        Frost = Look(0xA8E8FF, .22f, 0xFFFFFF),
        Own = Look(0x3FB4FF, .2f, 0x9FEAFF),
        Companion = Look(0xFF8AD0, .16f, 0xFFB4E4),
        Ally = Look(0x2FB3A3, .3f, 0x2A9488),
        Target = Look(0x5FD0FF, .06f, 0xFFFFFF),
        Arrival = Look(0xA468F0, .45f, 0xF0E2FF),
        Pit = Look(0x3E1A96, .48f, 0xE6D0FF),
        Trap = Look(0xFFB02E, .45f, 0x3A2A20);

    private static Material Look(uint inside, float opacity, uint edge)
    {
        var look = new Material();
        look.Set("_Color", Color.Hex(inside, opacity));
        look.Set("_ColorB", Color.Hex(edge));
        return look;
    }
}
