namespace Cairnfall.Sim;

/// The meaning of each character in a module's picture.
internal static class MapSigns
{
    public static CellKind? GroundOf(char sign) => sign switch
    {
        '.' => CellKind.Grass,
        ',' => CellKind.Path,
        ':' => CellKind.Planks,
        '~' => CellKind.Water,
        '-' => CellKind.Fence,
        'o' => CellKind.Boulder,
        '#' => CellKind.Cliff,
        '%' => CellKind.Edge,
        _ => null,
    };

    // The templates that signs and notes place on the map. A sign without a template leaves plain ground.

    public static string? TemplateOf(char sign) => sign switch
    {
        'C' => "things/crate",
        'H' => "things/health-crate",
        'D' => "things/dummy",
        'G' => "things/gate",
        _ => null,
    };

    public static string? TemplateOf(NoteKind note) => note switch
    {
        NoteKind.Wake => "things/wake-row",
        _ => null,
    };

    public static bool IsCast(char sign) => sign is >= 'a' and <= 'z' and not 'o';
    public static bool IsStop(char sign) => sign is >= '1' and <= '9';
    public static bool IsTrap(char sign) => sign is 'S' or 'F' || IsStop(sign);
    public static bool IsKnown(char sign) => GroundOf(sign) != null || IsCast(sign) || IsStop(sign) || "CHTDBXSFOPAG".Contains(sign);

    /// A solid cell is not walkable.
    public static bool IsSolid(char sign) => GroundOf(sign) >= CellKind.Water;
}
