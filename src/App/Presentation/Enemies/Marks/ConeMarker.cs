using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A cone-shaped ground warning along the marker's forward direction. It ends at walls, as every swing does.</summary>
public sealed class ConeMarker : GroundWarning
{
    protected override MarkShape Shape => MarkShape.Cone;

    /// <summary>The full opening angle in degrees, and the range in units.</summary>
    public void Setup(float angle, float range) => (Mark.Angle, Mark.Radius) = (angle, range);

    protected override void OnWake()
    {
        base.OnWake();
        Object.Add<WallShadows>();
    }
}
