using System.Collections.Concurrent;

namespace Cairnfall.Rooms;

/// <summary>Faults that a test can ask of a RoomServer, from any thread.</summary>
public sealed class ServerSwitches
{
    private readonly ConcurrentDictionary<RoomRequest, RoomFailure> failures = [];
    private readonly ConcurrentQueue<(string Player, DisconnectCause Cause)> drops = [];
    private volatile bool hasVanished;

    internal bool HasVanished => hasVanished;

    /// <summary>From now on every Create, Join or JoinRandom fails with the code; null ends that.</summary>
    public void Fail(RoomRequest request, RoomFailure? code)
    {
        if (code is { } failure)
            failures[request] = failure;
        else
            failures.TryRemove(request, out _);
    }

    /// <summary>Disconnects the player with the cause. As after a lost connection, he keeps his place for its time to live.</summary>
    public void Drop(string playerName, DisconnectCause cause = DisconnectCause.Dropped) => drops.Enqueue((playerName, cause));

    /// <summary>
    /// Stops without a word to the clients, as a killed program does. The port stays taken until Dispose, so that no other
    /// test can get it and answer in this server's place.
    /// </summary>
    public void Vanish() => hasVanished = true;

    internal RoomFailure? FailureOf(RoomRequest request) => failures.TryGetValue(request, out var code) ? code : null;

    internal void Apply(List<Connection> connections)
    {
        while (drops.TryDequeue(out var drop))
        {
            foreach (var connection in connections)
            {
                if (connection.PlayerName == drop.Player)
                    connection.Close(new Goodbye(drop.Cause, "Dropped by a test switch."), mayReturn: true);
            }
        }
    }
}
