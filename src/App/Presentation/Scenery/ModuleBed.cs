using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// A module's scenery while it is laid out: its landscape, a random source that is the same for the same variant, and the
/// instances placed so far. It touches no scene object.
/// </summary>
internal sealed class ModuleBed
{
    public const float Cell = 2;

    /// <summary>Heights in units: what may stand on walkable ground, and what may stand between it and the camera.</summary>
    private const float Knee = 0.45f, Chest = 1.05f;

    /// <summary>What a unit of height hides of the ground behind it, seen from the match's camera.</summary>
    private const float Hidden = 0.78f;

    /// <summary>How far leaves may hang over the border of walkable ground, in units.</summary>
    private const float Overhang = 0.18f;

    private static readonly AssetId Gate = AssetId.Of("things/gate");

    /// <summary>The models of walls, fences and cover, by their cells.</summary>
    private readonly Dictionary<(int Column, int Row), Model> rows = [];

    public ModuleBed(ModuleDress dress)
    {
        Dress = dress;
        var plan = dress.Plan;
        Luck = new Random((int)AssetId.Of(plan.Name).Value + dress.Variant);
        Land = new Landscape(plan, Look, Luck.Next(100));
        Occupied = [.. plan.Things.Select(thing => thing.Place.ToStage()).Select(place => CellAt(place.X, place.Z))];
        Gates = [.. plan.Things.Where(thing => AssetId.Of(thing.Template) == Gate).Select(thing => thing.Place.ToStage())];
    }

    public ModuleDress Dress { get; }
    public ModulePlan Plan => Dress.Plan;
    public SceneryLook Look => Dress.Look;
    public Random Luck { get; }
    public Landscape Land { get; }
    public Dictionary<Model, List<Matrix4x4>> Instances { get; } = [];

    public Vector3[] Gates { get; }

    /// <summary>The cells on which a thing of the plan stands.</summary>
    public HashSet<(int Column, int Row)> Occupied { get; }

    /// <summary>Circles in which nothing grows.</summary>
    public List<(Vector3 Middle, float Radius)> Clearings { get; } = [];

    /// <summary>Lamps, particles and moving parts; each is added below the scenery's object, on the main thread.</summary>
    public List<Action<SceneObject>> LiveParts { get; } = [];

    public float Length => Plan.Rows * Cell;

    public CellKind this[int column, int row] => Land[column, row];

    public bool IsBeside(CellKind kind, int column, int row)
        => this[column - 1, row] == kind || this[column + 1, row] == kind || this[column, row - 1] == kind || this[column, row + 1] == kind;

    /// <summary>The cell's centre at ground level, in module space.</summary>
    public Vector3 MiddleOf(int column, int row) => new((column + 0.5f) * Cell - Plan.Columns, 0, (row + 0.5f) * Cell);

    public (int Column, int Row) CellAt(float x, float z) => ((int)MathF.Floor((x + Plan.Columns) / Cell), (int)MathF.Floor(z / Cell));

    /// <summary>Whether the place is so near a gate that the gate's lantern may hang there.</summary>
    public bool IsBesideGate(Vector3 place) => Array.Exists(Gates, gate => Vector3.Distance(gate, place) < 2 * Cell);

    public bool IsClear(Vector3 place, float reach)
        => !Clearings.Exists(clearing => Vector3.Distance(clearing.Middle, place) < clearing.Radius + reach);

    /// <summary>Whether the plaza paves a cell that is grass in the plan. Towards the rim more and more cells are left out.</summary>
    public bool IsPaved(int column, int row) => Look.Plaza is { } plaza
        && Vector3.Distance(MiddleOf(column, row), plaza.Middle) < plaza.Paved * (1 - 0.45f * Strew.Luck(column * 31 + row * row));

    /// <summary>A random point up to `reach` away along x and z.</summary>
    public Vector3 Near(Vector3 place, float reach) => place + new Vector3(Between(-reach, reach), 0, Between(-reach, reach));

