using Cairnfall.App.Tests.Together;

namespace Cairnfall.App.Tests.Shell;

public sealed class TerminalTests
{
    /// With a sound card there is no line at all.
    [Fact]
    public void A_missing_sound_card_costs_one_line()
    {
        using var game = new RunningProgram();
        game.Start($"--at 0.1 --picture {game.Folder}/start.png", isMuted: false);

        Assert.Equal(0, game.WaitForExitCode());
        Assert.Contains(game.Output.Trim(), (string[])["", "There is no sound card: the game stays silent."]);
    }
}
