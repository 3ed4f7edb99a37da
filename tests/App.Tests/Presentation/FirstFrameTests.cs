using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>What a screen shows in the frame in which it opens.</summary>
public sealed class FirstFrameTests : Arena
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_result_brings_its_parts_in_once(bool isWin)
    {
        KelSimulation.SendCommand(new FinishGameCommand { isWin = isWin });
        Until(() => Visit.TopWindow is BaseGameEndWindow);
        var parts = Visit.TopWindow!.Object.GetBelow<CanvasGroup>()
            .Where(part => part is { Alpha: 0, Object.ActiveInHierarchy: true }).ToList();
        Assert.Contains(parts, part => part.Object.Name == "Banner");
        Assert.True(parts.Count > 1);
        Until(() => parts.TrueForAll(part => part.Alpha == 1));
    }

    /// <summary>The hills' lower half lies behind the ground of a picture, which takes some frames to be drawn.</summary>
    [Fact]
    public void Hills_are_whole_until_the_picture_before_them_is_there()
    {
        var window = Canvas.Create("Menu").Rect;
        EveningHills.AddBehindGround(window, "Camp", new EveningHills());
        Show.Current.Frame(0.1);
        Assert.False(window.Object.GetFirstBelow<Clip>()!.Enabled);
    }
}
