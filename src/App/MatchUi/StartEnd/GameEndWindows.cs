using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

public sealed class GameCompleteWindow : BaseGameEndWindow
{
    protected override AudioClipData Sound => audioConfig.WinSound;
    protected override ResultMood Mood => ResultMood.Won;
}

public sealed class GameOverWindow : BaseGameEndWindow
{
    protected override AudioClipData Sound => audioConfig.LooseSound;
    protected override ResultMood Mood => ResultMood.Lost;
}

/// <summary>The result of the endless mode, which has no goal: it shows the number of stages completed.</summary>
public sealed class InfiniteGameCompleteWindow : BaseGameEndWindow
{
    private Label number = null!;

    protected override AudioClipData Sound => audioConfig.WinSound;
    protected override ResultMood Mood => ResultMood.Won;

    public void SetStageCompletedCount(int count) => number.Text = count.ToString();

    protected override void BuildLines(Rect column)
    {
        var line = AddRow(column, "Line", 90).ComeIn();
        line.AddLabel("Text", Words.description, 48);
        number = line.AddLabel("Number", "", 110, TextLook.Thick);
        number.Color = Palette.Gold.Light;
        number.Shade = Palette.Gold.Full;
    }
}
