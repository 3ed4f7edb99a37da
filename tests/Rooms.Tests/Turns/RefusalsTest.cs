/*
 * Feeds handmade or damaged messages straight into the server's OnMessage or the guest link's
 * Receive, past the delay, loss and size checks of Post. Two tables map a part of the expected
 * reason to a function that builds the messages for the current tick, and the helpers at the end
 * write the common starts of those messages. The constructor gives the tests a match that has run
 * for a second, with the host as player 1 in slot 0 and the guest as player 2 in slot 1. A refusal
 * must name its reason, and one that strikes the guest must leave the host playing.
 */
using Cairnfall.Engine;

namespace Cairnfall.Rooms.Tests;

/// <summary>Hostile messages to the match server and to a client.</summary>
public sealed class RefusalsTest : IDisposable
{
    /// <summary>
    /// Turns that several cases share. A case that needs one more property, such as HasLeft, takes
    /// a changed copy.
    /// </summary>
    private static readonly PlayerTurn shout = new() { Command = new byte[8] }, card = new() { Record = new byte[4] };

    /// <summary>Messages that the server refuses, by the reason that it gives. The argument is the newest confirmed tick.</summary>
    private static readonly Dictionary<string, Func<int, IEnumerable<WireWriter>>> toServer = new()
    {
        ["a message of the kind 6"] = now => [Ticks(now, now)],
        ["a message that is cut short"] = _ => [new WireWriter().Enum(TurnMessage.Turns).Byte(1)],
        ["2 bytes after the end"] = _ => [new WireWriter().Enum(TurnMessage.Hello).Raw([0, 0])],
        ["who is not the master"] = _ => [new WireWriter().Enum(TurnMessage.Offer).Bytes([1, 2, 3, 4])],
        ["another player's slot"] = now => [Turns(0, now).Count(0).Int32(now).Count(0)],
        ["as played before it was confirmed"] = now => [Turns(1, now + 50).Count(0).Int32(now).Count(0)],
        ["5 hashes"] = now => [Turns(1, now).Count(5)],
        ["1000000 turns"] = now => [Turns(1, now).Count(0).Int32(now).Count(1_000_000)],
        ["far tick 9999"] = _ => [Mail(9999, shout, 0)],
        ["far tick -1"] = _ => [Mail(-1, shout, 0)],
        ["only the server names"] = now => [Mail(now, shout with { HasLeft = true }, 0)],
        ["33 bytes of a command"] = now => [Mail(now, new PlayerTurn { Command = new byte[33] }, 0)],
        ["8193 bytes of a record"] = now => [Mail(now, new PlayerTurn { Record = new byte[8193] }, 0)],
        ["a flood"] = now => Enumerable.Range(0, 65).Select(number => Mail(now, shout, number)),
        ["more than 16 player records"] = now => Enumerable.Range(0, 17).Select(number => Mail(now, card, number)),
    };

    /// <summary>Messages that a client refuses, by its reason. The argument is the last tick that it has played.</summary>
    private static readonly Dictionary<string, Func<int, IEnumerable<WireWriter>>> toClient = new()
    {
        ["a message of the kind 1"] = _ => [new WireWriter().Enum(TurnMessage.Hello)],
        ["a second configuration"] = _ => [new WireWriter().Enum(TurnMessage.Welcome).Byte(0).Int32(0).Bytes([1, 2, 3, 4])],
        ["far tick 2147483647"] = now => [Ticks(int.MaxValue, now).Count(0)],
        ["257 ticks"] = now => [Ticks(9999, now).Count(257)],
        ["when the newest is"] = now => [Ticks(now, int.MaxValue).Count(1).Byte(0)],
        ["a message that is cut short"] = now => [Ticks(9999, now).Count(200)],
        ["a slot that does not exist"] = now => [Ticks(9999, now).Count(1).Byte(0b100).Raw(new byte[5])],
        ["the flags 16"] = now => [Ticks(9999, now).Count(1).Byte(1).Raw([16, 0, 0, 0, 0])],
        ["the far tick 2"] = now => Enumerable.Range(0, 9).Select(piece => Run(now + 256 * piece, WireTick.Idle)),
        ["more than 16 player records"] = now => [Run(now, card)],
        ["more than 256 departures"] = now => [Run(now, new() { HasLeft = true }), Run(now + 256, new() { HasLeft = true })],
    };

    private readonly MemoryRoom room = new();
    private readonly Machine host, guest;

