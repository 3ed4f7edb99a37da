using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Base of the popups: a title, a message, a close button and an optional sorting order.</summary>
public abstract class PopupWindow : Window
{
    private const float Width = 880, Height = 440;

    private WindowFrame frame = null!;
    private CloseWindowButton closeButton = null!;

    protected internal sealed override void Build(Rect window)
    {
        frame = window.AddWindow("Frame", "");
        frame.Panel.Rect.PinCenter(At.Center, 0, 0, Width, Height);
        frame.Title.Shrinks = true;
        Message = frame.Content.AddPanel("Well", Palette.Well).Rect.Fill(bottom: 116).AddLabel("Message", "", 30);
        Message.Wraps = true;
        Message.Color = Palette.Pale;
        Message.Rect.Fill(16, 10, 16, 10);
        closeButton = frame.Panel.Rect.AddButton<CloseWindowButton>("Close", "", Palette.Red, Icons.Cross, ButtonSize.Cross.Text);
        closeButton.Rect.PinCenter(At.UpperRight, -12, -12, ButtonSize.Cross.Width, ButtonSize.Cross.Height);
        BuildButtons(frame.Content);
    }

    public string MessageText => Message.Text;

    protected Label Message { get; private set; } = null!;

    protected abstract void BuildButtons(Rect content);

    protected void Write(string title, string message, bool canBeClosed, int? sortingOrder)
    {
        frame.Title.Text = title;
        Message.Text = message;
        closeButton.Object.Active = canBeClosed;
        if (sortingOrder is { } order)
        {
            Canvas.OverridesSorting = true;
            Canvas.SortingOrder = order;
        }
    }
}
