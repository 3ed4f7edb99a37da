using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// What everything that grows in a module needs: its cells, its look, and luck that is the same in every match.
internal sealed class ModuleBed(ModulePlan plan, SceneObject root)
{
    public const float Cell = 2;

    public ModulePlan Plan => plan;
    public SceneryLook Look { get; } = SceneryLook.Of(plan.Look);
    public Random Luck { get; } = new((int)AssetId.Of(plan.Name).Value);

    /// Outside of the picture everything goes on as at its edge.
    public CellKind this[int column, int row] => plan[Math.Clamp(column, 0, plan.Columns - 1), Math.Clamp(row, 0, plan.Rows - 1)];

    public bool IsWalkable(int column, int row)
        => column >= 0 && column < plan.Columns && row >= 0 && row < plan.Rows && plan[column, row] < CellKind.Water;

    /// On the ground, in the module.
    public Vector3 MiddleOf(int column, int row) => new((column + 0.5f) * Cell - plan.Columns, 0, (row + 0.5f) * Cell);

    /// Up to so far away from a place, in both directions.
    public Vector3 Near(Vector3 place, float reach) => place + new Vector3(Between(-reach, reach), 0, Between(-reach, reach));

    public float Between(float a, float b) => float.Lerp(a, b, Luck.NextSingle());
    public T OneOf<T>(IReadOnlyList<T> choices) => choices[Luck.Next(choices.Count)];

    public void Stand(Model model, Vector3 place, float yaw, float size = 1) => new SceneObject(model.Name, root)
    {
        LocalPosition = place,
        LocalRotation = Angles.Euler(0, yaw, 0),
        LocalScale = new Vector3(size),
    }.Add(new MeshRenderer(model));

    /// For what stands on an object of its own.
    public SceneObject Spot(string name, Vector3 place) => new(name, root) { LocalPosition = place };
}
