using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A camera. It looks along its object's forward direction and draws while it is enabled.</summary>
public sealed class CameraView : Behaviour
{
    /// <summary>The vertical field of view, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Half the view's height in units, for an orthographic camera; 0 means perspective.</summary>
    public float OrthographicSize { get; set; }
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 200;

    /// <summary>A name to find the camera by, also while it is disabled: "MainCamera", "CampCamera".</summary>
    public string Tag { get; set; } = "MainCamera";

    /// <summary>Lower ones draw first.</summary>
    public int Order { get; set; }

    /// <summary>Null draws into the window.</summary>
    public CameraPicture? Picture { get; init; }

    /// <summary>Null: the scene's sunlight. With a light of its own nothing fades outside the play area.</summary>
    public Daylight? Light { get; set; }

    /// <summary>Where shadows and lamps are centred; null: the ground in the middle of the picture.</summary>
    public Vector3? Focus { get; set; }

    /// <summary>Draws over the previous camera's picture instead of clearing it.</summary>
    public bool KeepsBackground { get; set; }

    public static CameraView? Main => WithTag("MainCamera");

    public static CameraView? WithTag(string tag)
    {
        foreach (var camera in Show.Scenes.FindAll<CameraView>(inactive: true))
        {
            if (camera.Tag == tag)
                return camera;
        }
        return null;
    }

    /// <summary>World to camera space: x right, y up, z ahead.</summary>
    public Matrix4x4 View
    {
        get
        {
            var stand = Matrix4x4.CreateFromQuaternion(Object.Rotation) * Matrix4x4.CreateTranslation(Object.Position);
            return Matrix4x4.Invert(stand, out var view) ? view : Matrix4x4.Identity;
        }
    }

    public Vector3 ToCameraSpace(Vector3 world) => Vector3.Transform(world, View);
    public Vector3 FromCameraSpace(Vector3 seen) => Object.Position + Vector3.Transform(seen, Object.Rotation);

    /// <summary>x and y from 0 (lower left) to 1, z the depth in units: negative behind the camera.</summary>
    public Vector3 ToViewport(Vector3 world)
    {
        var seen = ToCameraSpace(world);
        var (halfWidth, halfHeight) = HalfSize(OrthographicSize > 0 ? 1 : MathF.Max(1e-5f, MathF.Abs(seen.Z)));
        return new Vector3(0.5f + 0.5f * seen.X / halfWidth, 0.5f + 0.5f * seen.Y / halfHeight, seen.Z);
    }

    /// <summary>Whether any part of the sphere is in view.</summary>
    public bool Sees(Vector3 centre, float radius) => new Frustum(this).Sees(centre, radius);

    /// <summary>The point on the level ground under a viewport point; null above the horizon.</summary>
    public Vector3? OnGround(Vector2 viewport, float height = 0)
    {
        var (halfWidth, halfHeight) = HalfSize(1);
        var across = new Vector3((viewport.X * 2 - 1) * halfWidth, (viewport.Y * 2 - 1) * halfHeight, 0);
        var flat = OrthographicSize > 0;
        var from = flat ? FromCameraSpace(across) : Object.Position;
        var along = Vector3.Transform(flat ? Vector3.UnitZ : across + Vector3.UnitZ, Object.Rotation);
        var steps = (height - from.Y) / along.Y;
        return float.IsFinite(steps) && steps > 0 ? from + along * steps : null;
    }

    internal Matrix4x4 Projection
    {
        get
        {
            var flat = OrthographicSize > 0;
            var (halfWidth, halfHeight) = HalfSize(1);
            return Projections.Make(halfWidth, halfHeight, Near, Far, !flat);
        }
    }

    private (float Width, float Height) HalfSize(float depth)
    {
        var half = OrthographicSize > 0 ? OrthographicSize : MathF.Tan(Angles.Radians(FieldOfView) / 2) * depth;
        var size = Picture?.Size ?? Show.Canvases.ScreenSize;
        return (half * (size.X / size.Y), half);
    }

    protected internal override void OnEnabled() => DrawList.Here.Cameras.Add(this);
    protected internal override void OnDisabled() => DrawList.Here.Cameras.Remove(this);
}