    public RefusalsTest()
    {
        host = room.Host();
        guest = room.Join();
        room.Play(1);
    }

    /// <summary>
    /// The theories receive only the reasons and look the functions up by them, so a new entry in a
    /// table is a new test case.
    /// </summary>
    public static TheoryData<string> ServerCases => [.. toServer.Keys];
    public static TheoryData<string> ClientCases => [.. toClient.Keys];

    public void Dispose() => room.Dispose();

    [Theory]
    [MemberData(nameof(ServerCases))]
    public void The_server_drops_the_sender_by_name_and_the_other_plays_on(string reason)
    {
        // The messages are sent as player 2, whose slot is 1. That is why a turn for slot 0 counts
        // as another player's.
        foreach (var message in toServer[reason](guest.Verified))
            room.Server.OnMessage(2, message.Written);
        room.Play(1);

        Assert.Contains(reason, room.LinkOf(guest).DropReason);
        // The departure is the only line, so nothing of the refused mail has reached the host's
        // tally.
        Assert.Equal("1 left", Assert.Single(host.Tally.Journal).What);
        // One second in the constructor and one here make 60 ticks, so the host has not stalled.
        Assert.InRange(host.Verified, 57, 61);
    }

    [Theory]
    [MemberData(nameof(ClientCases))]
    public void The_client_closes_by_name(string reason)
    {
        foreach (var message in toClient[reason](guest.Verified))
            room.LinkOf(guest).Receive(message.Written);
        using var lines = new LogLines();
        // The guest must draw a frame before his game can report Disconnected.
        room.Play(0.1);

        Assert.Contains(reason, guest.Exchange.Refusal);
        Assert.Equal(["GameStarted", "Disconnected"], guest.Heard);
    }

    [Theory]
    [InlineData(2, 4, "Refused: slot 2 of 2.")]
    [InlineData(1, 8193, "Refused: 8193 bytes of a configuration, where 8192 are allowed.")]
    [InlineData(1, 3, "The match's configuration is refused. Unreadable: it ends too early.")]
    public void A_bad_welcome_starts_no_match(byte slot, int configBytes, string refusal)
    {
        var link = new MemoryLink(room, 3, 0);
        // The exchange has to exist before the message comes, because the link hands it only to
        // those who already listen.
        using var exchange = new RoomExchange(link);
        // The slots of the match are 0 and 1, so 2 is the first bad one. 8193 bytes are one over
        // the limit, and 3 are too few for the seed.
        link.Receive(new WireWriter().Enum(TurnMessage.Welcome).Byte(slot).Int32(0).Bytes(new byte[configBytes]).Written);

        Assert.False(exchange.TryGetStart<TallyConfig>(out _, out _));
        Assert.Equal((false, refusal), (exchange.IsOpen, exchange.Refusal));
    }

    [Fact]
    public void A_server_that_stops_the_clients_clock_and_hangs_up_is_given_up()
    {
        var link = room.LinkOf(guest);
        var played = guest.Verified;
        // All twenty messages repeat the same five idle ticks after the last one played, with an
        // offset far below zero. The client must give up although its clock has been pushed back.
        for (var i = 0; i < 20; i++)
            link.Receive(Ticks(9999, played, offset: -1_000_000).Count(5).Raw(new byte[5]).Written);
        // The link is cut, so no real message can set the clock right again.
        room.Leave(guest);
        // Longer than the 15 seconds without a confirmed tick after which a client gives up.
        room.Play(16);

        Assert.Equal(["GameStarted", "Disconnected"], guest.Heard);
    }

    [Fact]
    public void Commands_at_a_steady_rate_end_at_the_budget_of_the_match()
    {
        // The bound is included, so 10,001 commands are sent and the last one breaks the budget.
        for (var number = 0; number <= TurnLimits.Commands; number++)
        {
            guest.Shout(number);
            // A little more than a tick of 33.3 ms. The commands are spread out, so the budget of
            // the match is reached without the refusal for a flood.
            room.Play(0.034);
        }
        room.Play(1);
        Assert.Equal("Refused: more than 10000 commands.", room.LinkOf(guest).DropReason);
        Assert.True(host.Exchange.IsOpen);
    }

