/*
 * Tests how a single SimGame carries out commands, pauses, arrivals, failing rules and the
 * transforms kept for drawing. Most tests build a Playground with small systems, call Tick by hand
 * and compare what was heard or logged after a known number of ticks. Start(false) switches replay
 * mode off where a failure should be logged instead of thrown, or where a rule counts its own runs
 * and a repeated tick would count twice.
 */
using static Cairnfall.Engine.Tests.Playground;

namespace Cairnfall.Engine.Tests;

public class SimGameTest
{
    private readonly List<int> heard = [];

    /// <summary>
    /// Collects the damage of each event, which is the number that a player said. The game is
    /// handed back so that the call can wrap its creation.
    /// </summary>
    private SimGame Listen(SimGame game)
    {
        game.Events.Subscribe<EventWandererFell>(this, said => heard.Add(said.damage));
        return game;
    }

    [Fact]
    public void Commands_take_one_tick_each_and_none_is_lost()
    {
        using var game = Listen(new Playground().Start());
        foreach (var number in new[] { 1, 2, 3 })
            game.SendCommand(Ann, new Say { number = number });
        game.Tick();
        Assert.Equal([1], heard);
        // Two of these ticks deliver 2 and 3. The others show that nothing is heard again.
        for (var i = 0; i < 5; i++)
            game.Tick();
        Assert.Equal([1, 2, 3], heard);
    }

    /// <summary>A resume and a surrender are sent in the same frame; the surrender must not be lost in the pause.</summary>
    [Fact]
    public void In_a_pause_only_the_resume_is_carried_out_and_the_rest_follows()
    {
        var ticks = 0;
        using var game = Listen(new Playground(new Rule(_ => ticks++), new Sleeper()).Start(false));
        game.SendCommand(Ann, new Hold { pause = true });
        game.SendCommand(Ann, new Say { number = 1 });
        game.Tick();

        // The tick of the pause runs whole, also the rules behind the command.
        Assert.Equal((1, true), (ticks, game.VerifiedFrame.IsPaused));
        game.Tick();
        game.Tick();
        // The frame number goes on in a pause, while the rule stands still.
        Assert.Equal((1, 3), (ticks, game.VerifiedFrame.Number));
        Assert.Empty(heard);

        game.SendCommand(Ann, new Hold { pause = false });
        game.SendCommand(Ann, new Say { number = 2 });
        game.Tick();
        // The resume has overtaken Say 1, which was sent before it. That takes up tick 4, so 1 is
        // heard in tick 5 and 2 in tick 6.
        Assert.Empty(heard);
        game.Tick();
        game.Tick();
        Assert.Equal([1, 2], heard);
        // The rule ran in ticks 1, 5 and 6. In tick 4, which carried out the resume, it was still
        // paused.
        Assert.Equal(3, ticks);

        // A resume also enables a system that was disabled before the pause.
        Assert.True(game.VerifiedFrame.IsSystemEnabled<Sleeper>());
    }

    [Fact]
    public void Players_arrive_in_order_before_anything_else_and_who_fails_stops_nobody()
    {
        var log = new List<string>();
        using var lines = new LogLines();
        var rules = new Playground(new Rule(frame => log.Add($"tick {frame.Number}")), new Porter(log));
        using var game = new SimGame(rules.Setup with { LocalPlayers = [Ben, Ann], Exchange = new Exchange(2) });
        game.SendPlayerData(Ben, new Name { name = "Ben" });
        game.SendPlayerData(Ann, new Name());
        game.Tick();
        game.Tick();

        // The Porter stands behind the Rule in the list of systems, yet "Ben" comes before "tick
        // 1", because arrivals are signalled before the systems update. Ann has no name, so the
        // Porter throws for her and she leaves no entry.
        Assert.Equal(["Ben", "tick 1", "tick 2"], log);
        Assert.StartsWith("The arrival of player 0 failed in tick 1: ", Assert.Single(lines.Errors));
        Assert.Equal("Ben", game.VerifiedFrame.GetPlayerData<Name>(Ben)!.name);
    }

    [Fact]
    public void A_rule_that_throws_is_named_and_the_next_one_has_its_turn()
    {
        using var lines = new LogLines();
        var later = 0;
        var rules = new Playground(new Rule(frame => throw new InvalidOperationException("ouch")), new Rule(_ => later++));
        using (var game = rules.Start(false))
            game.Tick();
        Assert.Equal(1, later);
        Assert.StartsWith("Rule failed in tick 1: System.InvalidOperationException: ouch", Assert.Single(lines.Errors));

        // A strict match rethrows.
        using var strict = rules.Start();
        // Replay mode makes the match strict: the exception leaves Tick and is not just logged.
        Assert.Throws<InvalidOperationException>(strict.Tick);
    }

    [Fact]
    public void Who_survives_because_a_listener_failed_can_be_destroyed_later()
    {
        using var lines = new LogLines();
        using var game = new Playground(new Rule(frame =>
        {
            var wanderer = frame.Number == 1 ? frame.Arrive(new Wanderer { health = 1 }) : new EntityHandle(1, 1);
            frame.Destroy(wanderer);
        }), new Gravedigger()).Start(false);
        game.Tick();
        // The listener threw during the removal, so the wanderer is still there, but with its
        // health already lowered to 0.
        Assert.Equal((1, 1), (lines.Errors.Count(), game.VerifiedFrame.Count<Wanderer>()));
        game.Tick();
        Assert.Equal((1, 0), (lines.Errors.Count(), game.VerifiedFrame.Count<Wanderer>()));
    }

    [Fact]
    public void Pictures_glide_unless_somebody_is_new_or_has_jumped()
    {
        using var game = new Playground(new Rule(Stroll)).Start();
        game.Tick();
        var walker = new EntityHandle(1, 1);
        // The walker was created in this tick, so there is no earlier place to glide from.
        Assert.Null(game.LastTransform(walker));
        game.Tick();
        // Each tick moves the walker by 1, so after tick 2 it stands at 2 and came from 1.
        Assert.Equal(1, game.LastTransform(walker)?.Position.X);
        game.Tick();
        // Tick 3 marks a jump, which hides the earlier place for that one tick.
        Assert.Null(game.LastTransform(walker));
        game.Tick();
        Assert.Equal(3, game.LastTransform(walker)?.Position.X);

        static void Stroll(Frame frame)
        {
            if (frame.Number == 1)
                frame.Set(frame.Create(), new SimTransform());
            foreach (var walker in frame.Each<SimTransform>())
            {
                walker.Value.Position.X += 1;
                if (frame.Number == 3)
                    frame.MarkJump(walker.Entity);
            }
        }
    }

    private sealed class Gravedigger : SignalOnlySystem, IComponentRemoved<Wanderer>
    {
        public void OnRemoved(Frame frame, EntityHandle entity, ref Wanderer component)
        {
            // The health is lowered even when this throws. With health 1 the first removal fails
            // and leaves 0, and the second one passes.
            if (component.health-- > 0)
                throw new InvalidOperationException("not yet");
        }
    }

    private sealed class Sleeper : SignalOnlySystem
    {
        public override void OnInit(Frame frame) => frame.DisableSystem<Sleeper>();
    }

    private sealed class Porter(List<string> log) : SignalOnlySystem, IPlayerDataSet
    {
        public void OnPlayerDataSet(Frame frame, PlayerSlot player) =>
            log.Add(frame.GetPlayerData<Name>(player)!.name ?? throw new InvalidOperationException("nameless"));
    }
}
