using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Draws one frame's shapes of the world flat onto the screen, over everything. Its lists are in viewport shares.</summary>
public sealed class GizmoPen
{
    private const int RingSides = 24;

    /// <summary>Half the width of a line, as a share of the screen's height.</summary>
    private const float Thickness = 0.0013f;

    private const float FaceAlpha = 0.16f;

    private CameraView camera = null!;
    private Vector3? pointer;

    public List<(Vector2 A, Vector2 B, Vector2 C, Color Color)> Triangles { get; } = [];
    public List<(Vector2 Place, string Text)> Texts { get; } = [];

    public void Begin(CameraView through)
    {
        camera = through;
        pointer = camera.OnGround(Show.Devices.MousePosition / Show.Canvases.ScreenSize);
        Triangles.Clear();
        Texts.Clear();
    }

    /// <summary>Whether the mouse points at the ground within `radius` units of the place.</summary>
    public bool IsSelected(Vector3 place, float radius = 1.5f)
        => pointer is { } ground && Vector3.Distance(ground, place with { Y = ground.Y }) < radius;

    public void Line(Vector3 from, Vector3 to, Color color)
    {
        if (Project(from) is not { } a || Project(to) is not { } b || a == b)
            return;
        var aspect = new Vector2(Show.Canvases.ScreenSize.X / Show.Canvases.ScreenSize.Y, 1);
        var along = Vector2.Normalize((b - a) * aspect);
        var side = new Vector2(-along.Y, along.X) * Thickness / aspect;
        Quad(a - side, b - side, b + side, a + side, color);
    }

    public void Ray(Vector3 from, Vector3 way, Color color) => Line(from, from + way, color);

    /// <summary>A level circle.</summary>
    public void Ring(Vector3 centre, float radius, Color color)
    {
        for (var side = 0; side < RingSides; side++)
            Line(centre + Around(side) * radius, centre + Around(side + 1) * radius, color);
    }

    public void Sphere(Vector3 centre, float radius, Color color)
    {
        var facing = camera.Object.Rotation;
        Vector3 Rim(int side) => centre + Vector3.Transform(new Vector3(Around(side).X, Around(side).Z, 0), facing) * radius;
        for (var side = 0; side < RingSides; side++)
        {
            Face(centre, Rim(side), Rim(side + 1), centre, color);
            Line(Rim(side), Rim(side + 1), color);
        }
    }

    public void Box(Vector3 centre, Vector3 size, Quaternion rotation, Color color, bool isSolid = true)
    {
        Vector3 Corner(int side, float y)
            => centre + Vector3.Transform(new Vector3(side % 4 is 1 or 2 ? 1 : -1, y, side % 4 < 2 ? -1 : 1) * size / 2, rotation);
        for (var side = 0; side < 4; side++)
        {
            Line(Corner(side, -1), Corner(side + 1, -1), color);
            Line(Corner(side, 1), Corner(side + 1, 1), color);
            Line(Corner(side, -1), Corner(side, 1), color);
            if (isSolid)
                Face(Corner(side, -1), Corner(side + 1, -1), Corner(side + 1, 1), Corner(side, 1), color);
        }
        if (isSolid)
            Face(Corner(0, 1), Corner(1, 1), Corner(2, 1), Corner(3, 1), color);
    }

    public void Text(Vector3 place, string text)
    {
        if (Project(place) is { X: > 0 and < 1, Y: > 0 and < 1 } point)
            Texts.Add((point, text));
    }

    private static Vector3 Around(int side) => new(MathF.Sin(side * MathF.Tau / RingSides), 0, MathF.Cos(side * MathF.Tau / RingSides));

    private void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color)
    {
        if (Project(a) is { } first && Project(b) is { } second && Project(c) is { } third && Project(d) is { } fourth)
            Quad(first, second, third, fourth, color.WithAlpha(color.A * FaceAlpha));
    }

    private void Quad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color color)
    {
        var (low, high) = (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
        if (high.X < 0 || high.Y < 0 || low.X > 1 || low.Y > 1)
            return;
        Triangles.Add((a, b, c, color));
        Triangles.Add((a, c, d, color));
    }

    /// <summary>Null for a point behind the camera.</summary>
    private Vector2? Project(Vector3 world) => camera.ToViewport(world) is var seen && seen.Z > camera.Near ? new(seen.X, seen.Y) : null;
}
