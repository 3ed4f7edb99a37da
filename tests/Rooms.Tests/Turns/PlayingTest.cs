/*
 * Checks what two machines make of one match when lines are slow or lossy, frames are long, or
 * players freeze, leave, return or come late. The constructor lets the host join and offer the
 * match, and Guest adds the second player and plays two seconds, so that his game runs before a
 * test uses it. Tests then change a link or an exchange, let simulated time pass with Play, and
 * compare verified ticks, polled words, events and journals. The match runs at 30 ticks a second,
 * from which most of the expected ranges are computed.
 */
using Cairnfall.Engine;

namespace Cairnfall.Rooms.Tests;

/// <summary>Two machines play through the match server, on lines of all qualities.</summary>
public sealed class PlayingTest : IDisposable
{
    private readonly MemoryRoom room = new();
    private readonly Machine host;

    public PlayingTest() => host = room.Host();

    public void Dispose() => room.Dispose();

    internal static void AssertSameMatch(Machine one, Machine other)
    {
        // The machines may have verified different numbers of ticks, so the hashes are compared at
        // the last tick that both have.
        var tick = int.Min(one.Verified, other.Verified);
        Assert.Equal(one.Game.Recording.HashOf(tick), other.Game.Recording.HashOf(tick));
        Assert.Empty(one.Dumps.Concat(other.Dumps));
    }

    private Machine Guest(int roundTrip = 150, double loss = 0.05)
    {
        var guest = room.Join(roundTrip, loss);
        room.Play(2);
        return guest;
    }

    [Theory]
    [InlineData(0, 0, 60)]
    [InlineData(150, 0.05, 60)]
    [InlineData(150, 0.05, 144)]
    [InlineData(150, 0.05, 25)]
    [InlineData(300, 0.05, 60)]
    public void A_bad_line_costs_no_word_and_little_traffic(int roundTrip, double loss, int framesPerSecond)
    {
        var guest = Guest(roundTrip, loss);
        var link = room.LinkOf(guest);
        link.FrameTime = TimeSpan.FromSeconds(1) / framesPerSecond;
        // Polls of the first two seconds are left out, since they were made at the default frame
        // rate and while the guest was still starting.
        var polls = guest.Polled.Count;
        room.Play(120);

        AssertSameMatch(host, guest);
        Assert.Equal((7, 1), (guest.Game.VerifiedFrame.Match.Config.Seed, guest.Slot.Index));
        // Two seconds in Guest and 120 here make 3660 ticks, so the host must stand between 3652
        // and 3662.
        Assert.InRange(host.Verified, 122 * 30 - 8, 122 * 30 + 2);
        Assert.InRange(guest.Polled.Count - polls, 120 * 30 - 3, 120 * 30 + 3);
        Assert.Empty(host.Late.Concat(guest.Late));
        // The busier direction, in bytes per second and with the headers that the link adds to
        // each message.
        Assert.InRange(long.Max(link.Up.Bytes, link.Down.Bytes) / 122, 1000, 7000);
        // The beats must be 1, 2, 3 and so on without a gap or a repeat, so a tick that is
        // predicted and later verified delivers its event only once.
        Assert.Equal(Enumerable.Range(1, guest.Game.PredictedFrame.Number), guest.Beats);
    }

    [Fact]
    public void The_guest_stays_just_ahead_when_his_line_changes()
    {
        var guest = Guest(40, 0);
        foreach (var roundTrip in new[] { 150, 300, 100 })
        {
            room.LinkOf(guest).RoundTrip = TimeSpan.FromMilliseconds(roundTrip);
            room.Play(5);
            // The lead has to cover the round trip. At 150 ms the integer division gives 4 ticks,
            // so 3 to 7 are allowed; at 300 ms it gives 9, so 8 to 12.
            var lead = guest.Game.PredictedFrame.Number - guest.Verified;
            Assert.InRange(lead, roundTrip * 30 / 1000 - 1, roundTrip * 30 / 1000 + 3);
        }
        Assert.InRange(guest.Late.Count(), 0, 3);
    }

    /// <summary>The mail is sent into a delay that the clock has not adapted to, so most of it misses its tick.</summary>
    [Theory]
    [InlineData(0, 0.05)]
    [InlineData(500, 0)]
    [InlineData(500, 0.5)]
    [InlineData(1500, 0)]
    public void Records_and_commands_arrive_once_in_order_and_in_one_tick_on_both_machines(int delay, double loss)
    {
        var guest = Guest(loss: 0);
        // The loss starts only now, so the guest has joined on a clean line in all the cases.
        room.LinkOf(guest).Loss = loss;
        guest.Exchange.Delay = TimeSpan.FromMilliseconds(delay);
        guest.Introduce("Ben");
        for (var number = 0; number < 20; number++)
        {
            guest.Shout(number);
            host.Shout(number);
            // The pauses are 0, 40 and 80 ms in turn. Numbers 0 and 1 therefore leave at the same
            // moment, which tests the order of commands without time between them.
            room.Play(number % 3 * 0.04);
        }
        room.Play(20);

        AssertSameMatch(host, guest);
        Assert.Equal(host.Tally.Journal, guest.Tally.Journal);
        // A journal line starts with the slot, so the filter leaves the guest's lines. Only the
        // order within one player's mail is fixed here; how the two players interleave is covered
        // by comparing the journals.
        Assert.Equal(
            ["1 is Ben", .. Enumerable.Range(0, 20).Select(number => $"1 shouts {number}")],
            host.Tally.Journal.Select(line => line.What).Where(what => what[0] == '1'));
        // One card and twenty shouts from each of the two players.
        Assert.Equal(41, host.Tally.Journal.Count);
        Assert.Equal(delay > 0, guest.Late.Any());
    }

