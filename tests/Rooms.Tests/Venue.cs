/*
 * Sets up a room server and its clients in one process and drives them from the test's thread. Add
 * registers each Visitor, and Until services the registered clients until a condition holds, so
 * all waiting goes through it. InLobby, Host and Pair build on one another and bring clients to a
 * known state, with the callbacks on the way already checked off. The server reads its time from
 * HandClock, which moves only through Pass, whereas Until measures real time.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Cairnfall.Engine;

namespace Cairnfall.Rooms.Tests;

/// <summary>A real server on a free port, with a clock that the test moves, and real clients, serviced while the test waits.</summary>
internal sealed class Venue : IDisposable
{
    public const string RoomName = "hall";

    /// <summary>
    /// Serves three ends: the real time after which Until gives up, the clients' ConnectTime, and
    /// the server's timeout where a test names none.
    /// </summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);
    /// <summary>
    /// The two lobby keys are those that Filter asks for; "seed" in Properties is not among them.
    /// </summary>
    public static readonly RoomOptions Options = new() { Lobby = "pairs", LobbyKeys = ["version", "players"], Plugin = "echo" };

    private readonly List<Visitor> visitors = [];
    private readonly HandClock clock = new();
    private readonly ErrorSink errors = new();

    /// <summary>
    /// The "echo" factory also stores its plugin in Plugin, which is therefore null until a room
    /// has been created with it. "broken" throws, for rooms whose plugin cannot be made.
    /// </summary>
    public Venue(TimeSpan? timeout = null) => Server = new RoomServer(new ServerSettings
    {
        AppVersion = "1.0",
        Fingerprint = "abc",
        Plugins = { ["echo"] = room => Plugin = new EchoPlugin(room), ["broken"] = _ => throw new InvalidOperationException("No plugin") },
        Timeout = timeout ?? Patience,
        Clock = clock,
        Log = errors,
    });

    public RoomServer Server { get; }

    /// <summary>The plugin of the room created last.</summary>
    public EchoPlugin Plugin { get; private set; } = null!;

    /// <summary>The warnings and errors that the server has logged.</summary>
    public ConcurrentQueue<string> Complaints => errors.Lines;

    public ClientSettings HostSettings => Server.HostSettings with { ConnectTime = Patience };
    public ClientSettings GuestSettings => HostSettings with { HostKey = null };

    /// <summary>
    /// Matches the Properties below: the version is "7" in both, and 1 player is below 2.
    /// </summary>
    public static RoomFilter Filter => new("pairs") { Equal = { ["version"] = "7" }, Below = { ["players"] = 2 } };
    public static PropertyTable Properties => new() { ["version"] = "7", ["players"] = 1, ["seed"] = -5 };

    public void Pass(TimeSpan time) => clock.Pass(time);

    /// <summary>A client that has not connected yet.</summary>
    public Visitor Add(string name)
    {
        var visitor = new Visitor(this, name);
        // Until services only the clients in this list; one left out would never get its callbacks
        // there.
        visitors.Add(visitor);
        return visitor;
    }

    public Visitor InLobby(string name, ClientSettings? settings = null)
    {
        var visitor = Add(name);
        Assert.True(visitor.Client.Connect(settings ?? GuestSettings, name));
        // The callbacks come in while Hears waits, so the visitor is in the lobby only after this
        // line.
        visitor.Hears("connected", "lobby");
        return visitor;
    }

    public Visitor Host(RoomOptions? options = null)
    {
        var host = InLobby("ann", HostSettings);
        Assert.True(host.Client.CreateRoom(RoomName, options ?? Options, Properties));
        host.Hears("created", "joined");
        return host;
    }

    /// <summary>
    /// The host has heard "joined" before the guest searches, so there is a room for Filter to
    /// find. Both visitors' expected callbacks are used up on return, and a test's next Hears
    /// starts with what happens afterwards.
    /// </summary>
    public (Visitor Host, Visitor Guest) Pair(RoomOptions? options = null, ClientSettings? guestSettings = null)
    {
        var host = Host(options);
        var guest = InLobby("bob", guestSettings);
        Assert.True(guest.Client.JoinRandomRoom(Filter));
        guest.Hears("joined");
        host.Hears("entered bob");
        return (host, guest);
    }

    /// <summary>
    /// A condition that already holds returns at once, without servicing anyone. Otherwise each
    /// round sleeps for a moment, which lets the server work, services the clients and asks again.
    /// </summary>
    public void Until(Func<bool> condition)
    {
        var waited = Stopwatch.StartNew();
        while (!condition())
        {
            Assert.True(waited.Elapsed < Patience, $"Waited in vain. {string.Join("; ", visitors)}");
            Thread.Sleep(1);
            // The list is being enumerated here, so a client's callback must not call Add.
            foreach (var visitor in visitors.Where(visitor => !visitor.IsBusy))
                visitor.Client.Service();
        }
    }

    public void Dispose()
    {
        // The clients say goodbye while the server is still there.
        foreach (var visitor in visitors)
            visitor.Client.Disconnect();
        Server.Dispose();
    }

    private sealed class HandClock : TimeProvider
    {
        private long ticks;

        /// <summary>
        /// With this frequency a timestamp is a TimeSpan tick, so Pass can add time.Ticks
        /// unchanged: one second adds 10,000,000.
        /// </summary>
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        /// <summary>
        /// Interlocked lets other threads read the clock while the test moves it.
        /// </summary>
        public override long GetTimestamp() => Interlocked.Read(ref ticks);

        public void Pass(TimeSpan time) => Interlocked.Add(ref ticks, time.Ticks);
    }

    private sealed class ErrorSink() : LogSink(LogLevel.Warning)
    {
        public ConcurrentQueue<string> Lines { get; } = [];

        public override void Write(LogLevel level, string line) => Lines.Enqueue(line);
    }
}
