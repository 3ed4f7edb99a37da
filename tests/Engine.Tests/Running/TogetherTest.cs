/*
 * Tests matches in which the turns of some players arrive late, so that a machine runs ahead on a
 * predicted frame and corrects it when the real turns come. Join adds a machine to the shared
 * exchange, and Tick moves the machines on in turn. Where Ben has to send something unusual, Play
 * puts his turns into the exchange by hand and ticks Ann's machine alone. PredictedFrame is how
 * far a machine has run ahead, and VerifiedFrame is how far it has the turns of both players.
 */
using static Cairnfall.Engine.Tests.Playground;

namespace Cairnfall.Engine.Tests;

/// <summary>Two machines play one match, each with its own player, and their turns take some ticks to reach the other.</summary>
public class TogetherTest
{
    /// <summary>
    /// A turn reaches the other machine four ticks late, which explains the distances in the
    /// expected texts. Both fields are new for each test, because xUnit creates the class anew.
    /// </summary>
    private readonly Exchange exchange = new(2) { IsShared = true, Delay = 4 };
    private readonly List<string> heard = [];

    private SimGame Join(PlayerSlot player, params SimSystem[] systems)
    {
        // Every machine offers a configuration; the first one wins.
        var game = new SimGame(new Playground(systems).Setup with
        {
            Config = new Seeded { Seed = player.Index }, LocalPlayers = [player], Exchange = exchange, ReplayMode = true,
        });
        // The text names the predicted tick at the moment of hearing, which can be later than the
        // tick that raised the event.
        game.Events.Subscribe<EventWandererFell>(this, said =>
            heard.Add($"{player} hears {said.damage} of {said.blow.Strength} in {game.PredictedFrame.Number}"));
        game.Events.Subscribe<EventNightFell>(this, night =>
            heard.Add($"{player} sees night {night.Tick} in {game.PredictedFrame.Number}"));
        return game;
    }

    /// <summary>
    /// The games tick one after the other within a round, so their order in the call decides who
    /// sends first and also the order of the lines in heard.
    /// </summary>
    private static void Tick(int ticks, params SimGame[] games)
    {
        for (; ticks > 0; ticks--)
        {
            foreach (var game in games)
                game.Tick();
        }
    }

    [Fact]
    public void Own_deeds_show_at_once_those_of_the_other_later_and_each_of_them_once()
    {
        var night = new Rule(frame =>
        {
            if (frame.Number == 2)
                frame.Events.NightFell();
        });
        using var ann = Join(Ann, night);
        using var ben = Join(Ben, night);
        ann.SendCommand(Ann, new Say { number = 7 });
        Tick(12, ann, ben);

        Assert.Equal(
            [
                $"{Ann} hears 7 of 0 in 1", $"{Ben} hears 7 of 0 in 5",
                $"{Ann} sees night 2 in 6", $"{Ben} sees night 2 in 6",
            ],
            heard);
        Assert.Equal((12, 12), (ann.PredictedFrame.Number, ben.PredictedFrame.Number));
    }

    [Fact]
    public void A_log_can_leave_out_what_a_rule_will_report_again()
    {
        using var _ = new LogLines(); // Puts the former sink back.
        using var ann = Join(Ann, new Rule(frame => Log.Info($"tick {frame.Number}")));
        using var ben = Join(Ben);
        // The sink is static, so it is set after both machines have joined and LogLines must
        // restore it at the end.
        Log.Sink = new FinalLog(heard);
        Tick(12, ann, ben);

        // Ticks that are predicted and run again would appear more than once if the sink did not
        // leave them out.
        Assert.Equal(Enumerable.Range(1, ann.VerifiedFrame.Number).Select(tick => $"tick {tick}"), heard);
    }

