/*
 * Runs a whole match in one thread on simulated time: this room is at once the clock, the server's
 * room and the owner of the clients. Join and Return pair a MemoryLink with a Machine and report
 * the player to the server, and Play then moves the clock in small steps. In a step the server
 * first reads what is due on the up ways, then updates, and then the machines whose frame is due
 * read their down ways and draw. The server answers through Send and Drop, which find the client
 * by player number.
 */
namespace Cairnfall.Rooms.Tests;

/// <summary>A match server and its clients without sockets or threads, on a clock that only Play moves.</summary>
internal sealed class MemoryRoom : TimeProvider, IPluginRoom, IDisposable
{
    /// <summary>
    /// The grain of simulated time. A frame time of 16.67 ms is noticed only on the next step, so
    /// such a machine draws after 18 ms.
    /// </summary>
    private static readonly TimeSpan step = TimeSpan.FromMilliseconds(2);

    private readonly List<(MemoryLink Link, Machine Machine)> clients = [];
    private int entered;

    public MemoryRoom() => Server = new MatchServer(this);

    public MatchServer Server { get; }
    public TimeSpan Now { get; private set; }
    public int MaxPlayers => Limits.Players;
    /// <summary>
    /// One timestamp unit is one TimeSpan tick, so GetElapsedTime between two values of Now.Ticks
    /// gives exactly their difference.
    /// </summary>
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>The bytes that the machines have allocated in their frames.</summary>
    public long Garbage { get; private set; }

    public override long GetTimestamp() => Now.Ticks;

    public MemoryLink LinkOf(Machine machine) => clients.Single(client => client.Machine == machine).Link;

    /// <summary>Adds the master, who offers a match with the seed 7.</summary>
    public Machine Host()
    {
        var host = Join();
        host.Exchange.Offer(new TallyConfig { Seed = 7 });
        return host;
    }

    public Machine Join(int roundTrip = 0, double loss = 0)
    {
        var time = TimeSpan.FromMilliseconds(roundTrip);
        // The arguments are evaluated from left to right, so the player's number is also the seed
        // of his line's luck. A round trip of 150 ms gives a one-way delay of 75 ms, give or take
        // 15.
        var link = new MemoryLink(this, ++entered, entered) { RoundTrip = time, Jitter = time / 10, Loss = loss };
        clients.Add((link, new Machine(link, this)));
        Server.OnEntered(link.Player);
        return clients[^1].Machine;
    }

    /// <summary>The same player on a new connection, with a new program.</summary>
    public Machine Return(Machine machine)
    {
        // The old pair stays in the list and its machine goes on drawing, but its link passes
        // nothing on. The server gets no OnLeft between the two connections. The new line has no
        // delay and no loss.
        var old = LinkOf(machine);
        old.IsInRoom = false;
        var link = new MemoryLink(this, old.Player, 0);
        clients.Add((link, new Machine(link, this)));
        Server.OnEntered(link.Player);
        return clients[^1].Machine;
    }

    /// <summary>The machine draws no frame for that long.</summary>
    public void Freeze(Machine machine, double seconds) => LinkOf(machine).NextFrame = Now + TimeSpan.FromSeconds(seconds);

    public void Play(double seconds)
    {
        for (var end = Now + TimeSpan.FromSeconds(seconds); Now < end;)
        {
            // The clock moves before anything is read, so a message sent without delay in one
            // step's frame reaches the server in the next step. Play(0) runs no step at all.
            Now += step;
            foreach (var (link, _) in clients)
            {
                // The flag is checked again for each message, because the server may drop the
                // player while it handles the one before.
                while (link.IsInRoom && link.Up.Take(Now) is { } message)
                    Server.OnMessage(link.Player, message);
            }
            Server.Update(Now);
            foreach (var (link, machine) in clients)
            {
                if (link.NextFrame <= Now)
                    DrawFrame(link, machine);
            }
        }
    }

    /// <summary>Time passes while neither the server nor a client runs.</summary>
    public void Suspend(TimeSpan time) => Now += time;

    public void Send(int player, ReadOnlySpan<byte> message, Delivery delivery)
    {
        // Last, because a player who returned has two links with one number, and the newer one
        // counts.
        var link = clients.Last(client => client.Link.Player == player).Link;
        link.Post(link.Down, message, delivery);
    }

    public void Drop(int player, string reason)
    {
        var link = clients.Last(client => client.Link.Player == player).Link;
        link.IsInRoom = false;
        link.DropReason = reason;
    }

    public void Leave(Machine machine)
    {
        LinkOf(machine).IsInRoom = false;
        Server.OnLeft(LinkOf(machine).Player);
    }

    public void Dispose() => clients.ForEach(client => client.Machine.Dispose());

    private void DrawFrame(MemoryLink link, Machine machine)
    {
        // The link's own allocations are taken off at both ends. What remains is the growth during
        // the frame without the copies that Post makes of sent messages.
        var before = GC.GetAllocatedBytesForCurrentThread() - link.Up.Garbage;
        link.NextFrame = Now + link.FrameTime;
        link.Service();
        machine.DrawFrame();
        Garbage += GC.GetAllocatedBytesForCurrentThread() - link.Up.Garbage - before;
    }
}
