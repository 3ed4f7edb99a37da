namespace Cairnfall.Stage;

public enum MarkShape { Circle, Ring, Cone, Lane, Arrow }

/// The edge style of a ground mark, which tells marks apart without colour.
public enum MarkEdge { Solid, Dashed, Toothed }

/// A shape on the ground with a pale edge that fills from the middle outward: what is inside will be hit.
/// Points along the object's forward direction; the object's scale stretches it.
/// Takes _Color (inside), _ColorB (edge), _Fill or _Progress (0 to 1) and _Alpha.
public sealed class GroundMark : Drawn
{
    public MarkShape Shape { get; set; }
    public MarkEdge Edge { get; set; }

    /// The radius of circles, rings and cones.
    public float Radius { get; set; } = 0.5f;

    /// The hole of a ring.
    public float InnerRadius { get; set; }

    /// A cone's full opening angle, in degrees.
    public float Angle { get; set; } = 90;

    /// The size of lanes and arrows, which begin at the object.
    public float Length { get; set; } = 1;
    public float Width { get; set; } = 1;

    /// From 0 to 1; a warning reaches 1 when its attack lands.
    public float Fill
    {
        get => OwnMaterial.GetFloat("_Fill");
        set => OwnMaterial.Set("_Fill", value);
    }
}
