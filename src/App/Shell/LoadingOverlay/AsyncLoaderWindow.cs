using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The loading overlay: covers the screen and blocks input.</summary>
public sealed class AsyncLoaderWindow : Window
{
    /// <summary>In canvas units.</summary>
    private const float SpinnerHeight = 84, PlateWidth = 1000;

    private CairnPicture picture = null!;
    private Rect spinner = null!, plate = null!;
    private Label caption = null!;

    /// <summary>Says what a long wait is for, on a plate with the spinner at its left end.</summary>
    public string Caption
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            plate.Object.Active = value.Length > 0;
            spinner.PinCenter(At.Bottom, value.Length > 0 ? 64 - PlateWidth / 2 : 0, SpinnerHeight, 90, 90);
        }
    }

    /// <summary>The start and the exit of a match get the full picture, which hides the change of scenes.</summary>
    public void Cover(AsyncLoaderSource source)
    {
        if (source is not (AsyncLoaderSource.StartGame or AsyncLoaderSource.ExitGame))
            return;
        FadeMode = WindowFadeMode.None;
        picture.Object.Active = true;
        spinner.PinCenter(At.Bottom, 0, SpinnerHeight, 90, 90);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AppLog.Log("The loading overlay is gone.");
    }

    protected internal override void Build(Rect window)
    {
        window.Object.Add(new FadeWindowAnimation { HideDuration = 0.3f });
        picture = CairnPicture.Add(window);
        picture.Object.Active = false;
        plate = window.AddPanel("Plate", Palette.Dark with { Radius = 999, Outline = 3 }).Rect;
        plate.PinCenter(At.Bottom, 0, SpinnerHeight, PlateWidth, 112).Object.Active = false;
        caption = plate.AddLabel("Caption", "", 32);
        caption.Shrinks = true;
        caption.Rect.Fill(124, 10, 60, 10);
        spinner = window.AddSpinner("Spinner", 140);
    }
}
