using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The dialog of a service stand-in, on its own canvas above everything, also in a pause. It is not a Window, because hiding a
/// window signals the screens below.
internal sealed class StandInPicture
{
    private const int SortingOrder = 1000;

    private readonly Canvas canvas = Canvas.Create("Stand-in", SortingOrder);
    private readonly Label message;
    private readonly Rect content;
    private float left = 24;

    public StandInPicture(string title, string text)
    {
        canvas.Object.KeepAcrossScenes();
        canvas.Rect.AddPanel("Night", new PanelLook(Palette.Shade) { Radius = 0 }, catchesTouches: true);
        var frame = canvas.Rect.AddWindow("Frame", title);
        frame.Panel.Rect.PinCenter(At.Center, 0, 0, 880, 420);
        content = frame.Content;
        message = content.AddLabel("Message", text, 34);
        message.Rect.Fill(20, 110);
    }

    public string Text { set => message.Text = value; }

    /// A click closes the dialog before the callback runs.
    public StandInPicture Button(string text, Hue hue, Action clicked)
    {
        var button = content.AddButton<KelButton>(text, text, hue);
        button.Rect.Pin(At.LowerLeft, left, 4, 300, 88);
        left += 340;
        button.OnClick += () =>
        {
            Close();
            clicked();
        };
        return this;
    }

    public void Close() => canvas.Object.Destroy();
}