    public float Between(float a, float b) => float.Lerp(a, b, Luck.NextSingle());
    public T OneOf<T>(IReadOnlyList<T> choices) => choices[Luck.Next(choices.Count)];
    public bool Happens(int percent) => Luck.Next(100) < percent;

    /// <summary>
    /// For a cell in a row of walls or fences: one of the choices that repeat least, first its neighbours and then its mirror picture.
    /// </summary>
    public Model NextInRow(Model[] choices, int column, int row) => Next(choices, column, row,
        model => (IsNewInRow(model, column, row) ? 0 : 2) + (IsNewInMirror(model, column, row) ? 0 : 1));

    /// <summary>For a thing that stands alone: like NextInRow, but it also differs from all within three cells if it can.</summary>
    public Model NextAround(Model[] choices, int column, int row) => Next(choices, column, row,
        model => (IsNewInRow(model, column, row) ? 0 : 4) + (IsNewAround(model, column, row) ? 0 : 2)
            + (IsNewInMirror(model, column, row) ? 0 : 1));

    /// <summary>
    /// Whether the model does not stand within three cells yet, so that a stepped wall does not repeat its corner at each step. Rows are
    /// filled from the near end on, so only the nearer ones are searched.
    /// </summary>
    public bool IsNewAround(Model model, int column, int row) => !Enumerable.Range(0, 28)
        .Any(i => rows.GetValueOrDefault((column - 3 + i % 7, row - i / 7)) == model);

    /// <summary>Whether the cell's mirror image has another model: most modules are symmetrical about their middle or a doorway.</summary>
    public bool IsNewInMirror(Model model, int column, int row) => ((int[])[0, Plan.Entrance.X, Plan.Exit.X])
        .All(axis => rows.GetValueOrDefault((Plan.Columns - 1 - column + axis, row)) != model);

    public void Stand(Model model, Vector3 place, float yaw, float size = 1)
    {
        if (!Instances.TryGetValue(model, out var places))
            Instances[model] = places = [];
        places.Add(Transform(place, yaw, size));
    }

    /// <summary>Stands a small, frequent model with random size and rotation, unless the place is in a clearing.</summary>
    public void Sow(Model model, Vector3 place)
    {
        if (IsClear(place, 0.2f))
            Stand(model, place, Between(0, 360), Between(0.8f, 1.15f));
    }

    /// <summary>Stands the model unless it would be in the way or hide a hero.</summary>
    public bool TryStand(Model model, Vector3 place, float yaw, float size = 1)
    {
        var transform = Transform(place, yaw, size);
        foreach (var corner in model.At(0).Vertices)
        {
            var at = Vector3.Transform(corner.Position, transform);
            if ((at.Y > Knee && IsWay(at.X, at.Z)) || (at.Y > Chest && IsWay(at.X, at.Z + at.Y * Hidden)))
                return false;
        }
        Stand(model, place, yaw, size);
        return true;
    }

    private Model Next(Model[] choices, int column, int row, Func<Model, int> repeats)
    {
        var least = choices.Min(repeats);
        return rows[(column, row)] = OneOf(Array.FindAll(choices, model => repeats(model) == least));
    }

    private bool IsNewInRow(Model model, int column, int row)
        => model != rows.GetValueOrDefault((column - 1, row)) && model != rows.GetValueOrDefault((column, row - 1))
            && model != rows.GetValueOrDefault((column - 1, row - 1)) && model != rows.GetValueOrDefault((column + 1, row - 1));

    private static Matrix4x4 Transform(Vector3 place, float yaw, float size)
        => Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Angles.Radians(yaw)) * Matrix4x4.CreateTranslation(place);

    private bool IsWay(float x, float z) => IsWalkable(x - Overhang, z - Overhang) && IsWalkable(x + Overhang, z - Overhang)
        && IsWalkable(x - Overhang, z + Overhang) && IsWalkable(x + Overhang, z + Overhang);

    private bool IsWalkable(float x, float z)
    {
        var (column, row) = CellAt(x, z);
        return Land[column, row] < CellKind.Water;
    }
}
