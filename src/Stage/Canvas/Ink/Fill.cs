namespace Cairnfall.Stage;

/// <summary>How a picture shows a share of itself.</summary>
public enum Fill
{
    Whole,

    /// <summary>From the left to the right.</summary>
    Right,

    /// <summary>From below to above.</summary>
    Up,

    /// <summary>Radial, like a clock: the edge runs clockwise from the top as the share falls.</summary>
    Clock,
}
