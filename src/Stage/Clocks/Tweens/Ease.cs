namespace Cairnfall.Stage;

/// From the share of the time to the share of the way. May leave 0..1 on its way.
public delegate float Ease(float t);

public static class Eases
{
    public static readonly Ease Linear = t => t;
    public static readonly Ease OutQuad = t => t * (2 - t);
}
