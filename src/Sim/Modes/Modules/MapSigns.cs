namespace Cairnfall.Sim;

/// <summary>The meaning of each character in a module's picture.</summary>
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

    public const string SawTemplate = "things/saw";

    /// <summary>The template of the entity that a sign places; null for ground, spawners, saw stops and starting places.</summary>
    public static string? TemplateOf(char sign) => sign switch
    {
        'C' => "things/crate",
        'H' => "things/health-crate",
        'T' => "things/chest",
        'D' => "things/dummy",
        'B' => "things/barrel",
        'X' => "things/powder-crate",
        'S' => "things/spikes",
        'F' => "things/vent",
        'O' => "things/capture-point",
        'A' => "things/altar",
        'G' => "things/gate",
        _ => null,
    };

    /// <summary>The template of the trigger that a note lays across its row; null for the notes of gates.</summary>
    public static string? TemplateOf(NoteKind note) => note switch
    {
        NoteKind.Wake => "things/wake-row",
        NoteKind.Torches => "things/torch-row",
        NoteKind.Lesson => "things/lesson-row",
        _ => null,
    };

    public static bool IsCast(char sign) => sign is >= 'a' and <= 'z' and not 'o';
    public static bool IsStop(char sign) => sign is >= '1' and <= '9';
    public static bool IsTrap(char sign) => sign is 'S' or 'F' || IsStop(sign);
    public static bool IsKnown(char sign) =>
        GroundOf(sign) != null || TemplateOf(sign) != null || IsCast(sign) || IsStop(sign) || sign == 'P';

    /// <summary>A solid cell is not walkable.</summary>
    public static bool IsSolid(char sign) => GroundOf(sign) >= CellKind.Water;
}
