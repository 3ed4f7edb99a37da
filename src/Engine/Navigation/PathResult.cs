namespace Cairnfall.Engine;

public enum PathResult
{
    Found,
    NoPath,
    BadStart,
    BadEnd,

    /// There is a way, but with more corners than there was room for; the first ones are good.
    TooLong,
}
