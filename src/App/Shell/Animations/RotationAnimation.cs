using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Turns without end about its own forward axis.
public sealed class RotationAnimation : Behaviour
{
    /// Degrees per second; negative is clockwise.
    public float Speed { get; init; }

    /// Keeps turning in a pause.
    public bool IsUnscaled { get; init; }

    protected override void OnUpdate()
    {
        var seconds = IsUnscaled ? Show.Clock.UnscaledDelta : Show.Clock.Delta;
        Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Speed * MathF.PI / 180 * seconds);
    }
}
