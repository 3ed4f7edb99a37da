using LiteNetLib;

namespace Cairnfall.Rooms;

/// <summary>
/// One client as the service sees it: open, then closed (its goodbye is under way), then cut. Closing only marks it; its room
/// notices in its next sweep, so no list changes and no plugin is called in the middle of a send.
/// </summary>
internal sealed class Connection(LiteNetPeer peer, string playerName, bool isHost, TimeSpan openedAt)
{
    private byte[]? goodbye;
    private TimeSpan? cutAt;

    public string PlayerName { get; } = playerName;
    public bool IsHost { get; } = isHost;
    public TimeSpan OpenedAt { get; } = openedAt;
    public Allowance Allowance { get; } = new(openedAt);

    /// <summary>Null while the client is in the lobby.</summary>
    public HostedRoom? Room { get; set; }

    public bool IsOpen { get; private set; } = true;
    public bool IsCut { get; private set; }

    /// <summary>True if the connection was lost, not ended on purpose: the player keeps his place for its time to live.</summary>
    public bool MayReturn { get; private set; }

    public void Send(WireWriter message)
    {
        if (IsOpen && !Transport.TrySend(peer, message.Written))
            Close(new Goodbye(DisconnectCause.Overrun, "The client does not keep up."), mayReturn: true);
    }

    public void Close(Goodbye why, bool mayReturn = false)
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        MayReturn = mayReturn;
        goodbye = why.ToMessage();
        peer.Send(goodbye, DeliveryMethod.ReliableOrdered);
        Room?.LogDisconnect(PlayerName, why);
    }

    /// <summary>The client has said goodbye, perhaps while ours was under way. It reads nothing more and awaits the disconnect.</summary>
    public void OnLeaving()
    {
        IsOpen = false;
        peer.Disconnect(goodbye.AsSpan());
    }

    public void OnCut(DisconnectReason reason)
    {
        if (IsOpen)
            MayReturn = reason != DisconnectReason.RemoteConnectionClose;
        IsOpen = false;
        IsCut = true;
    }

    /// <summary>A client disconnects when it reads a goodbye; one that does not is cut off after a moment.</summary>
    public void CutWhenOverdue(TimeSpan uptime)
    {
        if (IsOpen || IsCut)
            return;
        cutAt ??= uptime + Transport.Grace;
        if (uptime >= cutAt)
            peer.Disconnect(goodbye);
    }
}
