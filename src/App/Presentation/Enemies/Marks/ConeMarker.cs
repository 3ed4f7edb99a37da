using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Where a blow to the front will fall, along the marker's own way.
public sealed class ConeMarker : GroundWarning
{
    protected override MarkShape Shape => MarkShape.Cone;

    /// Degrees from side to side, and units.
    public void Setup(float angle, float range) => (Mark.Angle, Mark.Radius) = (angle, range);
}
