using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Shows a figure's face and body to the match's camera, which looks down from the south and would see little but hair and hats: the
/// body leans away from it, and the head turns to it, over the shoulder if need be.
public sealed class CameraFacing
{
    // In degrees, like all angles here.
    private const float BodyLean = 14, HeadLean = 15;

    /// This near to straight away, a figure keeps looking over the same shoulder; over the right one if it aims, since every aiming
    /// pose opens the chest to that side.
    private const float SameShoulder = 22;

    /// How far the face looks up, towards the camera and away from it.
    private static readonly Vector2 chinAhead = new(18, 45), chinAway = new(15, 25);

    // Lerp rates per second.
    private const float TurnRate = 40, FadeRate = 10;

    private readonly float turnShare;
    private readonly SceneObject figure, overhead;
    private readonly Vector3 overheadPlace;
    private readonly Audience audience;
    private float shoulder = 1;

    /// The head turns by `turnShare` of the angle between the figure's way and the camera.
    public CameraFacing(SceneObject figure, float turnShare)
    {
        this.turnShare = turnShare;
        this.figure = figure;
        var skin = figure.Get<SkinnedRenderer>()!;
        var head = skin.Bones.Index("head");
        skin.Audience = audience = new Audience(head) { BodyLean = BodyLean, HeadLean = HeadLean };
        overhead = figure.Children.First(child => child.Name == "Overhead");
        overheadPlace = overhead.LocalPosition;
    }

    /// Call it every frame. Whoever lies on the ground or dances for the camera does without.
    public void Advance(bool isWanted, bool isAiming)
    {
        var way = Vector3.Transform(-Vector3.UnitZ, Quaternion.Inverse(figure.Rotation));
        // From the way to the camera to the hero's own, positive to the right.
        var apart = Angles.Degrees(MathF.Atan2(-way.X, way.Z));
        if (MathF.Abs(apart) < 180 - SameShoulder)
            shoulder = apart < 0 ? -1 : 1;
        else if (isAiming)
            shoulder = -1;
        if (apart * shoulder < 0)
            apart += 360 * shoulder;
        var chin = Vector2.Lerp(chinAhead, chinAway, MathF.Max(0, -way.Z));
        audience.Way = way;
        audience.Strength = Approach(audience.Strength, isWanted ? 1 : 0, FadeRate);
        audience.Turn = Approach(audience.Turn, -apart * turnShare, TurnRate);
        audience.Chin = (chin.X, chin.Y);
        overhead.LocalPosition = Vector3.Transform(overheadPlace, audience.Lean(BodyLean));
    }

    private static float Approach(float from, float to, float rate) => float.Lerp(from, to, Math.Clamp(rate * Show.Clock.Delta, 0, 1));
}
