using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The loading overlay: covers the screen and blocks input.
public sealed class AsyncLoaderWindow : Window
{
    private CairnPicture picture = null!;
    private Rect spinner = null!;
    private Label caption = null!;

    /// Says above the spinner what a long wait is for.
    public string Caption
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    /// The start and the exit of a match get the full picture, which hides the change of scenes.
    public void Cover(AsyncLoaderSource source)
    {
        if (source is not (AsyncLoaderSource.StartGame or AsyncLoaderSource.ExitGame))
            return;
        FadeMode = WindowFadeMode.None;
        picture.Object.Active = true;
        spinner.PinCenter(At.Bottom, 0, 84, 90, 90);
    }

    protected internal override void Build(Rect window)
    {
        window.Object.Add(new FadeWindowAnimation { HideDuration = 0.3f });
        picture = CairnPicture.Add(window);
        picture.Object.Active = false;
        spinner = window.AddSpinner("Spinner", 140);
        caption = window.AddLabel("Caption", "", 36);
        caption.Shrinks = true;
        caption.Rect.PinCenter(At.Center, 0, 110, 1500, 100);
    }
}
