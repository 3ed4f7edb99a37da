using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// Shows a figure's face and body to the match's camera, which looks down from the south and would see little but hair and hats: the
/// body leans away from it, and the head turns to it, over the shoulder if need be.
/// </summary>
public sealed class CameraFacing
{
    /// <summary>In degrees, like all angles here.</summary>
    private const float BodyLean = 14, HeadLean = 15;

    /// <summary>
    /// A figure that turns its back to the camera, give or take this angle, keeps looking over the same shoulder. If it aims, that is
    /// the right one, since every aiming pose opens the chest to that side.
    /// </summary>
    private const float SameShoulder = 22;

    /// <summary>The least and the most that the face looks up: if the figure faces the camera, and if it turns its back to it.</summary>
    private static readonly Vector2 chinAhead = new(18, 45), chinAway = new(15, 25);

    /// <summary>Lerp rates per second.</summary>
    private const float TurnRate = 12.5f, FadeRate = 10;

    private readonly float turnShare;
    private readonly SceneObject figure, overhead;
    private readonly Vector3 overheadPlace;
    private readonly Audience audience;
    private float shoulder = 1;

    /// <summary>
    /// The angle from the direction of the camera to that of the face, positive to the right. The head keeps it while the body turns
    /// below, so a hero who turns round does not show the back of the head on the way.
    /// </summary>
    private float face;

    /// <summary>The head turns by `turnShare` of the angle between the figure's way and the camera.</summary>
    public CameraFacing(SceneObject figure, float turnShare)
    {
        this.turnShare = turnShare;
        this.figure = figure;
        var skin = figure.Get<SkinnedRenderer>()!;
        skin.Audience = audience = new Audience(skin.Bones.Index("head")) { BodyLean = BodyLean, HeadLean = HeadLean };
        overhead = figure.Children.First(child => child.Name == "Overhead");
        overheadPlace = overhead.LocalPosition;
    }

    /// <summary>Call it every frame, after the figure has turned. `isWanted` is false while it lies on the ground or dances.</summary>
    public void Advance(bool isWanted, bool isAiming)
    {
        var way = Vector3.Transform(-Vector3.UnitZ, Quaternion.Inverse(figure.Rotation));
        // The angle from the direction of the camera to that of the figure, positive to the right.
        var body = Angles.Degrees(MathF.Atan2(-way.X, way.Z));
        var step = MathF.IEEERemainder((1 - turnShare) * OverShoulder(body, isAiming) - face, 360);
        face += step * Math.Clamp(TurnRate * Show.Clock.Delta, 0, 1);
        var chin = Vector2.Lerp(chinAhead, chinAway, MathF.Max(0, -way.Z));
        audience.Way = way;
        audience.Strength = float.Lerp(audience.Strength, isWanted ? 1 : 0, Math.Clamp(FadeRate * Show.Clock.Delta, 0, 1));
        audience.Turn = MathF.IEEERemainder(face - body, 360);
        audience.Chin = (chin.X, chin.Y);
        overhead.LocalPosition = Vector3.Transform(overheadPlace, audience.Lean(BodyLean));
    }

    /// <summary>Returns the angle `body`, but beyond 180 degrees if the figure still looks over the other shoulder.</summary>
    private float OverShoulder(float body, bool isAiming)
    {
        if (MathF.Abs(body) < 180 - SameShoulder)
            shoulder = MathF.CopySign(1, body);
        else if (isAiming)
            shoulder = -1;
        return body * shoulder < 0 ? body + 360 * shoulder : body;
    }
}
