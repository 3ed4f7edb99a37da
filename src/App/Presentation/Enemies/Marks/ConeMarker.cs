using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A cone-shaped ground warning along the marker's forward direction.
public sealed class ConeMarker : GroundWarning
{
    protected override MarkShape Shape => MarkShape.Cone;

    /// The full opening angle in degrees, and the range in units.
    public void Setup(float angle, float range) => (Mark.Angle, Mark.Radius) = (angle, range);
}
