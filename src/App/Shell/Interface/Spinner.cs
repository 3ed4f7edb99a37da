using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Turns while something goes on.
public sealed class Spinner : Behaviour
{
    private const float TurnsPerSecond = 0.9f;

    protected override void OnUpdate()
        => Object.LocalRotation *= Quaternion.CreateFromAxisAngle(-Vector3.UnitZ, TurnsPerSecond * MathF.Tau * Show.Clock.UnscaledDelta);
}