    /// <summary>The rule depends on both players' input, so any wrong prediction that is not rolled back shows.</summary>
    [Fact]
    public void Both_come_to_the_same_whatever_the_delay()
    {
        // Each machine gets its own rule, so no state can pass between them except through the
        // exchange.
        static SimSystem Rules() => new Rule(frame =>
        {
            for (var player = 0; player < 2; player++)
            {
                var word = frame.GetPlayerInput(player).byteData;
                // Multiplying by 31 makes the result depend on the order of the words. Ann's words
                // are multiples of 3 and draw a random number, while Ben's do so when tick / 5 is
                // a multiple of 3. A wrong guess can therefore shift the later draws as well.
                frame.Global.nights = frame.Global.nights * 31 + (int)word + (word % 3 == 0 ? frame.Rng.NextInt(0, 100) : 0);
            }
        });
        using var ann = Join(Ann, Rules());
        using var ben = Join(Ben, Rules());
        var asked = new HashSet<(PlayerSlot, int)>();
        foreach (var game in new[] { ann, ben })
        {
            game.Callbacks.Subscribe<PollInput>(this, poll =>
            {
                // Input may be asked for once per player and tick, even though ticks are run again
                // after a rollback.
                Assert.True(asked.Add((poll.Player, poll.Tick)));
                // The word changes every fifth tick. In tick 10 Ann gives 2 * 3 = 6 and Ben 2 * 4
                // = 8.
                poll.SetInput(new Input { byteData = (uint)(poll.Tick / 5 * (poll.Player.Index + 3)) }, poll.Tick % 2 == 0);
            });
        }

        for (var delay = 0; delay < 12; delay++)
        {
            // The delay changes in the middle of the match, so turns that are under way meet a new
            // one. In all this makes 12 * 20 = 240 ticks.
            exchange.Delay = delay;
            Tick(20, ann, ben);
        }

        Assert.Equal(ann.VerifiedFrame.Number, ben.VerifiedFrame.Number);
        Assert.Equal(ann.VerifiedFrame.Hash(), ben.VerifiedFrame.Hash());

        // Once all turns have arrived, the predicted frame equals the verified one.
        exchange.Delay = 0;
        Tick(1, ann, ben);
        // Ben ticks after Ann, so her turn for this tick is already there when he needs it. She
        // ticks before his is sent, so she is not compared.
        Assert.Equal((ben.VerifiedFrame.Number, ben.VerifiedFrame.Hash()), (ben.PredictedFrame.Number, ben.PredictedFrame.Hash()));

        var wrong = 0;
        using var again = new SimGame(ben.Recording.Replay());
        again.Callbacks.Subscribe<ChecksumError>(this, _ => wrong++);
        Tick(ben.VerifiedFrame.Number, again);
        Assert.Equal((0, ben.VerifiedFrame.Hash()), (wrong, again.VerifiedFrame.Hash()));
    }

    /// <summary>Ben's machine is played by hand: in a pause it sends what a real one would hold back.</summary>
    [Fact]
    public void What_arrives_in_a_pause_is_kept_for_the_resume()
    {
        var log = new List<string>();
        using var ann = Join(Ann, new Doorkeeper(log, runsInPause: false));
        var record = new Name { name = "Ben" }.ToByteArray();
        Play(ann, Command(new Hold { pause = true }), Command(new Say { number = 1 }) with { Record = record },
            Command(new Say { number = 2 }), Command(new Hold { pause = false }));

        // The tick is run more than once and the Doorkeeper writes each time, hence Distinct. The
        // record was sent for tick 2 and waited until tick 5, after the resume in tick 4.
        Assert.Equal([$"{Ben} comes in 5"], log.Distinct());
        // Say 1 is carried out in tick 5 and Say 2 in tick 6. Ann hears them when she has
        // predicted four ticks further, and the Strength of 1 is Ben's index.
        Assert.Equal([$"{Ann} hears 1 of 1 in 9", $"{Ann} hears 2 of 1 in 10"], heard);
    }