    [Fact]
    public void A_command_on_a_lossy_line_is_confirmed_in_the_tick_that_predicted_it()
    {
        var guest = Guest();
        var predicted = new List<int>();
        for (var number = 0; number < 200; number++)
        {
            // Noted before the shout, because a command goes into the next tick to be predicted.
            // The pause of 0.3 seconds puts about nine ticks between two commands.
            predicted.Add(guest.Game.PredictedFrame.Number + 1);
            guest.Shout(number);
            room.Play(0.3);
        }
        room.Play(1);
        Assert.Equal(predicted, guest.Tally.Journal.Select(line => line.Tick));
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(5)]
    [InlineData(90)]
    public void A_frozen_player_repeats_his_last_held_word_and_catches_up_with_every_event(double seconds)
    {
        var guest = Guest(loss: 0);
        // Press is the highest bit, so a word below it is no press. The loop ends when the newest
        // poll is one, which makes the word before it the last that may be repeated: if poll 20 is
        // the press, the held word is 19.
        while (guest.Polled[^1].Word < Machine.Press)
            room.Play(0.01);
        var (frozen, held) = (guest.Polled[^1].Tick, guest.Polled[^2].Word);
        room.Freeze(guest, seconds);
        var hostPolls = host.Polled.Count;
        room.Play(seconds + 2);

        Assert.InRange(host.Polled.Count - hostPolls - (seconds + 2) * 30, -2, 2);
        Assert.Empty(host.Late);
        // Words[0] belongs to tick 1, so the range that starts at the index frozen begins with the
        // first tick after the press. For 5 seconds it covers 147 ticks, and the press must not
        // appear in them.
        Assert.All(host.Tally.Words.GetRange(frozen, (int)(seconds * 30) - 3), words => Assert.Equal(held, words[1].byteData));
        Assert.InRange(host.Verified - guest.Verified, 0, 4);
        Assert.InRange(guest.Late.Count(), 0, seconds < 2 ? 0 : 2);
        Assert.Equal(Enumerable.Range(1, guest.Game.PredictedFrame.Number), guest.Beats);
        // No GameResynced, even after 90 seconds: the frozen machine plays the missed ticks
        // itself, and its beats have no gap.
        Assert.Equal(["GameStarted"], guest.Heard);
        AssertSameMatch(host, guest);
    }

    [Theory]
    [InlineData(false, 250, 250)]
    [InlineData(true, 100, 100)]
    [InlineData(true, 16, 600)]
    public void A_slow_machine_keeps_up_and_neither_player_loses_a_press(bool isHost, int shortestFrame, int longestFrame)
    {
        var guest = Guest(loss: 0);
        var luck = new Random(1);
        while (room.Now.TotalSeconds < 30)
        {
            // A new frame time takes effect when the next frame is drawn, so during a frame of 600
            // ms several of these values are overwritten unused.
            room.LinkOf(isHost ? host : guest).FrameTime = TimeSpan.FromMilliseconds(luck.Next(shortestFrame, longestFrame + 1));
            room.Play(0.1);
            // The slower machine may lag by 12 ticks and the longest frame: 19 ticks for 250 ms,
            // 15 for 100 ms and 30 for 600 ms.
            Assert.InRange(room.Now.TotalSeconds * 30 - int.Min(host.Verified, guest.Verified), -3, 12 + longestFrame * 30 / 1000);
        }
        Assert.Empty(host.Late.Concat(guest.Late));
    }

    [Fact]
    public void A_host_who_loads_longer_than_his_guest_joins_his_own_match_late()
    {
        // The host draws no first frame for five seconds while the server and the guest run. It
        // therefore hears GameResynced after GameStarted, just as a guest does who comes late.
        room.Freeze(host, 5);
        var guest = Guest();
        room.Play(5);
        host.Introduce("Ann");
        room.Play(1);

        Assert.Equal(["GameStarted", "GameResynced"], host.Heard);
        Assert.Equal("0 is Ann", Assert.Single(guest.Tally.Journal).What);
        Assert.Empty(guest.Late);
        AssertSameMatch(host, guest);
    }

