namespace Cairnfall.Stage;

/// The arc of a blade: a flat crescent around the object, solid at its outer edge. Takes _Color and _Alpha.
public sealed class Swoosh : Drawn
{
    /// The radius of the blade's tip.
    public float Radius { get; set; } = 2;

    /// The inner radius at the crescent's widest point.
    public float InnerRadius { get; set; } = 0.8f;

    // The angles of the arc's tail and of the blade, in degrees from straight ahead, positive to the right.
    public float Tail { get; set; } = -60;
    public float Head { get; set; } = 60;
}
