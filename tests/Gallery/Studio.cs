/*
 * Builds the common parts of a gallery page: camera, sunlight, ground, figures, models and signs.
 * Each helper creates its own scene object at world coordinates and keeps no reference to it, so
 * calling one twice gives two objects. Pages that need the object later use the returned component
 * or object.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Helpers for pages: a camera, light, ground, and figures.</summary>
internal static class Studio
{
    /// <summary>The match's camera: 52 degrees down, nearly without perspective.</summary>
    public static CameraView MatchCamera(Vector3 at, float distance = 57) => Camera(at, 52, distance);

    public static CameraView Camera(Vector3 at, float down, float distance)
    {
        var stand = new SceneObject("Camera") { Rotation = Angles.Euler(down, 0, 0) };
        // The rotation must be set first, since Forward comes from it. At 52 degrees and distance
        // 57 the camera ends about 44.9 above and 35.1 behind the point it looks at.
        stand.Position = at - stand.Forward * distance;
        return stand.Add(new CameraView { FieldOfView = 15 });
    }

    public static void Light(Daylight? light = null) => new SceneObject("Sun").Add(new Sunlight(light ?? new Daylight()));

    /// <summary>A picture of cells, far end first: . grass, , path, : paving, ~ water. Its middle is the origin.</summary>
    public static GroundRenderer Ground(string picture, int seed = 3)
    {
        // The lines are reversed because row 0 is the near end. At least one line must hold signs,
        // and all need the same length, as Columns is read from one row and the cells form a
        // single list: ",," above ".." becomes grass, grass, path, path.
        var rows = picture.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Reverse().ToArray();
        var plan = new GroundPlan
        {
            Columns = rows[0].Length,
            Rows = rows.Length,
            Cells = [.. rows.SelectMany(row => row.Select(Kind))],
            Seed = seed,
            Tuft = Plants.Tuft,
        };
        return new SceneObject("Ground") { Position = new Vector3(0, 0, -plan.Length / 2) }.Add(new GroundRenderer(plan));
    }

    /// <summary>Yaw 0 looks away from the camera, 180 into it.</summary>
    public static Animator Stand(Figure figure, float x, float z, float yaw = 180)
    {
        var body = figure.Stand();
        body.Position = new Vector3(x, 0, z);
        body.Rotation = Angles.Euler(0, yaw, 0);
        // Callers get the animator for triggers and reach the body through its Object.
        return body.Get<Animator>()!;
    }

    public static SceneObject Thing(Model model, float x, float z, float yaw = 0, float size = 1)
    {
        var thing = new SceneObject(model.Name) { Position = new Vector3(x, 0, z), LocalScale = new Vector3(size) };
        thing.Rotation = Angles.Euler(0, yaw, 0);
        thing.Add(new MeshRenderer(model));
        return thing;
    }

    public static void Sign(string text, float x, float z, float size = 0.34f)
        => new SceneObject("Sign") { Position = new Vector3(x, 0.1f, z) }.Add(new TextInWorld { Text = text, Size = size });

    private static GroundKind Kind(char sign) => sign switch
    {
        ',' => GroundKind.Path,
        ':' => GroundKind.Paving,
        '~' => GroundKind.Water,
        _ => GroundKind.Grass,
    };
}

/// <summary>Turns its object, so that it is seen from all sides.</summary>
internal sealed class Turning : Behaviour
{
    private const float DegreesPerSecond = 40;

    /// <summary>
    /// The step stands on the left, so the turn is about the world's upright axis even for a tilted
    /// object. Scaled by the frame's time, a full turn takes nine seconds.
    /// </summary>
    protected override void OnUpdate() => Object.Rotation = Angles.Euler(0, DegreesPerSecond * Show.Clock.Delta, 0) * Object.Rotation;
}
