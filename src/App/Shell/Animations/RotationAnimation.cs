using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Turns its object without end about one of the object's own axes.</summary>
public class RotationAnimation : Behaviour
{
    /// <summary>Degrees per second; negative is clockwise.</summary>
    public float Speed { get; init; }

    public Vector3 Axis { get; init; } = Vector3.UnitZ;

    /// <summary>Keeps turning in a pause.</summary>
    public bool IsUnscaled { get; init; }

    protected override void OnUpdate()
    {
        var seconds = IsUnscaled ? Show.Clock.UnscaledDelta : Show.Clock.Delta;
        Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Axis, Speed * MathF.PI / 180 * seconds);
    }
}

public sealed class LoaderRotationAnimation : RotationAnimation
{
    public LoaderRotationAnimation() => Speed = 1;
}
