using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The base of gizmos that draw the predicted frame.</summary>
public abstract class MatchGizmo : Gizmo
{
    public sealed override void Draw(GizmoPen pen)
    {
        if (KelSimulation.Frame is { } frame)
            Draw(pen, frame);
    }

    protected abstract void Draw(GizmoPen pen, Frame frame);
}

/// <summary>What bots fear: a ring for each danger, and for a moving one the way of its next second.</summary>
public sealed class DangerMarkerGizmos : MatchGizmo
{
    protected override void Draw(GizmoPen pen, Frame frame)
    {
        foreach (var (_, marker, transform) in frame.Each<DangerMarker, SimTransform>())
        {
            var centre = (transform.Value.Position + marker.Value.offset).ToStage();
            if (!IsWanted(pen, centre))
                continue;
            pen.Ring(centre, marker.Value.radius.ToStage(), Color);
            pen.Ray(centre, (marker.Value.direction * marker.Value.speed).ToStage(), Color);
        }
    }
}

/// <summary>The colliders of all entities, triggers in another colour. Of the map's many fixed ones, only those under the mouse.</summary>
public sealed class RuntimeCollidersGizmos : MatchGizmo
{
    private static readonly int Ground = GameLayers.Table.IndexOf("Ground");

    protected override void Draw(GizmoPen pen, Frame frame)
    {
        foreach (var (_, collider, transform) in frame.Each<SimCollider, SimTransform>())
        {
            if (collider.Value.Enabled)
                Outline(pen, collider.Value.Shape, transform.Value, collider.Value.IsTrigger ? Palette.Violet.Light : Palette.Good);
        }
        foreach (var solid in frame.Find<SimMap>(frame.Map)?.Colliders ?? [])
        {
            if (solid.Layer != Ground && pen.IsSelected(solid.Position.ToStage(), solid.Shape.BoundingRadius.ToStage()))
                Outline(pen, solid.Shape, new SimTransform { Position = solid.Position, Rotation = solid.Rotation }, Color.White);
        }
    }

    private static void Outline(GizmoPen pen, in SimShape shape, in SimTransform place, Color color)
    {
        var centre = (place.Position + shape.Center).ToStage();
        if (shape.Kind == ShapeKind.Box)
        {
            pen.Box(centre, 2 * shape.Extents.ToStage(), place.Rotation.ToStage(), color, isSolid: false);
            return;
        }
        var up = Vector3.UnitY * shape.Height.ToStage() / 2;
        pen.Ring(centre - up, shape.Radius.ToStage(), color);
        pen.Ring(centre + up, shape.Radius.ToStage(), color);
    }
}

/// <summary>The path of every walker, and the name of the state or branch that the selected one is in.</summary>
public sealed class JexAIDebugger : MatchGizmo
{
    protected override void Draw(GizmoPen pen, Frame frame)
    {
        foreach (var (entity, path, transform) in frame.FilterAlive<NavPathfinder, SimTransform>())
        {
            var from = transform.Value.Position.ToStage();
            if (IsWanted(pen, from))
                pen.Text(from - Vector3.UnitZ, ThoughtOf(frame, entity));
            for (var corner = path.Value.WaypointIndex; path.Value.IsActive && corner < path.Value.Waypoints.Length; corner++)
                pen.Line(from, from = path.Value.Waypoints[corner].ToStage(), Color);
        }
    }

    private static string ThoughtOf(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<BehaviourTreeAgent>(entity, out var tree))
            return tree.Value.BranchName(frame);
        return frame.TryGet<StateMachineAgent>(entity, out var machine) ? machine.Value.StateName(frame) : "";
    }
}

public sealed class RuntimeNavMeshGizmos : MatchGizmo
{
    private static readonly Color Faint = Color.White.WithAlpha(0.4f);

    public bool DrawBorders { get; set; } = true;
    public bool DrawLinks { get; set; } = true;
    public bool DrawBorderNormals { get; set; }
    public bool DrawTriangleNeighbors { get; set; }
    public bool DrawVertexIds { get; set; }
    public bool DrawTrianglesIds { get; set; }

    protected override void Draw(GizmoPen pen, Frame frame)
    {
        if (frame.GetNavMesh() is not { } mesh)
            return;
        foreach (var border in mesh.Borders)
        {
            if (DrawBorders)
                pen.Line(border.Start.ToStage(), border.End.ToStage(), Palette.Charge.Light);
            if (DrawBorderNormals)
                pen.Ray((border.Start + border.End).ToStage() / 2, border.Normal.ToStage() / 2, Palette.Charge.Light);
        }
        foreach (var link in DrawLinks ? mesh.Links : [])
            pen.Line(link.Start.ToStage(), link.End.ToStage(), Palette.Orange.Full);
        for (var id = 0; DrawVertexIds && id < mesh.Vertices.Length; id++)
            pen.Text(mesh.Vertices[id].Point.ToStage(), $"{id}");
        for (var id = 0; id < mesh.Triangles.Length; id++)
        {
            var centre = mesh.Triangles[id].Center.ToStage();
            if (DrawTrianglesIds)
                pen.Text(centre, $"{id}");
            foreach (var portal in DrawTriangleNeighbors ? mesh.Triangles[id].Portals : [])
                pen.Line(centre, mesh.Triangles[portal.Neighbour].Center.ToStage(), Faint);
        }
    }
}
