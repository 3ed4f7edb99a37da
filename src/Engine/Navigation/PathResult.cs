namespace Cairnfall.Engine;

public enum PathResult
{
    Found,
    NoPath,
    BadStart,
    BadEnd,

    /// A path exists, but has more corners than the buffer holds; the first ones are valid.
    TooLong,
}
