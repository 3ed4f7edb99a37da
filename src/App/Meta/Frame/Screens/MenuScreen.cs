using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Base of the screens: fills the window under the top bar, with a backdrop, a back button and a title.</summary>
public abstract class MenuScreen : Window
{
    internal const float FadeSeconds = 0.15f;

    protected MenuScreen()
    {
        // The backdrop catches the touches; the fade of the dialogs lies above screens and the top bar.
        IsFullScreen = true;
        BlockInput = false;
        FadeMode = WindowFadeMode.None;
    }

    /// <summary>Fills the whole window, behind the page.</summary>
    public Rect Backdrop { get; private set; } = null!;

    /// <summary>The row of the title. What is added to it stands to the title's right: a count, a ribbon, a timer.</summary>
    public Rect Heading { get; private set; } = null!;
    public Label TitleLabel { get; private set; } = null!;

    protected abstract string Title { get; }

    /// <summary>A screen whose parts belong close together limits its page; back button and title stay in the window's corner.</summary>
    protected virtual Vector2 LargestPage => MenuLayout.LargestPage;

    protected internal sealed override void Build(Rect window)
    {
        Canvas.OverridesSorting = true;
        Canvas.SortingOrder = MenuLayers.Screens;
        Backdrop = window.AddRect("Backdrop");
        Backdrop.Object.Add<TouchArea>();
        BuildBackdrop(Backdrop);
        var front = window.AddRect("Front");
        var page = front.AddGrowingPage(LargestPage);
        AddHeading(front.AddGrowingPage());
        BuildScreen(page);
        EnterButton ??= BackButton;
        Object.Add(new ScreenAnimation(front.Object.Add<CanvasGroup>(), FadeSeconds));
    }

    /// <summary>The evening hills, darkened for lists. A screen with a sky of its own overrides it and fills the rectangle.</summary>
    protected virtual void BuildBackdrop(Rect backdrop) => backdrop.Object.Add(new FixedBackdrop(new EveningHills { IsDimmed = true }));

    /// <summary>The page is at least 1920 by 1080; its upper MenuLayout.TopBarHeight belong to the top bar.</summary>
    protected abstract void BuildScreen(Rect page);

    private void AddHeading(Rect page)
    {
        BackButton = page.AddBackButton<CloseWindowButton>();
        Heading = page.AddRect("Heading").Pin(At.UpperLeft, MenuLayout.Margin + 120, -22, 660, 84);
        Heading.Object.Add(new Row { Spacing = MenuLayout.Gap, Alignment = At.Left });
        TitleLabel = Heading.AddLabel("Title", Title, 52, TextLook.Thick);
    }

    /// <summary>The backdrop is there at once, because what lies below is no longer drawn; only the rest fades in.</summary>
    private sealed class ScreenAnimation(CanvasGroup front, float seconds) : WindowAnimation
    {
        public override float Show()
        {
            front.Alpha = 0;
            front.TweenAlpha(1, seconds).Unscaled();
            return seconds;
        }

        public override float Hide()
        {
            Group.TweenAlpha(0, seconds * 0.7f).Unscaled();
            return seconds * 0.7f;
        }
    }
}