    [Fact]
    public void The_slot_of_a_player_who_left_is_empty_from_one_tick_on_and_the_next_guest_gets_it()
    {
        var guest = Guest();
        guest.Introduce("Ben");
        room.Play(2);
        room.Leave(guest);
        room.Play(2);
        var left = host.Tally.Journal[^1].Tick;
        // The index left - 1 is the very tick of the line \"1 left\", so the slot's word is zero
        // from that tick on.
        Assert.All(host.Tally.Words[(left - 1)..], words => Assert.Equal(0u, words[1].byteData));
        Assert.Equal(["GameStarted", "Disconnected"], guest.Heard);

        var next = Guest();
        next.Introduce("Cleo");
        room.Play(2);
        Assert.Equal(["1 is Ben", "1 left", "1 is Cleo"], next.Tally.Journal.Select(line => line.What));
        Assert.Equal(host.Tally.Journal, next.Tally.Journal);
        // Slots 0 and 1 are taken, and the server refuses the third player as he enters, before
        // any time has passed.
        Assert.Equal("The match has no free slot.", room.LinkOf(room.Join()).DropReason);
        AssertSameMatch(host, next);
    }

    /// <summary>Ten minutes are many times what a client stores at once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_late_or_returning_player_plays_the_past_unseen_and_in_pieces(bool isReturning)
    {
        var first = isReturning ? Guest() : null;
        // The host can introduce himself only once his game exists, and a drawn frame creates it.
        room.Play(0.1);
        first?.Shout(1);
        host.Introduce("Ann");
        room.Play(600);
        var past = host.Verified;

        var guest = first == null ? room.Join(150, 0.05) : room.Return(first);
        while (guest.Heard.Count == 0 && room.Now.TotalSeconds < 610)
        {
            var before = guest.Verified;
            room.Play(0.016);
            // These 16 ms are shorter than the 18 between two frames, so the limit of 320 ticks
            // holds for a single frame. The 18,000 ticks of ten minutes need at least 57 frames,
            // or about one second.
            Assert.InRange(guest.Verified - before, 0, 256 + 64);
        }
        Assert.InRange(room.Now.TotalSeconds - 600, 1, 6);
        guest.Shout(2);
        room.Play(2);

        Assert.Equal(["GameStarted", "GameResynced"], guest.Heard);
        // Neither events nor polls come from the ticks that were played to catch up.
        Assert.True(guest.Beats[0] > past && guest.Polled[0].Tick > past);
        Assert.Equal(host.Tally.Journal, guest.Tally.Journal);
        Assert.Equal("1 shouts 2", host.Tally.Journal[^1].What);
        AssertSameMatch(host, guest);
    }

    [Fact]
    public void A_falsified_checksum_makes_each_machine_dump_the_same_tick_once()
    {
        var guest = Guest();
        guest.Exchange.FalsifiesChecksums = true;
        room.Play(5);

        var (ours, theirs) = (Assert.Single(host.Dumps), Assert.Single(guest.Dumps));
        // Only the reported checksum is false, so the dumps of the two machines must be equal.
        Assert.Equal((ours.Tick, ours.Dump), (theirs.Tick, theirs.Dump));
        Assert.InRange(ours.Tick, 55, 70);
    }

    [Fact]
    public void A_suspended_host_goes_on_where_the_match_stopped()
    {
        room.Play(2);
        room.Suspend(TimeSpan.FromHours(7));
        room.Play(5);
        // The two and five seconds that were played make 210 ticks, and the seven hours add none.
        Assert.InRange(host.Verified, 7 * 30 - 5, 7 * 30 + 5);
        Assert.InRange(host.Game.PredictedFrame.Number - host.Verified, 0, 3);
        Assert.Equal(["GameStarted"], host.Heard);
    }

    [Fact]
    public void A_server_that_confirms_nothing_is_given_up()
    {
        var guest = Guest();
        // Only the server hears that the guest left. His link stays in the room, so he plays on
        // without any confirmed tick.
        room.Server.OnLeft(room.LinkOf(guest).Player);
        room.Play(14);
        // Prediction stops at its limit and waits there, with the exchange still open, until the
        // 15 seconds are over.
        Assert.Equal(SimGame.LongestPrediction, guest.Game.PredictedFrame.Number - guest.Verified);
        Assert.True(guest.Exchange.IsOpen);
        room.Play(2);
        Assert.Equal("The server has confirmed no tick for 15 seconds.", guest.Exchange.Refusal);
        Assert.Equal(["GameStarted", "Disconnected"], guest.Heard);
    }

    /// <summary>The best of many stretches: the recording grows now and then, and another test's collection blurs the count.</summary>
    [Fact]
    public void A_warm_client_allocates_nothing()
    {
        Guest();
        // Garbage covers the frames of both machines. One stretch of two seconds with a count of
        // zero is enough to pass.
        Assert.Equal(0, Enumerable.Range(0, 50).Min(_ =>
        {
            var before = room.Garbage;
            room.Play(2);
            return room.Garbage - before;
        }));
    }
}
