/*
 * Turns a drawn picture into a small running match for navigation tests. The constructor reads the
 * rows, builds cells and mesh from them and starts a frame whose map carries that mesh. Tests add
 * walkers, set targets through Path and call Tick, which runs the navigation system; that system
 * calls back into Legs, which moves the walkers and keeps the records. Cells, the mesh origin and
 * the letter lookup share one layout: x centred on zero, z growing from the near end.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>
/// A place drawn as text, far end first, one sign for 2 × 2 units: # is solid, o a post that reaches 0.6 units from the
/// middle of its cell, everything else grass. Letters name places.
/// </summary>
internal sealed class Yard : IDisposable
{
    public const int Speed = 3;

    private readonly string[] rows;
    private NavCell[]? cells;

    public Yard(string picture)
    {
        // Reversed so that row 0 is the nearest and the row index grows with z. Cells and Columns
        // read this field, so it must be set before the mesh is built.
        rows = [.. picture.Split('\n').Reverse()];
        // Cells are 2 units wide, so starting at -Columns puts the middle of the yard at x = 0.
        Mesh = NavMeshBuilder.Build(Cells, Columns, new FixedVec3(-Columns, 0, 0));
        var assets = new AssetDatabase();
        assets.Add(Map, "yard");
        Frame = Frame.Start(new Match
        {
            Config = new YardConfig { Map = Map.Id },
            Assets = assets,
            Systems = new SystemList([new NavigationSystem(), Legs]),
        });
        Map.NavMesh = Mesh;
    }

    public SimNavMesh Mesh { get; }
    public SimMap Map { get; } = new();
    public Frame Frame { get; }
    public Legs Legs { get; } = new();
    public int Columns => rows[0].Length;

    /// <summary>
    /// Row by row from the near end: cell i is in column i % Columns of row i / Columns. Built once
    /// and then shared, so callers should not change the array.
    /// </summary>
    public NavCell[] Cells => cells ??= [.. rows.SelectMany(row => row).Select(sign => sign switch
    {
        '#' => NavCell.Solid,
        'o' => new NavCell(Fixed.Ratio(6, 10), Fixed.Ratio(6, 10)),
        _ => NavCell.Free,
    })];

    /// <summary>The middle of the cell that a letter stands in.</summary>
    public FixedVec3 this[char place]
    {
        get
        {
            // A letter drawn twice gives the nearest, leftmost one; a letter that is not in the
            // picture makes the next line throw.
            var row = Array.FindIndex(rows, row => row.Contains(place));
            // In a yard 5 wide, column 3 of row 1 gives x = 2 * 3 + 1 - 5 = 2 and z = 3.
            return new FixedVec3(2 * rows[row].IndexOf(place) + 1 - Columns, 0, 2 * row + 1);
        }
    }

    /// <summary>
    /// Creates a walker without a target. Its radius of 0.4 makes two walkers touch at a distance
    /// of 0.8, and mask bits 1 and 2 match the layers of walkers and of the fire in the tests.
    /// </summary>
    public EntityHandle Walker(FixedVec3 position)
    {
        var walker = Frame.Create();
        Frame.Set(walker, new SimTransform { Position = position });
        Frame.Set(walker, new SimCollider { Shape = SimShape.Cylinder(Fixed.Ratio(4, 10), 2), Layer = 1, Enabled = true });
        Frame.Set(walker, new NavAvoidanceAgent { Layer = 1, Mask = 0b110 });
        Frame.Set(walker, new NavPathfinder());
        return walker;
    }

    /// <summary>
    /// Handed out by reference, so that SetTarget or an assignment changes the stored component and
    /// not a copy.
    /// </summary>
    public ref NavPathfinder Path(EntityHandle walker) => ref Frame.Get<NavPathfinder>(walker);
    public ref FixedVec3 Position(EntityHandle walker) => ref Frame.Get<SimTransform>(walker).Position;

    /// <summary>One tick; false when no walker has an active path.</summary>
    public bool Tick()
    {
        Frame.Advance();
        ((TickSystem)Frame.Match.Systems[0]).Update(Frame);
        foreach (var walker in Frame.Each<NavPathfinder>())
        {
            if (walker.Value.IsActive)
                return true;
        }
        return false;
    }

    public void Dispose() => Frame.Dispose();

    private sealed class YardConfig : MatchConfig
    {
        public override void Serialize(SimBitStream stream) { }
    }
}

/// <summary>Moves walkers as navigation says, unless the place is occupied, and records its notifications.</summary>
internal sealed class Legs : SignalOnlySystem, INavigationMove, IWaypointReached, IPathSearchFailed
{
    public List<FixedVec2> Moves { get; } = [];
    public List<WaypointFlags> Waypoints { get; } = [];
    public int Failures { get; private set; }
    public Action<EntityHandle> OnArrival { get; set; } = _ => { };

    public void OnAgentMove(Frame frame, EntityHandle entity, FixedVec2 direction)
    {
        Moves.Add(direction);
        var step = direction * Yard.Speed * frame.DeltaTime;
        // The full step is tried first, then its x part, then its z part, so a walker slides along
        // another instead of sticking to it. If all are refused it stays where it is. The
        // direction has been recorded in any case.
        foreach (var part in (ReadOnlySpan<FixedVec2>)[step, new(step.X, 0), new(0, step.Y)])
        {
            if (TryStep(frame, entity, part.OnGround))
                return;
        }
    }

    private static bool TryStep(Frame frame, EntityHandle entity, FixedVec3 step)
    {
        ref var position = ref frame.Get<SimTransform>(entity).Position;
        foreach (var (other, collider, place) in frame.Each<SimCollider, SimTransform>())
        {
            var room = collider.Value.Shape.Radius + frame.Get<SimCollider>(entity).Shape.Radius;
            var before = FixedVec3.Distance(position, place.Value.Position);
            var after = FixedVec3.Distance(position + step, place.Value.Position);
            // A step is refused just when it ends inside another and also brings the two closer.
            // With radii of 0.4, going from 0.70 to 0.75 is allowed, so walkers that overlap can
            // part. Walls are not checked here; keeping to the mesh is up to navigation.
            if (other != entity && after < room && after < before)
                return false;
        }
        position += step;
        return true;
    }

    public void OnWaypointReached(Frame frame, EntityHandle entity, FixedVec3 waypoint, WaypointFlags flags, ref bool resetAgent)
    {
        Waypoints.Add(flags);
        // OnArrival may set a new target, which happens while the navigation update is still
        // running.
        if (flags == WaypointFlags.Last)
            OnArrival(entity);
    }

    public void OnPathSearchFailed(Frame frame, EntityHandle entity, ref bool resetAgent) => Failures++;
}
