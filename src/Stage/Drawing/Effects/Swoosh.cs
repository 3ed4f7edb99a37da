namespace Cairnfall.Stage;

/// The way of a blade through the air: a flat sickle around the object, bright at its edge.
/// Takes _Color and _Alpha.
public sealed class Swoosh : Drawn
{
    /// Of the blade's tip.
    public float Radius { get; set; } = 2;

    /// Where it is widest.
    public float InnerRadius { get; set; } = 0.8f;

    // Degrees from straight ahead, positive to the right: where the air has closed again, and where the blade is.
    public float Tail { get; set; } = -60;
    public float Head { get; set; } = 60;
}
