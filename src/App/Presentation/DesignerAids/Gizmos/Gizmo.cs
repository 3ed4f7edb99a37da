using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Something that GizmoCanvas draws for developers. "Selected" is what lies under the mouse.</summary>
public abstract class Gizmo : Behaviour
{
    protected static readonly Color Yellow = new(1, 0.92156863f, 0.015686275f, 1);

    public bool OnlyWhenSelected { get; init; } = true;
    public Color Color { get; init; } = Yellow;

    public abstract void Draw(GizmoPen pen);

    protected bool IsWanted(GizmoPen pen, Vector3 place) => !OnlyWhenSelected || pen.IsSelected(place);
}

/// <summary>The box collider of the entity that the object shows.</summary>
public sealed class SimulationBoxColliderGizmo : Gizmo
{
    public override void Draw(GizmoPen pen)
    {
        if (IsWanted(pen, Object.Position) && Object.GetAbove<EntitySceneView>() is { } view && KelSimulation.Frame is { } frame
            && frame.TryGet<SimCollider>(view.EntityRef, out var collider) && collider.Value.Shape is { Kind: ShapeKind.Box } box)
            pen.Box(Object.Position + box.Center.ToStage(), 2 * box.Extents.ToStage(), Object.Rotation, Color);
    }
}

/// <summary>The way through a gate. It is drawn whether selected or not.</summary>
public sealed class DoorGizmo : Gizmo
{
    private static readonly Color Red = new(1, 0, 0, 1);

    /// <summary>Turns the yellow ray round.</summary>
    public bool Invert { get; init; }

    public override void Draw(GizmoPen pen)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, Object.Rotation);
        pen.Ray(Object.Position + Vector3.UnitY, Invert ? -forward : forward, Yellow);
        foreach (var height in (ReadOnlySpan<float>)[0.5f, 0.25f, 0.75f])
            pen.Ray(Object.Position + Vector3.UnitY * height, 3 * forward, Red);
    }
}
