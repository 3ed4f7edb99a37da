/*
 * Keeps the list of rooms and decides who may create or enter one. Create, Join and JoinRandom
 * sweep first, so that they judge by current seats, and then either admit the client or send him a
 * Failed message, which leaves him in the lobby. Update does the same sweep and then gives each
 * room's plugin its turn.
 */
namespace Cairnfall.Rooms;

/// <summary>The rooms of a server, and the rules of creating and joining one.</summary>
internal sealed class Lobby(Dictionary<string, Func<IPluginRoom, IRoomPlugin>> plugins, ServerSwitches switches)
{
    private readonly List<HostedRoom> rooms = [];

    public void Update(TimeSpan now)
    {
        Sweep(now);
        // A plugin's time counts from the creation of its room. One that throws here only gets
        // connections marked as closed, so the list does not change under the loop.
        foreach (var room in rooms)
            room.Plugin.Update(now - room.CreatedAt);
    }

    public void Create(Connection creator, string name, RoomOptions options, PropertyTable properties, TimeSpan now)
    {
        Sweep(now);
        if ((switches.FailureOf(RoomRequest.Create) ?? ObstacleToCreating(creator, name, options)) is { } failure)
        {
            Fail(creator, failure);
            return;
        }

        var room = new HostedRoom(name, options, properties, now);
        // The plugin starts before the room is listed, so a failure leaves no room behind. The
        // lookup finds its key, because ObstacleToCreating has checked it.
        if (options.Plugin != "" && !room.Plugin.TryStart(plugins[options.Plugin]))
        {
            Fail(creator, RoomFailure.ServerError);
            return;
        }
        rooms.Add(room);
        room.Admit(creator);
    }

    public void Join(Connection guest, string name, TimeSpan now)
    {
        Sweep(now);
        Enter(guest, RoomRequest.Join, rooms.Find(room => room.Name == name));
    }

    /// <summary>If no room fits, the guest hears why one of the lobby, if any, refuses him: it is full, closed, or has his name.</summary>
    public void JoinRandom(Connection guest, RoomFilter filter, TimeSpan now)
    {
        Sweep(now);
        // Rooms stand in order of creation, so the oldest fit wins. The fallback ignores
        // visibility and the filter's other conditions: with one full room and one open room that
        // does not match, the guest hears Full; with the open one alone, NotFound.
        var chosen = rooms.Find(room => room.IsVisible && filter.Matches(room.Options, room.Properties) && room.ObstacleTo(guest) is null)
            ?? rooms.Find(room => room.Options.Lobby == filter.Lobby && room.ObstacleTo(guest) is not null);
        Enter(guest, RoomRequest.JoinRandom, chosen);
    }

    private void Sweep(TimeSpan now)
    {
        foreach (var room in rooms)
            room.Sweep(now);
        rooms.RemoveAll(room => room.HasEnded);
    }

    private RoomFailure? ObstacleToCreating(Connection creator, string name, RoomOptions options)
    {
        if (!creator.IsHost)
            return RoomFailure.NotHost;
        if (rooms.Exists(room => room.Name == name))
            return RoomFailure.NameTaken;
        return options.Plugin == "" || plugins.ContainsKey(options.Plugin) ? null : RoomFailure.UnknownPlugin;
    }

    private void Enter(Connection guest, RoomRequest request, HostedRoom? room)
    {
        // Asking for the obstacle here turns the refusal of JoinRandom's fallback room into the
        // answer. A null room always gives a failure, so the else branch has a room.
        if ((switches.FailureOf(request) ?? (room is null ? RoomFailure.NotFound : room.ObstacleTo(guest))) is { } failure)
            Fail(guest, failure);
        else
            room!.Admit(guest);
    }

    private static void Fail(Connection client, RoomFailure code)
        => client.Send(new WireWriter().Begin(MessageKind.Failed).Enum(code).Text(TextOf(code)));

    private static string TextOf(RoomFailure code) => code switch
    {
        RoomFailure.NotFound => "No such room is open.",
        RoomFailure.Full => "The room is full.",
        RoomFailure.Closed => "The room is closed.",
        RoomFailure.StillActive => "A player of this name is already in the room.",
        RoomFailure.NotHost => "Only the host may create a room.",
        RoomFailure.NameTaken => "A room of this name exists.",
        RoomFailure.UnknownPlugin => "The server has no such plugin.",
        _ => "The server could not do it.",
    };
}
