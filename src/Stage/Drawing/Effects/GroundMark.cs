namespace Cairnfall.Stage;

public enum MarkShape { Circle, Ring, Cone, Lane, Arrow }

/// <summary>The edge style of a ground mark, which tells marks apart without colour.</summary>
public enum MarkEdge { Solid, Dashed, Toothed }

/// <summary>
/// A shape on the ground with a pale edge that fills from the middle outward: what is inside will be hit.
/// Points along the object's forward direction; the object's scale stretches it.
/// Takes _Color (inside), _ColorB (edge), _Fill or _Progress (0 to 1) and _Alpha.
/// </summary>
public sealed class GroundMark : Drawn
{
    /// <summary>The length of Reaches.</summary>
    public const int Rays = 48;

    public MarkShape Shape { get; set; }
    public MarkEdge Edge { get; set; }

    /// <summary>Lies over other marks. Its edge also shows faintly through bodies that hide it, unless they have a silhouette.</summary>
    public bool ShowsThrough { get; set; }

    /// <summary>The radius of circles, rings and cones.</summary>
    public float Radius { get; set; } = 0.5f;

    /// <summary>The hole of a ring.</summary>
    public float InnerRadius { get; set; }

    /// <summary>A cone's full opening angle, in degrees.</summary>
    public float Angle { get; set; } = 90;

    /// <summary>The length of a lane or an arrow, which begins at the object.</summary>
    public float Length { get; set; } = 1;
    public float Width { get; set; } = 1;

    /// <summary>Cuts a circle or cone short: how far each ray gets, in world units. Null if nothing is in the way.</summary>
    public float[]? Reaches { get; set; }

    /// <summary>From 0 to 1; a warning reaches 1 when its attack lands.</summary>
    public float Fill
    {
        get => OwnMaterial.GetFloat("_Fill");
        set => OwnMaterial.Set("_Fill", value);
    }

    /// <summary>In degrees from the forward direction; the rays fan out evenly from left to right.</summary>
    public float AngleOfRay(int ray) => (Shape == MarkShape.Cone ? Angle : 360) * (ray / (Rays - 1f) - 0.5f);
}
