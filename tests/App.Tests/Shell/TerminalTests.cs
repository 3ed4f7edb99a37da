using Cairnfall.App.Tests.Together;

namespace Cairnfall.App.Tests.Shell;

public sealed class TerminalTests
{
    /// <summary>With a sound card there is no line at all.</summary>
    [Fact]
    public void A_missing_sound_card_costs_one_line()
    {
        using var game = new RunningProgram();
        game.Start($"--at 0.1 --picture {game.Folder}/start.png", isMuted: false);

        Assert.Equal(0, game.WaitForExitCode());
        Assert.Contains(game.Output.Trim(), (string[])["", "There is no sound card: the game stays silent."]);
    }

    [Fact]
    public void A_new_player_is_told_that_a_match_past_the_menu_saves_nothing()
    {
        using var game = new RunningProgram(isNewPlayer: true);
        game.Start($"--bot --at 0.1 --picture {game.Folder}/start.png");

        Assert.Equal(0, game.WaitForExitCode());
        Assert.Equal("You have not finished the first lessons yet, so nothing is saved this time.", game.Output.Trim());
    }

    [Fact]
    public void A_graphics_driver_that_is_too_old_costs_one_line()
    {
        using var game = new RunningProgram();
        game.Start("--log", openGl: "2.1");

        Assert.Equal(2, game.WaitForExitCode());
        Assert.Equal("The window did not open: the graphics driver offers no OpenGL 3.3.", game.Output.Trim());
    }
}
