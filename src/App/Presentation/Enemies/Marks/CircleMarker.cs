using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Where something round will happen: a blast, or somebody who steps out of the air.
public sealed class CircleMarker : GroundWarning
{
    protected override MarkShape Shape => MarkShape.Circle;

    public void SetLook(Material look) => Mark.Material = look;
    public void SetRadius(float radius) => Mark.Radius = radius;
}
