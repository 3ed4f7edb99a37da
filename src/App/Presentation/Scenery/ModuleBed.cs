using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Shared state for building a module's scenery: its cells, its look, and a random source that is the same in every match.
internal sealed class ModuleBed(ModulePlan plan, ChainPlace chain, SceneObject root)
{
    public const float Cell = 2;

    /// Length of a band along the module, in units. The instances of one band are drawn or culled together.
    private const float Band = 12;

    private readonly Dictionary<(Model Model, int Band), List<Matrix4x4>> sown = [];

    public ModulePlan Plan => plan;
    public ChainPlace Chain => chain;
    public SceneryLook Look { get; } = SceneryLook.Of(plan.Look);
    public Random Luck { get; } = new((int)AssetId.Of(plan.Name).Value);

    /// A meadow start module has a boat landing: water before its first row.
    public bool IsLanding => chain.IsFirst && plan is { Type: ModuleTypeEnum.Start, Look: ModuleLook.meadow };

    /// Cells outside the plan repeat the nearest edge cell.
    public CellKind this[int column, int row] => plan[Math.Clamp(column, 0, plan.Columns - 1), Math.Clamp(row, 0, plan.Rows - 1)];

    /// An open cell has no tall scenery: it can be walked, shot or seen across.
    public bool IsOpen(int column, int row) => this[column, row] is not (CellKind.Cliff or CellKind.Edge);

    /// The cell's centre at ground level, in module space.
    public Vector3 MiddleOf(int column, int row) => new((column + 0.5f) * Cell - plan.Columns, 0, (row + 0.5f) * Cell);

    /// A random point up to `reach` away along x and z.
    public Vector3 Near(Vector3 place, float reach) => place + new Vector3(Between(-reach, reach), 0, Between(-reach, reach));

    public float Between(float a, float b) => float.Lerp(a, b, Luck.NextSingle());
    public T OneOf<T>(IReadOnlyList<T> choices) => choices[Luck.Next(choices.Count)];
    public bool Happens(int percent) => Luck.Next(100) < percent;

    public void Stand(Model model, Vector3 place, float yaw, float size = 1) => new SceneObject(model.Name, root)
    {
        LocalPosition = place,
        LocalRotation = Angles.Euler(0, yaw, 0),
        LocalScale = new Vector3(size),
    }.Add(new MeshRenderer(model));

    /// Adds an instance of a small, frequent model, with random size and rotation.
    public void Sow(Model model, Vector3 place)
    {
        var key = (model, (int)MathF.Floor(place.Z / Band));
        if (!sown.TryGetValue(key, out var places))
            sown[key] = places = [];
        places.Add(Matrix4x4.CreateScale(Between(0.8f, 1.2f)) * Matrix4x4.CreateRotationY(Between(0, MathF.Tau))
            * Matrix4x4.CreateTranslation(place));
    }

    public void ShowSown()
    {
        foreach (var ((model, _), places) in sown)
            Spot(model.Name, default).Add(new Scatter(model, [.. places]));
    }

    /// Creates a scene object for a prop that is not instanced.
    public SceneObject Spot(string name, Vector3 place) => new(name, root) { LocalPosition = place };
}
