/*
 * Plays a match for two in one process and reports the guest's traffic, the turns that missed
 * their tick and how far prediction runs ahead. The host connects straight to the server, the
 * guest through a relay that delays and drops packets. Each Player joins the room in its
 * constructor, starts its game once the exchange delivers a config, and moves on only when Draw
 * calls DrawFrame. After a settling time the counters are reset, so joining and loading stay out
 * of the figures.
 */
using System.Diagnostics;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Rooms;
using Cairnfall.Rooms.Tests;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>
/// Two minutes of a match over real sockets, the guest behind a 150 ms round trip and 5 % loss each way. Both send a new word every tick.
/// </summary>
public static class Network
{
    private const int Settling = 3, Seconds = 120;

    public static void Run()
    {
        // The plugin is registered under the name that the room options ask for in Player's
        // constructor.
        using var server = new RoomServer(new ServerSettings { Plugins = { [MatchServer.Name] = room => new MatchServer(room) } });
        using var relay = new UdpRelay(server.Port);
        relay.Delay = TimeSpan.FromMilliseconds(75);
        relay.Jitter = TimeSpan.FromMilliseconds(10);
        relay.Loss = 0.05;
        // The host has to come first: its constructor returns only when it is in the room that the
        // guest then joins.
        using var host = new Player(server.HostSettings, "host");
        // Without a HostKey the Player joins the room instead of creating it.
        using var guest = new Player(server.HostSettings with { Port = relay.Port, HostKey = null }, "guest");
        Draw(Settling, host, guest);

        // The relay's counters run on, so the rates come from the difference to these readings.
        var (up, down) = (relay.BytesToServer, relay.BytesToClients);
        host.Forget();
        guest.Forget();
        Draw(Seconds, host, guest);
        Console.WriteLine($"guest-sends {(relay.BytesToServer - up) / Seconds} bytes-a-second 10000");
        Console.WriteLine($"guest-receives {(relay.BytesToClients - down) / Seconds} bytes-a-second 10000");
        host.Report();
        guest.Report();
    }

    private static void Draw(int seconds, params Player[] players)
    {
        // Both players take turns on this one thread, with a pause of 16 ms after each pair of
        // frames.
        for (var time = Stopwatch.StartNew(); time.Elapsed.TotalSeconds < seconds; Thread.Sleep(16))
            Array.ForEach(players, player => player.DrawFrame());
    }

    private sealed class Player : IDisposable
    {
        private readonly string name;
        private readonly RoomClient client = new();
        private readonly RoomExchange exchange;
        private readonly Stopwatch frame = new();
        private readonly List<(int Tick, Input Word)> polled = [];
        private readonly List<int> leads = [];
        private SimRunner? runner;

        public Player(ClientSettings settings, string name)
        {
            this.name = name;
            client.Connect(settings, name);
            var options = new RoomOptions { Plugin = MatchServer.Name };
            // The attempt itself is the condition, so it is repeated until the client accepts it.
            Until(() => settings.HostKey == null ? client.JoinRoom("bench") : client.CreateRoom("bench", options, new()));
            Until(() => client.IsInRoom);
            exchange = new RoomExchange(client);
            var map = new SimulationProceduralMap([new(SimulationAssets.Find<MapModuleConfig>("modules/practice")!)]);
            // Only the master offers a config; both then get it back through TryGetStart in
            // DrawFrame.
            if (client.IsMaster)
                exchange.Offer(new RuntimeConfig { Seed = 7, GameStage = 1, targetPlayerCount = 2, proceduralMap = map });
        }

        public void DrawFrame()
        {
            client.Service();
            if (runner == null && exchange.TryGetStart<RuntimeConfig>(out var config, out var slot))
                Start(config, slot);
            // Read after Start, which restarts the watch, so that building the game does not count
            // as a long first frame.
            var elapsed = frame.Elapsed;
            frame.Restart();
            runner?.Advance(elapsed);
            // Ticks predicted beyond the last verified one. Before the game starts the difference
            // is null and 0 is added.
            leads.Add(runner?.Game.PredictedFrame.Number - runner?.Game.VerifiedFrame.Number ?? 0);
        }

        public void Forget()
        {
            polled.Clear();
            leads.Clear();
        }

        public void Report()
        {
            // Needs a started game and at least one frame drawn since Forget, as Average fails on
            // an empty list.
            var game = runner!.Game;
            // Ticks beyond the recording are not settled yet and cannot be compared.
            var verified = polled.FindAll(poll => poll.Tick <= game.Recording.Ticks);
            var slot = game.LocalPlayers[0].Index;
            // A turn is late when the recording holds another word for this slot than the one sent
            // for that tick.
            var late = verified.Count(poll => game.Recording.TurnsOf(poll.Tick)[slot].Word.byteData != poll.Word.byteData);
            Console.WriteLine($"{name}-late-turns {late} of-{verified.Count} 0");
            Console.WriteLine($"{name}-prediction {leads.Average():0.0} ticks 8");
        }

        public void Dispose()
        {
            // The game goes first, as it uses the exchange, which uses the client.
            runner?.Game.Dispose();
            client.Dispose();
        }

        private void Start(RuntimeConfig config, PlayerSlot slot)
        {
            runner = new SimRunner(new SimGame(new MatchSetup
            {
                Rules = new MatchRules(),
                Assets = SimulationAssets.All,
                Config = config,
                PlayerCount = 2,
                LocalPlayers = [slot],
                Exchange = exchange,
            }));
            frame.Restart();
            Fight.Enter(runner.Game, slot.Index, HeroId.Hunter);
            runner.Game.Callbacks.Subscribe<PollInput>(this, poll =>
            {
                var word = default(Input);
                // The angle moves on by 7 each tick, from 160 at tick 100 to 167 at tick 101, and
                // wraps within -180 to 179.
                word.Serialize(new InputData { movementPressed = true, movementAngle = poll.Tick * 7 % 360 - 180 });
                polled.Add((poll.Tick, word));
                poll.SetInput(word);
            });
        }

        private void Until(Func<bool> condition)
        {
            for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
            {
                if (waited.Elapsed.TotalSeconds > 10)
                    throw new TimeoutException($"The {name} has not come into the room. {client.DisconnectReason}");
                // The client makes progress only when serviced, so waiting without this call would
                // run into the timeout.
                client.Service();
            }
        }
    }
}
