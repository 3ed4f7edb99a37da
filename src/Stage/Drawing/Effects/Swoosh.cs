namespace Cairnfall.Stage;

/// <summary>The arc of a blade: a flat crescent around the object, solid at its outer edge. Takes _Color and _Alpha.</summary>
public sealed class Swoosh : Drawn
{
    /// <summary>The radius of the blade's tip.</summary>
    public float Radius { get; set; } = 2;

    /// <summary>The inner radius at the crescent's widest point.</summary>
    public float InnerRadius { get; set; } = 0.8f;

    // The angles of the arc's tail and of the blade, in degrees from straight ahead, positive to the right.
    public float Tail { get; set; } = -60;
    public float Head { get; set; } = 60;
}
