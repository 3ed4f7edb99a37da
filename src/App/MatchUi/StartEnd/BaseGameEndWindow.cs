using Cairnfall.Stage;

namespace Cairnfall.App;

/// How the match went: the hero, what was earned, and the way home.
public abstract class BaseGameEndWindow : Window
{
    private Picture heroImage = null!;
    private Label coinsField = null!;
    private Label trophiesField = null!;

    protected abstract string Title { get; }

    public void SetHero(Icon? heroSprite) => heroImage.Icon = heroSprite;

    public void UpdateRewards(RewardsData rewards)
    {
        coinsField.Text = $"+{rewards.CoinsCollected}";
        trophiesField.Text = $"+{rewards.Trophies}";
        trophiesField.Object.Active = rewards.Trophies != 0;
    }

    protected internal override void Build(Rect window)
    {
        var frame = window.AddWindow("Panel", Title);
        frame.Panel.Rect.PinCenter(At.Center, 0, 0, 760, 560);
        heroImage = frame.Content.AddPicture("Hero", null);
        heroImage.Rect.Pin(At.Top, 0, -10, 180, 180);
        coinsField = frame.Content.AddLabel("Coins", "", 44);
        coinsField.Rect.Pin(At.Center, -120, -20, 220, 60);
        trophiesField = frame.Content.AddLabel("Trophies", "", 44);
        trophiesField.Rect.Pin(At.Center, 120, -20, 220, 60);
        frame.Content.AddButton<BackToMenuButtonView>("BackToMenu", "Go on", Palette.Gold).Rect.Pin(At.Bottom, 0, 8, 320, 92);
    }
}

public sealed class GameCompleteWindow : BaseGameEndWindow
{
    protected override string Title => "Well done";
}

public sealed class GameOverWindow : BaseGameEndWindow
{
    protected override string Title => "Not this time";
}

public sealed class InfiniteGameCompleteWindow : BaseGameEndWindow
{
    private Label number = null!;

    protected override string Title => "A long way";

    public void SetStageCompletedCount(int count) => number.Text = count.ToString();

    protected internal override void Build(Rect window)
    {
        base.Build(window);
        number = window.AddLabel("Number", "", 60);
    }
}
