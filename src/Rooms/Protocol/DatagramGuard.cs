using System.Net;
using LiteNetLib;
using LiteNetLib.Layers;

namespace Cairnfall.Rooms;

/// <summary>
/// Cuts off a peer whose datagram makes the transport answer or complain more than a few times. One datagram can hold hundreds of
/// pings, which no Allowance sees; answering them all would let a thousand datagrams a second stall the thread.
/// </summary>
internal sealed class DatagramGuard() : PacketLayerBase(extraPacketSizeForLayer: 0)
{
    /// <summary>A sound datagram causes one at most.</summary>
    private const int MostReactions = 4;

    // Per thread, because the library reports its complaints through a static logger.
    [ThreadStatic]
    private static LiteNetPeer? sender;

    [ThreadStatic]
    private static int reactions;

    /// <summary>Counts an answer or a complaint against the sender of the datagram that is being read, if there is one.</summary>
    public static void CountReaction()
    {
        if (sender is not { } peer || ++reactions <= MostReactions)
            return;
        sender = null;
        peer.NetManager.DisconnectPeerForce(peer);
    }

    /// <summary>Call it after a poll: what is sent from then on answers no datagram.</summary>
    public static void EndPoll() => sender = null;

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        sender = endPoint as LiteNetPeer;
        reactions = 0;
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length) => CountReaction();
}
