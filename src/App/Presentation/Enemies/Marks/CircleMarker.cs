using Cairnfall.Stage;

namespace Cairnfall.App;

/// Where something round will happen.
public sealed class CircleMarker : GroundWarning
{
    protected override MarkShape Shape => MarkShape.Circle;

    public void SetRadius(float radius) => Mark.Radius = radius;
}
