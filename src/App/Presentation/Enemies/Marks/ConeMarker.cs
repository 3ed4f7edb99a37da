using Cairnfall.Stage;

namespace Cairnfall.App;

/// Where a blow to the front will fall, along the marker's own way.
public sealed class ConeMarker : GroundWarning
{
    protected override MarkShape Shape => MarkShape.Cone;

    /// Degrees from side to side, and units. Girth: how thick those are whom it can hit; the mark counts where they stand.
    public void Setup(float angle, float range, float girth)
        => (Mark.Angle, Mark.Radius, Mark.Margin) = (angle, range, girth);
}
