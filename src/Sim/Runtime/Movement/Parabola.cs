namespace Cairnfall.Sim;

/// <summary>The arc of jumps and thrown things.</summary>
public static class Parabola
{
    /// <summary>t runs from 0 at the start to 1 at the end; in the middle the arc is as high as its height.</summary>
    public static FixedVec3 GetProgress(FixedVec3 start, FixedVec3 end, Fixed height, Fixed t)
    {
        var place = FixedVec3.Lerp(start, end, t);
        var steep = height * 4;
        return place with { Y = place.Y + (-steep * t * t + steep * t) };
    }
}

public static class Ease
{
    /// <summary>Slow at first, and ever faster.</summary>
    public static Fixed InCubic(Fixed t) => t * (t * t);
}
