/*
 * Checks which systems a match runs with and how some of them behave during a pause. The first
 * test only builds the list from a configuration, while the other two play a headless match and
 * pause it by command.
 */
using Cairnfall.Sim.Tests.Modes;

namespace Cairnfall.Sim.Tests;

public class SystemSetupTest
{
    [Theory]
    [InlineData(0, 0, 66, typeof(MapInitializationSystem))]
    [InlineData(1, 1, 66, typeof(PerkRandomizerSystem))]
    [InlineData(0, 1, 67, typeof(MapInitializationSystem))]
    public void The_first_match_has_lessons_and_later_ones_have_altars(int gameStage, int worldPerkWeight, int count, Type first)
    {
        // The perk is listed in each case, but with a weight of 0 it must not bring in
        // AllWorldPerksSystem. With a weight of 1 the first match has 67 systems instead of 66.
        var systems = SystemSetup.CreateSystems(new RuntimeConfig
        {
            GameStage = gameStage,
            worldPerks = [new(WorldPerkId.Meteor, worldPerkWeight)],
        });
        Assert.Equal((count, first), (systems.Length, systems[0].GetType()));
        Assert.Equal(gameStage == 0, systems.Any(system => system is TutorialSystem));
        Assert.Equal(worldPerkWeight > 0, systems.Any(system => system is AllWorldPerksSystem));
        Assert.IsType<DynamicMapLoaderSystem>(systems[^1]);
    }

    [Fact]
    public void What_is_created_in_a_pause_gets_its_look()
    {
        using var match = new HeadlessMatch("start-landing");
        match.Game.SendCommand(new PlayerSlot(0), new ChangePauseStateCommand { gamePaused = true });
        // The command needs a moment to take effect, which the next assertion confirms.
        match.Wait(2);
        Assert.True(match.Frame.IsPaused);
        Assert.True(match.Frame.Has<ViewAsset>(match.Frame.Create(AssetId.Of("things/crate"))));
    }

    /// <summary>Without the clock, the bots' periodic services would never run again.</summary>
    [Fact]
    public void Bots_think_by_a_clock_that_stands_during_a_pause()
    {
        using var match = new HeadlessMatch("start-landing");
        match.Wait(10);
        match.Game.SendCommand(new PlayerSlot(0), new ChangePauseStateCommand { gamePaused = true });
        match.Wait(10);
        // Of the 20 ticks waited the clock counts only 11, so it stands once the pause has taken
        // hold.
        Assert.Equal(match.Frame.DeltaTime * 11, match.Frame.BehaviourTime);
    }
}
