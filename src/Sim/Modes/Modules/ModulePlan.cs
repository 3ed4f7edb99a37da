namespace Cairnfall.Sim;

/// <summary>
/// What a module's file says, read once: the match makes colliders, ground and entities of it, the application scenery and
/// views. Places are in the module: x 0 is the middle, z 0 the near edge, y 0 the ground.
/// </summary>
public sealed class ModulePlan
{
    private readonly CellKind[] cells;

    internal ModulePlan(string name, int columns, CellKind[] cells)
    {
        Name = name;
        Columns = columns;
        this.cells = cells;
    }

    /// <summary>For example "std-fallen-orchard". Also seeds the module's random scenery.</summary>
    public string Name { get; }

    public required ModuleTypeEnum Type { get; init; }
    public required ModuleLook Look { get; init; }

    // In cells.
    public int Columns { get; }
    public int Rows => cells.Length / Columns;

    /// <summary>Row 0 is the nearest, column 0 the leftmost.</summary>
    public CellKind this[int column, int row] => cells[column + row * Columns];

    // The middles of the two doorways, on the edge. A start has no entrance: there it is the middle of the near edge.
    public required IntVector3 Entrance { get; init; }
    public required IntVector3 Exit { get; init; }

    /// <summary>Neighbouring cells of one kind, put together into few large boxes.</summary>
    public IReadOnlyList<MapSolid> Solids => field ??= MapSolids.Of(this);

    /// <summary>In the order in which the match numbers its map entities.</summary>
    public required IReadOnlyList<MapThing> Things { get; init; }

    public required IReadOnlyList<MapSpawner> Spawners { get; init; }
    public required IReadOnlyList<MapRoom> Rooms { get; init; }
    public required IReadOnlyList<FixedVec3> HeroPlaces { get; init; }

    /// <summary>The near left corner of a cell.</summary>
    public FixedVec3 CornerOf(int column, int row) => new(2 * column - Columns, 0, 2 * row);

    /// <summary>Whether the way through this place is only one cell wide, across or along the map.</summary>
    public bool IsNarrowAt(FixedVec3 place)
    {
        var (column, row) = (((int)place.X + Columns) / 2, (int)place.Z / 2);
        return (IsSolid(column - 1, row) && IsSolid(column + 1, row)) || (IsSolid(column, row - 1) && IsSolid(column, row + 1));
    }

    private bool IsSolid(int column, int row) =>
        column < 0 || column >= Columns || row < 0 || row >= Rows || this[column, row] >= CellKind.Water;
}

/// <summary>The scenery theme of a module, spelled as in its file.</summary>
public enum ModuleLook { meadow, woods, heights }

/// <summary>What covers a cell. The first three kinds are walkable.</summary>
public enum CellKind { Grass, Path, Planks, Water, Fence, Boulder, Cliff, Edge }

/// <summary>A box that stands on the ground and never moves.</summary>
public readonly record struct MapSolid(CellKind Kind, FixedVec3 Near, FixedVec3 Far);

/// <summary>Something that becomes an entity of the map.</summary>
public sealed record MapThing(string Template, FixedVec3 Place)
{
    /// <summary>Override the template's components, or are added to them.</summary>
    public ComponentTemplate[] Components { get; init; } = [];

    /// <summary>Seconds by which a vent burns later than the module's first row of vents.</summary>
    public Fixed PhaseDelay { get; init; }
}

public sealed record MapSpawner(CastLine Who, FixedVec3 Place)
{
    /// <summary>Local id, or -1 outside of rooms.</summary>
    public int Room { get; init; } = -1;

    /// <summary>Local id of the trigger that wakes the enemies, or -1 when they start awake.</summary>
    public int Trigger { get; init; } = -1;
}

/// <summary>One line of a module's cast: a letter of the picture and the enemies that it stands for.</summary>
public sealed record CastLine(char Letter, CastRole Role, List<EnemySpawnWaveData> Entries)
{
    /// <summary>Seconds until a timed spawner begins.</summary>
    public (int Min, int Max) Start { get; init; }

    public IEnumerable<SimEnemySpawnType> Kinds => Entries.SelectMany(entry => entry.types);
    public bool HasBoss => Kinds.Any(kind => kind.id is NpcId.TrollBoss or NpcId.FrogBossContainer);
}

/// <summary>When a spawner's enemies appear: with the module, with a room's waves, or on a timer.</summary>
public enum CastRole { Present, Waves, Timed }

/// <summary>A locked area between its two gates.</summary>
public sealed record MapRoom(LockedAreaData Rules, int EntranceRow);
