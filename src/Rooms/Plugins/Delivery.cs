namespace Cairnfall.Rooms;

public enum Delivery
{
    /// Arrives once, and in the order of sending.
    Reliable,

    /// May be lost or overtaken; at most Limits.UnreliableMessage bytes.
    Unreliable,
}
