namespace Cairnfall.Stage;

/// How a picture shows a share of itself.
public enum Fill
{
    Whole,

    /// From the left to the right.
    Right,

    /// From below to above.
    Up,

    /// Radial, like a clock: the edge runs clockwise from the top as the share falls.
    Clock,
}
