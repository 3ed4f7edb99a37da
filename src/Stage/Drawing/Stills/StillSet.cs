using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// The objects and the camera of one still while it waits to be drawn. They stay inactive and are on a draw list of their own,
/// so no other camera sees them.
/// </summary>
internal sealed class StillSet : IDisposable
{
    /// <summary>From the camera to the subject, in units. Without perspective it only has to be clear of everything.</summary>
    private const float Distance = 100;

    private readonly Still still;
    private readonly SceneObject root = new("Still") { Active = false };
    private CameraView? camera;

    public StillSet(Still still)
    {
        this.still = still;
        root.KeepAcrossScenes();
    }

    public DrawList List { get; } = new();

    private IEnumerable<Model> Models => List.Figures.Select(figure => figure.Model)
        .Concat(List.Batches.Select(batch => batch.Model))
        .Concat(List.Scatters.Select(scatter => scatter.Model));

    public void Build()
    {
        var turntable = new SceneObject("Turntable", root) { LocalRotation = Angles.Euler(0, still.Turn, 0) };
        still.Build(new SceneObject("Set", turntable));
        Enlist(turntable);
    }

    /// <summary>Asks every model, so that all are sculpted side by side.</summary>
    public bool IsReady(int quality) => Models.Count(model => !model.IsReady(quality)) == 0;

    /// <summary>Size and outline in pixels of the window; those of the first call stay.</summary>
    public CameraView Aim(Vector2 size, float outline) => camera ??= CreateCamera(size, outline);

    public void Dispose()
    {
        camera?.Picture!.Dispose();
        root.Destroy();
    }

    private CameraView CreateCamera(Vector2 size, float outline)
    {
        var rotation = Angles.Euler(still.Down, 0, 0);
        var (low, high) = Bounds(Quaternion.Conjugate(rotation));
        low.Y += (high.Y - low.Y) * still.Cut;
        var room = Vector2.Max(Vector2.One, size - new Vector2(2 * outline + 2));
        var needed = new Vector2(high.X - low.X, high.Y - low.Y) / room;
        var unitsPerPixel = (still.Cut > 0 ? needed.Y : MathF.Max(needed.X, needed.Y)) / still.Zoom;
        var middle = (low + high) / 2;
        if (still.Cut > 0)
            middle = new Vector3(0, low.Y + size.Y / 2 * unitsPerPixel, middle.Z);
        if (still.Span > 0)
            (middle, unitsPerPixel) = (Vector3.Zero, still.Span / size.Y);
        middle -= new Vector3(still.Shift * size * unitsPerPixel, 0);

        var focus = Vector3.Transform(middle, rotation);
        var stand = new SceneObject("Camera", root) { LocalRotation = rotation };
        stand.LocalPosition = focus - stand.Forward * Distance;
        return stand.Add(new CameraView
        {
            Tag = "Still",
            OrthographicSize = size.Y / 2 * unitsPerPixel,
            Near = Distance / 2,
            Far = Distance * 1.5f,
            Light = still.Light,
            Focus = focus,
            Picture = new CameraPicture { Size = size, Outline = outline },
        });
    }

    private void Enlist(SceneObject thing)
    {
        if (!thing.Active)
            return;
        thing.Get<Animator>()?.StrikePose();
        thing.Get<SkinnedRenderer>()?.Settle();
        foreach (var behaviour in thing.Behaviours.Where(behaviour => behaviour.Enabled))
        {
            if (behaviour is MeshRenderer or SkinnedRenderer or Scatter)
                List.Add((Drawn)behaviour);
            else if (behaviour is Lamp lamp)
                List.Lamps.Add(lamp);
        }
        foreach (var child in thing.Children)
            Enlist(child);
    }

    /// <summary>The box around the subject, along the camera's axes.</summary>
    private (Vector3 Low, Vector3 High) Bounds(Quaternion toCamera)
    {
        var points = List.Figures.SelectMany(PointsOf);
        if (still.Bone is null)
            points = points.Concat(List.Batches.SelectMany(batch => batch.Things).SelectMany(PointsOf));
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var point in points)
        {
            var seen = Vector3.Transform(point, toCamera);
            (low, high) = (Vector3.Min(low, seen), Vector3.Max(high, seen));
        }
        return low.X <= high.X ? (low, high) : throw new InvalidOperationException("The still shows no model.");
    }

    private static IEnumerable<Vector3> PointsOf(MeshRenderer thing)
    {
        var world = thing.Object.World;
        return thing.Model.At(StillStore.Quality).Vertices.Select(vertex => Vector3.Transform(vertex.Position, world));
    }

    private IEnumerable<Vector3> PointsOf(SkinnedRenderer figure)
    {
        var bones = figure.Bones;
        var world = figure.Object.World;
        var framed = still.Bone is null ? -1 : bones.Index(still.Bone);
        return figure.Model.At(StillStore.Quality).Vertices
            .Where(vertex => framed < 0 || HangsOn(bones, vertex.Bone, framed))
            .Select(vertex => Vector3.Transform(vertex.Position - bones.Rest[vertex.Bone], figure.Places[vertex.Bone]))
            .Select(point => Vector3.Transform(point, world));
    }

    private static bool HangsOn(BoneTree bones, int bone, int ancestor)
        => bone == ancestor || bone >= 0 && HangsOn(bones, bones.Parents[bone], ancestor);
}
