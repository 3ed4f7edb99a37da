using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The advert of the stand-in: the cairn lights up stone by stone while the seconds to the reward run out.</summary>
internal sealed class AdvertPicture : Behaviour
{
    private const float Seconds = 3;

    private readonly Slider progress;
    private readonly Label count;
    private readonly Action watched;
    private int shownSeconds;

    private AdvertPicture(StandInPicture layer, Action watched, Action closed)
    {
        this.watched = layer.Closing(watched);
        var page = layer.Rect;
        var scene = page.AddRect("Scene").Object.Add<CairnPicture>();
        var title = page.AddLabel("Title", "Advert placeholder", 96, TextLook.Thick);
        title.Shade = Color.Hex(0xFFE3B0);
        title.Rect.PinCenter(At.Center, 0, 340, 1400, 130);
        page.AddLabel("Line", "No real advert is shown, and nothing leaves this computer.", 36).Rect.PinCenter(At.Center, 0, 225, 1400, 60);
        scene.Progress = progress = page.AddBar("Count", Palette.Gold, "", 30);
        progress.Object.Get<Rect>()!.PinCenter(At.Bottom, 0, 76, 640, 56);
        count = progress.Label!;
        layer.BackButton = page.AddButton<KelButton>("Close", "Close", Palette.Red);
        layer.BackButton.Rect.PinCenter(At.UpperRight, -168, -92, 240, 88);
        layer.BackButton.OnClick += layer.Closing(closed);
    }

    /// <summary>Exactly one callback is called, in the frame in which the picture closes: a match must not resume unseen.</summary>
    public static void Open(Action watched, Action closed)
    {
        var layer = StandInPicture.Open();
        layer.Object.Add(new AdvertPicture(layer, watched, closed));
    }

    protected override void OnUpdate()
    {
        progress.Value += Show.Clock.UnscaledDelta / Seconds;
        var left = (int)MathF.Ceiling((1 - progress.Value) * Seconds);
        if (left == 0)
            watched();
        else if (left != shownSeconds)
            count.Text = $"Your reward comes in {shownSeconds = left}";
    }
}
