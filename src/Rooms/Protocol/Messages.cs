using LiteNetLib;

namespace Cairnfall.Rooms;

/// <summary>The framing that client and service share.</summary>
internal static class Messages
{
    public static WireWriter Begin(this WireWriter wire, MessageKind kind) => wire.Clear().Enum(kind);

    /// <summary>A plugin's message that is too long is a fault of its sender's code, and throws.</summary>
    public static WireWriter Plugin(this WireWriter wire, ReadOnlySpan<byte> message, Delivery delivery)
    {
        var isReliable = delivery == Delivery.Reliable;
        ArgumentOutOfRangeException.ThrowIfGreaterThan(message.Length, isReliable ? Limits.ReliableMessage : Limits.UnreliableMessage);
        return wire.Begin(isReliable ? MessageKind.Plugin : MessageKind.PluginUnreliable).Raw(message);
    }

    public static DeliveryMethod MethodOf(ReadOnlySpan<byte> message)
        => message is [(byte)MessageKind.PluginUnreliable, ..] ? DeliveryMethod.Unreliable : DeliveryMethod.ReliableOrdered;

    /// <summary>True if a received message came the way its kind demands, and within that way's size.</summary>
    public static bool IsWellFramed(ReadOnlySpan<byte> message, DeliveryMethod method)
        => !message.IsEmpty
            && method == MethodOf(message)
            && message.Length - 1 <= (method == DeliveryMethod.Unreliable ? Limits.UnreliableMessage : Limits.ReliableMessage);
}
