/*
 * Turns a client's callbacks into short strings in Heard and collects the plugin's messages in
 * Messages. Both lists fill only while the client is serviced, which Venue.Until does, so Hears
 * and Sync wait through the venue. Hears uses up strings from the front of Heard, and Sync takes
 * out only its own echo.
 */
namespace Cairnfall.Rooms.Tests;

/// <summary>A client that writes down its callbacks and its plugin's messages.</summary>
internal sealed class Visitor : IRoomListener
{
    private readonly Venue venue;
    private readonly string name;

    public Visitor(Venue venue, string name)
    {
        this.venue = venue;
        this.name = name;
        Client.AddListener(this);
        // The bytes are copied into an array of the visitor's own, which stays as it is after the
        // callback returns.
        Client.MessageReceived += message => Messages.Add([.. message]);
    }

    public RoomClient Client { get; } = new();
    /// <summary>
    /// Null outside a room, despite the mark that silences the compiler.
    /// </summary>
    public Room Room => Client.Room!;
    public List<string> Heard { get; } = [];
    public List<byte[]> Messages { get; } = [];

    /// <summary>A busy visitor's client is not serviced.</summary>
    public bool IsBusy { get; set; }

    /// <summary>Waits for the next callbacks, which must be exactly these.</summary>
    public void Hears(params string[] expected)
    {
        // More callbacks than expected may have come by now. Only the first ones are compared and
        // removed, and the rest wait for the next call: with connected, lobby and created heard,
        // Hears("connected", "lobby") leaves "created".
        venue.Until(() => Heard.Count >= expected.Length);
        Assert.Equal(expected, Heard[..expected.Length]);
        Heard.RemoveRange(0, expected.Length);
    }

    /// <summary>One round trip to the plugin. Afterwards the server and this client have handled what the other had sent.</summary>
    public void Sync()
    {
        // The fresh Guid keeps this echo apart from other messages, which stay in the list.
        byte[] token = [EchoPlugin.Echo, .. Guid.NewGuid().ToByteArray()];
        Client.Send(token, Delivery.Reliable);
        venue.Until(() => Messages.RemoveAll(message => message.SequenceEqual(token)) > 0);
    }

    /// <summary>
    /// Goes into the message when Until gives up, hence the limit of nine entries.
    /// </summary>
    public override string ToString() => $"{name} heard [{string.Join(", ", Heard.Take(9))}] {Client.DisconnectReason}";

    public void OnConnected() => Heard.Add("connected");
    public void OnEnteredLobby() => Heard.Add("lobby");
    public void OnDisconnected(DisconnectCause cause) => Heard.Add($"disconnected {cause}");
    public void OnCreatedRoom() => Heard.Add("created");
    public void OnJoinedRoom() => Heard.Add("joined");
    public void OnLeftRoom() => Heard.Add("left room");
    /// <summary>
    /// The failure callbacks note the code but not the text, so tests do not hang on its wording.
    /// </summary>
    public void OnCreateFailed(RoomFailure code, string text) => Heard.Add($"create failed {code}");
    public void OnJoinFailed(RoomFailure code, string text) => Heard.Add($"join failed {code}");
    public void OnJoinRandomFailed(RoomFailure code, string text) => Heard.Add($"random join failed {code}");
    public void OnPlayerEntered(RoomPlayer player) => Heard.Add($"entered {player.Name}");
    public void OnPlayerLeft(RoomPlayer player) => Heard.Add($"left {player.Name}");
    public void OnMasterSwitched(RoomPlayer master) => Heard.Add($"master {master.Name}");
    public void OnRoomPropertiesChanged(IReadOnlyProperties changed) => Heard.Add($"room {Show(changed)}");
    public void OnPlayerPropertiesChanged(RoomPlayer player, IReadOnlyProperties changed) => Heard.Add($"{player.Name} {Show(changed)}");

    private static string Show(IReadOnlyProperties changed) => string.Join(" ", changed.Select(entry => $"{entry.Key}={entry.Value}"));
}
