using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>A box of the object's scale.</summary>
public sealed class BoxGizmo : Gizmo
{
    public override void Draw(GizmoPen pen)
    {
        if (IsWanted(pen, Object.Position))
            pen.Box(Object.Position, this.WorldSize, Quaternion.Identity, Color);
    }
}

public sealed class SphereGizmo : Gizmo
{
    public float Radius { get; init; } = 0.05f;

    public override void Draw(GizmoPen pen)
    {
        if (IsWanted(pen, Object.Position))
            pen.Sphere(Object.Position, Radius, Color);
    }
}

public sealed record GizmoColorData(string[] Layers, Color Color);

/// <summary>A box of the object's scale, in the first colour whose entry names the object's layer; without one, nothing.</summary>
public sealed class ColliderGizmo(params GizmoColorData[] colors) : Gizmo
{
    public override void Draw(GizmoPen pen)
    {
        if (IsWanted(pen, Object.Position) && Array.Find(colors, entry => entry.Layers.Contains(Object.Layer)) is { } found)
            pen.Box(Object.Position, this.WorldSize, Quaternion.Identity, found.Color);
    }
}

internal static class GizmoScale
{
    extension(Gizmo gizmo)
    {
        public Vector3 WorldSize => gizmo.Object.LocalScale * (gizmo.Object.Parent?.WorldScale ?? 1);
    }
}
