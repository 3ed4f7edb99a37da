using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Base of the celebrations: fills the window and covers the top bar, with slow rays behind one thing and a title above.</summary>
public abstract class Celebration : Window
{
    /// <summary>The backdrop's colours unless a celebration sets its own.</summary>
    public static readonly Hue Night = new(Color.Hex(0x5A48B0), Color.Hex(0x3A2F7A));

    private Rect page = null!;

    protected Celebration()
    {
        IsFullScreen = true;
        FadeMode = WindowFadeMode.None;
    }

    public RaysBackdrop Backdrop { get; private set; } = null!;
    public Label TitleLabel { get; private set; } = null!;

    protected abstract string Title { get; }

    protected internal sealed override void Build(Rect window)
    {
        Backdrop = window.AddRect("Backdrop").Object.Add(new RaysBackdrop { Hue = Night, CatchesTouches = true });
        page = window.AddPage();
        TitleLabel = page.AddLabel("Title", Title, 84, TextLook.Thick);
        TitleLabel.Shade = Color.Hex(0xFFE3B0);
        TitleLabel.Shrinks = true;
        TitleLabel.Rect.PinCenter(At.Top, 0, -110, 1600, 130).ComeIn();
        BuildCelebration(page);

        // Sparkles and leaves pass behind the title.
        TitleLabel.Object.SiblingIndex = int.MaxValue;
        if (Object.Get<WindowAnimation>() is null)
            Object.Add(new FadeWindowAnimation { HideDuration = 0.15f, BlockRaycastsDuringFade = true });
    }

    /// <summary>The page is 1920 by 1080. The title takes its upper 180, the button its lower 180.</summary>
    protected abstract void BuildCelebration(Rect page);

    /// <summary>The one orange button at the bottom. It has the focus, and back presses it too.</summary>
    protected T AddWayOut<T>(string name, string text) where T : KelButton, new()
    {
        var size = ButtonSize.Celebration;
        var button = page.AddButton<T>(name, text, Palette.Orange, size: size.Text);
        button.Rect.PinCenter(At.Bottom, 0, MenuLayout.Margin + size.Height / 2, size.Width, size.Height);
        EnterButton = BackButton = button;
        return button;
    }
}
