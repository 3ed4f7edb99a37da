using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A cone-shaped ground warning along the marker's forward direction. It ends at walls, as every swing does.
public sealed class ConeMarker : GroundWarning
{
    protected override MarkShape Shape => MarkShape.Cone;

    /// The full opening angle in degrees, and the range in units.
    public void Setup(float angle, float range) => (Mark.Angle, Mark.Radius) = (angle, range);

    protected override void OnWake()
    {
        base.OnWake();
        Object.Add<WallShadows>();
    }
}
