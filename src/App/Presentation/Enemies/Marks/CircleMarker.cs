using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A circular ground warning, for a blast or a teleport's destination.</summary>
public sealed class CircleMarker : GroundWarning
{
    protected override MarkShape Shape => MarkShape.Circle;

    public void SetLook(Material look) => Mark.Material = look;
    public void SetRadius(float radius) => Mark.Radius = radius;
}
