namespace Cairnfall.Rooms;

public enum Delivery
{
    /// <summary>Arrives once, and in the order of sending.</summary>
    Reliable,

    /// <summary>May be lost or overtaken; at most Limits.UnreliableMessage bytes.</summary>
    Unreliable,
}
