using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A camera and a turntable far below the world, out of other cameras' sight. Each new rig is offset from the last.</summary>
public sealed class RenderTextureRig : Behaviour
{
    /// <summary>In world units.</summary>
    private const float Depth = -2000, Apart = 100;

    public static readonly Template Plain = new("Preview", root => BuildPlain(root));

    private SceneObject? currentTarget;

    public required CameraView Camera { get; init; }
    public required SceneObject Container { get; init; }

    /// <summary>The builder of Plain, for templates that add to it.</summary>
    public static RenderTextureRig BuildPlain(SceneObject root)
    {
        root.Position = new Vector3(PerShow<Rigs>.Current.Count++ * Apart, Depth, 0);
        var eye = new SceneObject("Camera", root) { LocalPosition = new Vector3(0, 1.1f, 4), LocalRotation = Angles.Euler(0, 180, 0) };
        return root.Add(new RenderTextureRig
        {
            Camera = eye.Add(new CameraView
            {
                Tag = "Preview",
                FieldOfView = 36,
                Far = 20,
                Picture = new CameraPicture(),
                Light = Daylight.Portrait.Turned(180),
            }),
            Container = new SceneObject("Container", root),
        });
    }

    /// <summary>Destroys the previous target.</summary>
    public void SetTarget(SceneObject target)
    {
        currentTarget?.Destroy();
        currentTarget = target;
        Container.LocalRotation = Quaternion.Identity;
        target.SetParent(Container);
        target.LocalPosition = Vector3.Zero;
        target.LocalRotation = Quaternion.Identity;
    }

    protected override void OnEnabled() => Container.LocalRotation = Quaternion.Identity;

    protected override void OnDestroyed() => Camera.Picture!.Dispose();

    private sealed class Rigs
    {
        public int Count { get; set; }
    }
}
