namespace Cairnfall.Sim;

/// <summary>A parsed module file, with the text positions for error messages. Rows and columns count from the near left corner.</summary>
internal sealed class ModuleSheet(ContentFile file)
{
    public ContentFile File { get; } = file;
    public ModuleTypeEnum Type { get; set; }
    public ModuleLook Look { get; set; }

    /// <summary>The nearest row first.</summary>
    public List<PictureRow> Picture { get; } = [];
    public List<RowNote> Notes { get; } = [];
    public List<CastEntry> Cast { get; } = [];
    public List<SawLine> Saws { get; } = [];
    public List<RoomLine> Rooms { get; } = [];

    /// <summary>How many seconds later each further row of fire vents burns.</summary>
    public Fixed FireStep { get; set; }

    public int Columns => Picture[0].Signs.Length;

    /// <summary>Cells outside the picture are solid.</summary>
    public char this[int column, int row] =>
        row >= 0 && row < Picture.Count && column >= 0 && column < Columns ? Picture[row].Signs[column] : '#';

    /// <summary>The module has the heroes' start and a room: it is a whole match, and the rules for chained modules do not apply.</summary>
    public bool IsWholeMatch => Rooms.Count > 0 && RowWith('P') != null;

    /// <summary>False when the heroes start in this module.</summary>
    public bool HasEntrance => Type != ModuleTypeEnum.Start && !IsWholeMatch;

    public IEnumerable<Cell> Cells =>
        from row in Enumerable.Range(0, Picture.Count)
        from column in Enumerable.Range(0, Columns)
        select new Cell(this[column, row], column, row);

    public IEnumerable<(Cell Cell, CastLine Who)> Spawners =>
        from cell in Cells
        let who = WhoIs(cell.Sign)
        where who != null
        select (cell, who.Line);

    public Cell At(int column, int row) => new(this[column, row], column, row);

    /// <summary>The middle of a cell, in module coordinates.</summary>
    public FixedVec3 PlaceOf(Cell cell) => new(2 * cell.Column + 1 - Columns, 0, 2 * cell.Row + 1);

    /// <summary>The x between this column and the next.</summary>
    public int MiddleOf(int column) => 2 * (column + 1) - Columns;

    /// <summary>How many cells next to each other are free to walk on, this one included.</summary>
    public int WidthAt(Cell cell) => 1 + FreeFrom(cell, 1) + FreeFrom(cell, -1);

    public int? RowWith(char sign) => Picture.FindIndex(row => row.Signs.Contains(sign)) is >= 0 and var row ? row : null;

    /// <summary>The left of the two cells through which an edge row is entered; null without a doorway.</summary>
    public int? DoorwayIn(int row) =>
        Enumerable.Range(0, Columns).Where(column => !MapSigns.IsSolid(this[column, row])).Select(column => (int?)column).FirstOrDefault();

    /// <summary>The room that a row belongs to, or null.</summary>
    public RoomLine? RoomAt(int row) => Rooms.Find(room =>
        RowOf(NoteKind.In, room.Id) is >= 0 and var entrance && entrance < row && RowOf(NoteKind.Out, room.Id) > row);

    public bool HasGates(RoomLine room) =>
        RowOf(NoteKind.In, room.Id) is >= 0 and var entrance && RowOf(NoteKind.Out, room.Id) > entrance;

    /// <summary>-1 when there is no such note.</summary>
    public int RowOf(NoteKind kind, int id = 0) => Notes.Find(note => note.Kind == kind && note.Id == id)?.Row ?? -1;

    public CastEntry? WhoIs(char sign) => MapSigns.IsCast(sign) ? Cast.Find(who => who.Line.Letter == sign) : null;

    public void RefuseWhole(string reason) => File.Refuse(1, 1, reason);
    public void Refuse(Cell cell, string reason) => Refuse(cell.Column, cell.Row, reason);
    public void Refuse(int column, int row, string reason) => File.Refuse(Picture[row].Line, column + 1, reason);

    private int FreeFrom(Cell cell, int right)
    {
        var free = 0;
        while (!MapSigns.IsSolid(this[cell.Column + right * (free + 1), cell.Row]))
            free++;
        return free;
    }
}

internal readonly record struct PictureRow(string Signs, int Line);

internal readonly record struct Cell(char Sign, int Column, int Row)
{
    public bool IsSolid => MapSigns.IsSolid(Sign);
}

internal enum NoteKind { In, Out, Start, PerksIn, PerksOut, Wake, Torches, Lesson }

/// <summary>A note beside a row of the picture: a gate, trigger or lesson that spans the row.</summary>
internal sealed record RowNote(NoteKind Kind, int Row, ContentValue At)
{
    public int Id { get; init; }
    public TutorialTriggerId Lesson { get; init; }
    public bool IsGate => Kind <= NoteKind.PerksOut;
}

internal sealed record CastEntry(CastLine Line, ContentValue At);

internal sealed record SawLine(char[] Stops, Fixed Speed, int Level, ContentValue At);

internal sealed record RoomLine(LockedAreaData Rules, ContentValue At)
{
    public int Id => Rules._id;
    public bool IsCapture => Rules.lockedAreaType == LockedAreaType.CaptureObjective;
}
