using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The camera of a match: follows its target, looks down from behind and leans to where the target runs or aims.</summary>
public sealed partial class CameraRig : BasicSingleton<CameraRig>
{
    private ICameraTarget? target;
    private Vector3 startPosition;
    private Vector3 currentDynamicOffset;

    /// <summary>The origin of the last shake, which is over when shakeStrength is 0.</summary>
    private Vector3 shakePosition;
    private float shakeStrength;

    // Distances are given for a field of view of 90 degrees; with a narrower one the camera moves back to show the same.
    public float Distance { get; init; } = 9.5f;
    public float StartDistance { get; init; } = 12;

    /// <summary>Degrees from straight above.</summary>
    public float Angle { get; init; } = 38;
    public float Fov { get; init; } = 15;

    /// <summary>Lerp rate per second, like all rates here.</summary>
    public float LerpSpeed { get; init; } = 6;

    /// <summary>From the target to the middle of the picture.</summary>
    public Vector3 Offset { get; init; }
    public bool FreezeY { get; init; }
    public ShakeParams ShakeParams { get; init; } = new();
    public bool Dynamic { get; init; } = true;
    public float DynamicOffsetStrength { get; init; } = 1;
    public float DynamicLerpSpeed { get; init; } = 5;

    /// <summary>Beyond this distance from its goal the camera jumps instead of following.</summary>
    public float TeleportDistance { get; init; } = 5;

    public CameraView Camera { get; private set; } = null!;
    public SceneObject CameraTransform => Camera.Object;

    private float Yaw => Angles.Degrees(MathF.Atan2(Object.Forward.X, Object.Forward.Z));

    /// <summary>Shakes the camera if it is near the position. Strength is 0 to 1; a new shake replaces the running one.</summary>
    public void Shake(Vector3 position, float strength)
    {
        shakePosition = position;
        shakeStrength = Math.Clamp(strength, 0, 1);
        StopRoutines();
        StartRoutine(EndShake());
    }

    protected override void OnWake()
    {
        startPosition = Object.Position;
        Object.Rotation = Angles.Euler(-Angle, 0, 0);
        var eye = new SceneObject("Camera", Object)
        {
            LocalPosition = CalculateCameraDistance(Distance),
            LocalRotation = Angles.Euler(90, 0, 0),
        };
        Camera = eye.Add(new CameraView { FieldOfView = Fov, Far = 120 });
        AppLog.Log($"[CameraRig] CameraRig->Awake Camera.enabled:{Camera.Enabled}");
    }

    /// <summary>Runs late, after all views have moved.</summary>
    protected override void OnLateUpdate()
    {
        if (target?.Transform is not { IsDestroyed: false } followed)
            return;
        LeanToFight(followed);
        var upright = Angles.Euler(-Angle, Yaw, 0);
        var goal = CalculateGoal(followed);
        if (Vector3.Distance(Object.Position, goal) > TeleportDistance)
        {
            Object.Position = goal;
            Object.Rotation = upright;
        }
        else
        {
            // This second call advances the lean again, so it is faster than its rate says.
            goal = CalculateGoal(followed);
            Object.Position = Vector3.Lerp(Object.Position, goal, Step(LerpSpeed));
            Object.Rotation = Quaternion.Lerp(Object.Rotation, upright, Step(LerpSpeed));
        }
        PlaceCamera();
    }

    protected override void OnWorldShifted(Vector3 shift)
    {
        shakePosition += shift;
        glanceAt += shift;
    }

    private static float Step(float rate) => Math.Clamp(rate * Show.Clock.Delta, 0, 1);

    internal Vector3 CalculateCameraDistance(float distance) => new(0, distance * 90 / Fov, 0);

    private Vector3 CalculateTargetPosition(SceneObject followed)
    {
        var place = followed.Position + Vector3.Transform(Offset, Angles.Euler(0, Yaw, 0));
        return FreezeY ? place with { Y = startPosition.Y } : place;
    }

    private Vector3 CalculateGoal(SceneObject followed)
        => CalculateTargetPosition(followed) + CalculateDynamicOffset(followed) + CalculateGlanceOffset(followed);

    /// <summary>Not pure: each call moves the lean towards its goal.</summary>
    private Vector3 CalculateDynamicOffset(SceneObject followed)
    {
        if (!Dynamic)
            return default;
        var ahead = followed.Forward * DynamicOffsetStrength;
        var aim = target!.CurrentAim.Length() > 1e-5f ? Vector3.Normalize(target.CurrentAim) * DynamicOffsetStrength : default;
        var wanted = (target.IsAiming, target.IsMoving) switch
        {
            (true, true) => (ahead + aim) / 2,
            (true, false) => aim,
            (false, true) => ahead,
            _ => default,
        };
        return currentDynamicOffset = Vector3.Lerp(currentDynamicOffset, wanted, Step(DynamicLerpSpeed));
    }

    private void PlaceCamera()
    {
        var goal = CalculateCameraDistance(Distance);
        var place = Vector3.Lerp(CameraTransform.LocalPosition, goal, Step(LerpSpeed));
        if (shakeStrength > 0)
        {
            var off = ShakeParams.OffsetAt(Vector3.Distance(Object.Position, shakePosition), shakeStrength);
            place = place with { X = off.X, Z = off.Y };
        }
        CameraTransform.LocalPosition = place;
        if (Camera.OrthographicSize > 0)
            Camera.OrthographicSize = Distance;
        Camera.FieldOfView = float.Lerp(Camera.FieldOfView, Fov, Step(LerpSpeed));
    }

    private IEnumerable<Wait> EndShake()
    {
        yield return Wait.Seconds(ShakeParams.Duration);
        shakeStrength = 0;
    }
}
