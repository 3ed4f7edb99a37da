/*
 * Runs an Arena with a real player, from the polled input and the commands to the hero's steps and
 * the match clock. Join makes the hero and ties him to the player's slot, and InputOf reads what
 * the input provider last stored for him.
 */
namespace Cairnfall.Sim.Tests;

public class LoopTest
{
    private static readonly PlayerSlot Player = new(0);

    [Fact]
    public void A_hero_goes_where_his_player_steers_and_lies_still_when_dead()
    {
        using var arena = new Arena("........\na.......\n........");
        var hero = Join(arena);
        arena.Game.Callbacks.Subscribe<PollInput>(this, poll => poll.SetInput(new Input
        {
            byteData = InputSerializer.Serialize(new() { movementAngle = -90, movementPressed = true, attackPressed = true }),
        }));
        arena.Wait(20);
        // At 5 units a second and 30 ticks a second, 20 ticks make 3.33 units.
        Assert.Equal(5 * 20 / 30f, arena.PlaceOf(hero).X - arena.PlaceOf('a').X, 0.01f);
        Assert.True(InputOf(arena, hero).previousAttackPressed);

        arena.Do(frame => new Attack(EntityHandle.None, 100, DamageType.Inevitable).AddSingleTarget(hero).Perform(frame));
        var place = arena.PlaceOf(hero);
        arena.Wait(5);
        // The subscription still delivers movement and attack, yet a dead hero's input is empty
        // and he stays where he fell.
        Assert.Equal((place, default), (arena.PlaceOf(hero), InputOf(arena, hero)));
    }

    [Fact]
    public void The_match_clock_stands_during_a_pause()
    {
        using var arena = new Arena("a");
        Join(arena);
        arena.Wait(10);
        var time = arena.Frame.Global.simulationTime;
        Assert.Equal(arena.Frame.DeltaTime * arena.Frame.Number, time);

        arena.Game.SendCommand(Player, new ChangePauseStateCommand { gamePaused = true });
        arena.Wait(10);
        // One more tick counts before the pause takes hold; the other 9 do not.
        Assert.Equal(time + arena.Frame.DeltaTime, arena.Frame.Global.simulationTime);
        arena.Game.SendCommand(Player, new ChangePauseStateCommand { gamePaused = false });
        arena.Wait(11);
        // Resuming also costs a tick: of these 11 only 10 count, which with the one from above
        // makes 11.
        Assert.Equal(time + arena.Frame.DeltaTime * 11, arena.Frame.Global.simulationTime);
    }

    private static EntityHandle Join(Arena arena) => arena.Do(frame =>
    {
        var hero = Arena.Enter(frame, arena['a'], "Hero");
        frame.Set(hero, new Hero());
        RealPlayerSystem.PrepareHeroForRealPlayer(frame, hero, Player);
        return hero;
    });

    private static InputData InputOf(Arena arena, EntityHandle hero) => arena.Frame.Get<RealPlayerInputProvider>(hero).inputData;
}
