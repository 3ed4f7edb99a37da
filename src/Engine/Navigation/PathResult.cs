namespace Cairnfall.Engine;

public enum PathResult
{
    Found,
    NoPath,
    BadStart,
    BadEnd,

    /// <summary>A path exists, but has more corners than the buffer holds; the first ones are valid.</summary>
    TooLong,
}
