using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>One model or figure of a collage. Angles are degrees; a positive roll is counter-clockwise.</summary>
public sealed record Piece(Action<SceneObject> Build)
{
    private Vector2 Place { get; init; }
    private Vector3 Scale { get; init; } = Vector3.One;
    private Quaternion Facing { get; init; } = Quaternion.Identity;
    private float Roll { get; init; }

    public static Piece Of(Model model) => new(thing => thing.Add(new MeshRenderer(model)));

    public static Piece Of(Figure figure) => new Piece(thing => figure.Stand(thing)).Turned(170);

    public static Piece Sculpted(Action<Sculptor> sculpt) => Of(new Model("Piece", sculpt) { CastsShadow = false });

    public Piece At(float x, float y, float size = 1, float roll = 0)
        => this with { Place = new(x, y), Scale = new Vector3(size), Roll = roll };

    /// <summary>Turns the piece about its upright axis; `tilt` shows more of its top.</summary>
    public Piece Turned(float yaw, float tilt = 0) => this with { Facing = Angles.Euler(-tilt, 0, 0) * Angles.Euler(0, yaw, 0) };

    /// <summary>Copies on a circle around (x, y), each rolled so that its right side points outwards.</summary>
    public Piece[] Around(int copies, float radius, float size, float from = 0, float x = 0, float y = 0)
        => [.. Enumerable.Range(0, copies).Select(i => from + 360f * i / copies).Select(angle
            => At(x + MathF.Cos(Angles.Radians(angle)) * radius, y + MathF.Sin(Angles.Radians(angle)) * radius, size, angle))];

    internal void Stand(SceneObject set, float depth) => Build(new SceneObject("Piece", set)
    {
        LocalPosition = new Vector3(Place, depth), LocalRotation = Angles.Euler(0, 0, Roll) * Facing, LocalScale = Scale,
    });
}
