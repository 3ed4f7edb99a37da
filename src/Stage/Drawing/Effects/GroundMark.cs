namespace Cairnfall.Stage;

public enum MarkShape { Circle, Ring, Cone, Lane, Arrow }

/// The edge style of a ground mark, which tells marks apart without colour.
public enum MarkEdge { Solid, Dashed, Toothed }

/// A shape on the ground with a pale edge that fills from the middle outward: what is inside will be hit.
/// Points along the object's forward direction; the object's scale stretches it.
/// Takes _Color (inside), _ColorB (edge), _Fill or _Progress (0 to 1) and _Alpha.
public sealed class GroundMark : Drawn
{
    /// The length of Reaches.
    public const int Rays = 48;

    public MarkShape Shape { get; set; }
    public MarkEdge Edge { get; set; }

    /// Lies over all other marks. Its edge also shows faintly through bodies that hide it, except through those with a silhouette.
    public bool ShowsThrough { get; set; }

    /// The radius of circles, rings and cones.
    public float Radius { get; set; } = 0.5f;

    /// The hole of a ring.
    public float InnerRadius { get; set; }

    /// A cone's full opening angle, in degrees.
    public float Angle { get; set; } = 90;

    /// The size of lanes and arrows, which begin at the object.
    public float Length { get; set; } = 1;
    public float Width { get; set; } = 1;

    /// Cuts a circle or cone short: how far it gets in the direction of each ray, in world units. Null if nothing is in its way.
    public float[]? Reaches { get; set; }

    /// From 0 to 1; a warning reaches 1 when its attack lands.
    public float Fill
    {
        get => OwnMaterial.GetFloat("_Fill");
        set => OwnMaterial.Set("_Fill", value);
    }

    /// In degrees from the forward direction; the rays fan out evenly from left to right.
    public float AngleOfRay(int ray) => (Shape == MarkShape.Cone ? Angle : 360) * (ray / (Rays - 1f) - 0.5f);
}