    /// <summary>Each round damages real messages of a short match until the receiver has had enough of them.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Mutated_messages_crash_nothing_and_never_stop_the_host(bool isServerHit)
    {
        using var lines = new LogLines();
        var random = new Random(5);
        var refusals = new HashSet<string>();
        for (var sent = 0; sent < 1500;)
        {
            // A refusal ends the part that is tested, so each round starts a new match and sends
            // at most 50 messages.
            using var round = new MemoryRoom();
            var (master, other) = (round.Host(), round.Join());
            var link = round.LinkOf(other);
            round.Play(0.1);
            other.Introduce("Ben");
            other.Shout(1);
            round.Play(0.2);
            for (var left = 50; left > 0 && link.IsInRoom && other.Exchange.Refusal == null; left--, sent++)
            {
                // Samples holds only what was really sent. Mutated messages go past Post, so
                // damage does not pile up from one message to the next.
                var samples = (isServerHit ? link.Up : link.Down).Samples;
                var message = Mutate(samples[random.Next(samples.Count)], random);
                var before = GC.GetAllocatedBytesForCurrentThread();
                if (isServerHit)
                    round.Server.OnMessage(link.Player, message);
                else
                    link.Receive(message);
                // A damaged count must not make the receiver reserve memory for it: one message
                // may cost at most 50,000 bytes.
                Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 50_000);
                round.Play(0.02);
            }
            round.Play(0.2);
            // Only letters are kept, so reasons that differ in their numbers count as one. A round
            // without a refusal adds the empty text.
            refusals.Add(string.Concat((link.DropReason ?? other.Exchange.Refusal ?? "").Where(char.IsLetter)));
            Assert.InRange(round.Now.TotalSeconds * 30 - master.Verified, -3, 8);
        }
        // Too few different reasons would mean that the damage reaches only a few of the checks.
        Assert.InRange(refusals.Count, 7, 30);
    }

    private static byte[] Mutate(byte[] sample, Random random)
    {
        // One in eight is cut short, possibly to nothing, one in eight gets a byte too many, and
        // the rest are whole. In each case the bytes are a copy, so the stored sample stays as it
        // was.
        byte[] bytes = random.Next(8) switch { 0 => sample[..random.Next(sample.Length)], 1 => [.. sample, 0], _ => [.. sample] };
        // Up to two of the first 64 bytes are overwritten, and 255 is favoured. With no damage to
        // a whole message, about a quarter of the results are plain repeats.
        for (var damage = random.Next(3); damage > 0 && bytes.Length > 0; damage--)
            bytes[random.Next(int.Min(bytes.Length, 64))] = (byte)(random.Next(3) == 0 ? 255 : random.Next(256));
        return bytes;
    }

    /// <summary>
    /// The start of a Turns message. The cases append the count of hashes, a tick and the count of
    /// turns, so a message can break off or lie at any of them.
    /// </summary>
    private static WireWriter Turns(byte slot, int played) => new WireWriter().Enum(TurnMessage.Turns).Byte(slot).Int32(0).Int32(played);

    /// <summary>
    /// The start of a Ticks message. The cases append the count of ticks and, for each tick, a byte
    /// whose bits name the slots with a turn: 0b100 names slot 2, which the match does not have.
    /// </summary>
    private static WireWriter Ticks(int newest, int after, int offset = 0) =>
        new WireWriter().Enum(TurnMessage.Ticks).Int32(newest).Int32(offset).Int32(after);

    /// <summary>
    /// One piece of mail for this tick. The number is written last, and cases that send several
    /// count it up from 0.
    /// </summary>
    private static WireWriter Mail(int tick, PlayerTurn turn, int number)
    {
        var writer = new WireWriter().Enum(TurnMessage.Mail).Int32(tick);
        WireTurn.Write(writer, turn);
        return writer.Count(number);
    }

    /// <summary>A full message of ticks, with this turn for every player.</summary>
    private static WireWriter Run(int after, PlayerTurn turn)
    {
        // Slots beyond the room's players stay idle, so that a run is refused for the turn it
        // carries. Runs that follow each other start 256 ticks apart: nine reach 2304 ticks ahead,
        // which is why the expected far tick begins with 2.
        var turns = default(PlayerTurns);
        for (var slot = 0; slot < Input.MAX_COUNT; slot++)
            turns[slot] = slot < Limits.Players ? turn : WireTick.Idle;
        var writer = Ticks(9999, after).Count(TurnLimits.TicksInMessage);
        for (var i = 0; i < TurnLimits.TicksInMessage; i++)
            WireTick.Write(writer, turns, isDumped: false);
        return writer;
    }
}
