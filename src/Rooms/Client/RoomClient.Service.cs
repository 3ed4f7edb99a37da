namespace Cairnfall.Rooms;

// The receiving half of the client: the server's messages become callbacks.
public sealed partial class RoomClient
{
    private bool isServicing, owesLeftRoom, owesDisconnected;

    /// <summary>
    /// Call once per frame. An error that a callback throws reaches the caller; the next call goes on with the next message.
    /// A call from inside a callback does nothing.
    /// </summary>
    public void Service()
    {
        if (isServicing)
            return;
        isServicing = true;
        try
        {
            Switches.OnService();
            if (line is not null)
                Receive(line);
            if (owesDisconnected)
                ReportEnd();
        }
        finally
        {
            isServicing = false;
        }
    }

    /// <summary>Any callback may disconnect or reconnect; `from` is then no longer the client's line, and its messages are void.</summary>
    private void Receive(Line from)
    {
        from.Inbox.Fetch();
        for (var left = Limits.MessagesPerService; left > 0 && line == from && from.Inbox.TryTake(out var message); left--)
        {
            if (!Handle(message))
                End(Goodbye.Unreadable);
        }
        if (line == from && from.End is { } end && from.Inbox.IsEmpty)
            End(end);
    }

    private void ReportEnd()
    {
        if (owesLeftRoom)
        {
            owesLeftRoom = false;
            listeners.Tell(target => target.OnLeftRoom());
        }
        if (owesDisconnected && DisconnectCause is { } cause)
        {
            owesDisconnected = false;
            listeners.Tell(target => target.OnDisconnected(cause));
        }
    }

    /// <summary>False for a message that is malformed, or that a sound server never sends in this state.</summary>
    private bool Handle(ReadOnlySpan<byte> message)
    {
        var reader = new WireReader(message);
        var kind = reader.Enum<MessageKind>();
        if (reader.IsBroken)
            return false;
        if (state == State.InRoom && kind is MessageKind.Plugin or MessageKind.PluginUnreliable)
        {
            MessageReceived?.Invoke(reader.Rest());
            return true;
        }
        return (state, kind) switch
        {
            // An unreliable message can overtake the news of the joining.
            (_, MessageKind.PluginUnreliable) => true,
            (State.Connecting, MessageKind.Welcome) => OnWelcome(ref reader),
            (State.Asking, MessageKind.Joined) => OnJoined(ref reader),
            (State.Asking, MessageKind.Failed) => OnFailed(ref reader),
            (State.InRoom, _) => RoomNews.Apply(kind, ref reader, Room!, listeners),
            _ => false,
        };
    }

    private bool OnWelcome(ref WireReader reader)
    {
        var region = reader.Label(Limits.Name);
        if (!reader.IsComplete)
            return false;
        var from = line!;
        var isRejoining = asked == RoomRequest.Rejoin;
        Region = region;
        state = isRejoining ? State.Asking : State.InLobby;
        if (isRejoining)
            from.Send(wire.Begin(MessageKind.Join).Text(lastRoomName!));
        listeners.Tell(target => target.OnConnected());
        if (line == from && !isRejoining)
            listeners.Tell(target => target.OnEnteredLobby());
        return true;
    }

    private bool OnJoined(ref WireReader reader)
    {
        var room = Room.Read(ref reader, line!);
        if (!reader.IsComplete)
            return false;
        Room = room;
        lastRoomName = room.Name;
        state = State.InRoom;
        if (asked == RoomRequest.Create)
            listeners.Tell(target => target.OnCreatedRoom());
        if (Room == room)
            listeners.Tell(target => target.OnJoinedRoom());
        return true;
    }

    private bool OnFailed(ref WireReader reader)
    {
        var code = reader.Enum<RoomFailure>();
        var text = reader.Label(Limits.Reason);
        if (!reader.IsComplete)
            return false;
        state = State.InLobby;
        listeners.Tell(asked switch
        {
            RoomRequest.Create => target => target.OnCreateFailed(code, text),
            RoomRequest.JoinRandom => target => target.OnJoinRandomFailed(code, text),
            _ => target => target.OnJoinFailed(code, text),
        });
        return true;
    }
}
