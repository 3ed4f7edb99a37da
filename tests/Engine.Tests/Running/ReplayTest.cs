/*
 * Tests that a match is repeatable, both while it runs and from its recording. In replay mode the
 * game runs ticks a second time and throws an UnrepeatableTickException when the result differs,
 * so the first two tests use rules that keep state in a captured variable. The other two play a
 * recording again and feed the game random bytes in place of a player's turns.
 */
using static Cairnfall.Engine.Tests.Playground;

namespace Cairnfall.Engine.Tests;

public class ReplayTest
{
    [Fact]
    public void A_rule_that_remembers_something_beside_the_frame_is_found_out()
    {
        var secret = 0;
        using var game = new Playground(new Rule(frame =>
        {
            // The first entity of a match gets the handle (1, 1), so later ticks can name it
            // without remembering anything.
            var wanderer = frame.Number == 1 ? frame.Arrive(new Wanderer()) : new EntityHandle(1, 1);
            if (frame.Number == 5)
                frame.Get<Wanderer>(wanderer).health = ++secret;
        })).Start();
        for (var i = 0; i < 4; i++)
            game.Tick();

        // Ticks 1 to 4 don't touch the secret and pass. Tick 5 runs twice and writes 1, then 2,
        // because the captured variable is not rolled back with the frame.
        var error = Assert.Throws<UnrepeatableTickException>(game.Tick);

        Assert.Equal("Tick 5 went otherwise the second time. Wanderer of E.00001.001: health: 1 | health: 2", error.Message);
    }

    /// <summary>This rule's hidden state shows only when several ticks are rolled back.</summary>
    [Fact]
    public void A_rule_that_knows_how_far_the_match_has_come_is_found_out_later()
    {
        var newest = 0;
        using var game = new Playground(new Rule(frame =>
        {
            // Running a tick again at once gives the same value, since newest still equals its
            // number. After the match has reached tick 31, a second run of tick 24 writes 31 in
            // place of 24.
            newest = int.Max(newest, frame.Number);
            frame.Global.nights = newest;
        })).Start();

        var error = Assert.Throws<UnrepeatableTickException>(() => ExampleMatch.Play(game, 100));

        Assert.Equal("Tick 24 went otherwise the second time. global record: nights: 24 | nights: 31", error.Message);
    }

    [Fact]
    public void A_recorded_match_can_be_watched_again()
    {
        using var game = ExampleMatch.Start();
        game.SendCommand(Ann, new CarryHome());
        ExampleMatch.Play(game, 200);

        var wrong = new List<int>();
        using var again = new SimGame(game.Recording.Replay());
        again.Callbacks.Subscribe<ChecksumError>(this, error => wrong.Add(error.Tick));
        ExampleMatch.Play(again, 100);
        Assert.Equal((100, game.Recording.HashOf(100)), (again.VerifiedFrame.Number, again.VerifiedFrame.Hash()));

        // Tampering with the frame is detected in the next tick.
        again.VerifiedFrame.DeltaTime *= 2;
        ExampleMatch.Play(again, 300);
        // The ticks after 101 build on the same altered frame, yet the error is reported once.
        Assert.Equal([101], wrong);
        // The recording holds 200 ticks, so the match stays there although more were asked for.
        Assert.Equal(200, again.VerifiedFrame.Number);
    }

    [Fact]
    public void Records_and_commands_that_nobody_can_read_never_arrive()
    {
        using var lines = new LogLines();
        var exchange = new Exchange(2);
        using var game = new SimGame(new Playground(new Greeter()).Setup with { Exchange = exchange, ReplayMode = true });
        var random = new Random(3);
        for (var tick = 1; tick <= 300; tick++)
        {
            // Each has 0 to 11 bytes, and the fixed seed makes the noise the same in each run.
            var (record, command) = (new byte[random.Next(12)], new byte[random.Next(12)]);
            random.NextBytes(record);
            random.NextBytes(command);
            exchange.Send(tick, Ben.Index, new PlayerTurn { Record = record, Command = command });
            game.Tick();
        }
        Assert.Equal(300, game.VerifiedFrame.Number);
        // The Greeter adds the length of a name that arrives, so a readable record with a name in
        // it would show here.
        Assert.Equal(0, game.VerifiedFrame.Global.nights);
        // There are 300 turns of noise but at most ten lines, so a noisy player must not flood the
        // log.
        Assert.InRange(lines.Errors.Count(), 1, 10);
        Assert.All(lines.Errors, line => Assert.Matches(@"^What player 1 sent for tick \d+ is dropped. Unreadable: ", line));
    }

    private sealed class Greeter : SignalOnlySystem, IPlayerDataSet
    {
        public void OnPlayerDataSet(Frame frame, PlayerSlot player)
            => frame.Global.nights += frame.GetPlayerData<Name>(player)!.name?.Length ?? 0;
    }
}