    [Fact]
    public void Every_system_hears_once_that_a_player_has_left_in_a_pause_and_his_waiting_mail_is_void()
    {
        List<string> awake = [], asleep = [];
        using var ann = new SimGame(new Playground(new Doorkeeper(awake, true), new Doorkeeper(asleep, false)).Setup with
        {
            Exchange = exchange,
        });
        var record = new Name().ToByteArray();
        Play(ann, Command(new Hold { pause = true }), new PlayerTurn { Record = record }, new PlayerTurn { HasLeft = true });

        // The lists are compared whole, so they also show that Ben's record, sent in the pause,
        // never led to an arrival.
        Assert.Equal([$"{Ben} leaves in 3"], awake);
        // This one sleeps through tick 3 and is told in tick 4, after the other has ended the
        // pause.
        Assert.Equal([$"{Ben} leaves in 4"], asleep);
        Assert.False(ann.PredictedFrame.IsPaused);

        using var again = new SimGame(ann.Recording.Replay());
        Tick(ann.VerifiedFrame.Number, again);
        Assert.Equal(ann.VerifiedFrame.Hash(), again.VerifiedFrame.Hash());
    }

    [Fact]
    public void Nobody_runs_away_from_somebody_who_is_late()
    {
        using var ann = Join(Ann);
        using var ben = Join(Ben);
        Tick(100, ann);
        // Without a turn from Ben nothing is verified, and Ann stops predicting at the limit.
        Assert.Equal((0, Prediction.Longest), (ann.VerifiedFrame.Number, ann.PredictedFrame.Number));
        Tick(60, ben, ann);
        Assert.True(ben.VerifiedFrame.Number > 50);
    }

    [Fact]
    public void Machines_that_disagree_print_the_same_tick()
    {
        var dumps = new List<ChecksumError>();
        using var ann = Join(Ann);
        // The division gives 0 up to tick 9, so this rule first writes something different in tick
        // 10. Ann's machine has no such rule.
        using var ben = Join(Ben, new Rule(frame => frame.Global.nights = frame.Number / 10));
        foreach (var game in new[] { ann, ben })
            game.Callbacks.Subscribe<ChecksumError>(this, dumps.Add);
        Tick(30, ann, ben);

        // The frames go on differing, but each machine reports it once.
        Assert.Equal(2, dumps.Count);
        Assert.Equal(dumps[0].Tick, dumps[1].Tick);
        Assert.NotEqual(dumps[0].Dump, dumps[1].Dump);
    }

    /// <summary>
    /// The command is packed with the same list of kinds that the game uses, because the bytes must
    /// be readable there.
    /// </summary>
    private static PlayerTurn Command(PlayerCommand command) =>
        new() { Command = new CommandKinds(new Playground().CreateCommands(new Seeded())).Write(command) };

    /// <summary>Ben sends these turns from tick 1 on, and then empty ones.</summary>
    private void Play(SimGame ann, params PlayerTurn[] turns)
    {
        for (var tick = 1; tick <= 20; tick++)
        {
            // The turn for a tick is sent before Ann makes that tick. Past the end of the list
            // ElementAtOrDefault gives the default.
            exchange.Send(tick, Ben.Index, turns.ElementAtOrDefault(tick - 1));
            ann.Tick();
        }
    }

    private sealed class FinalLog(List<string> lines) : LogSink
    {
        public override void Write(LogLevel level, string line)
        {
            if (!IsPredicting)
                lines.Add(line);
        }
    }

    /// <summary>Writes down who comes and leaves. One that runs in a pause ends it when a player leaves.</summary>
    private sealed class Doorkeeper(List<string> log, bool runsInPause) : SignalOnlySystem, IPlayerDataSet, IPlayerLeft
    {
        public override bool RunsInPause => runsInPause;

        public void OnPlayerDataSet(Frame frame, PlayerSlot player) => log.Add($"{player} comes in {frame.Number}");

        public void OnPlayerLeft(Frame frame, PlayerSlot player)
        {
            log.Add($"{player} leaves in {frame.Number}");
            // Signals about a player who left reach a system in a pause if it runs there, so it
            // can lift the pause that nobody else may end.
            if (runsInPause)
                frame.Resume();
        }
    }
}
