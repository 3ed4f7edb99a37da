using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Turns its object without end about one of the object's own axes.
public class RotationAnimation : Behaviour
{
    /// Degrees per second; negative is clockwise.
    public float Speed { get; init; }

    public Vector3 Axis { get; init; } = Vector3.UnitZ;

    /// Keeps turning in a pause.
    public bool IsUnscaled { get; init; }

    protected override void OnUpdate()
    {
        var seconds = IsUnscaled ? Show.Clock.UnscaledDelta : Show.Clock.Delta;
        Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Axis, Speed * MathF.PI / 180 * seconds);
    }
}

/// The turning of a busy indicator.
public sealed class LoaderRotationAnimation : RotationAnimation
{
    public LoaderRotationAnimation() => Speed = 1;
}
