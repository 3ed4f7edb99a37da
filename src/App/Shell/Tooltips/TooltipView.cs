using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>
/// The one tooltip: a bubble with a text or a block of content, and an arrow that points at what it is about.
/// Its own object stands at the arrow's tip, so the bubble grows out of that point.
/// </summary>
public sealed class TooltipView : KelView, IPointerClick
{
    /// <summary>Above windows, below the popups of a failure.</summary>
    public const int SortingOrder = 150;

    private const float ArrowSize = 44, TextSize = 28, WidestText = 520, TextMargin = 26;

    private readonly Rect tooltipRect, tooltipStart;
    private readonly Label tooltipText;
    private readonly DefaultTooltipAnimation animation;
    private readonly FocusScope focus;
    private Rect? customContent;

    private TooltipView(Rect point)
    {
        tooltipRect = point.AddPanel("Bubble", Palette.Bubble, catchesTouches: true).Rect;
        tooltipStart = point.AddRect("Arrow").Object.Add<BubbleTail>().Rect;
        tooltipText = tooltipRect.AddStory("Text", "", TextSize);
        tooltipText.Alignment = At.Center;
        focus = point.Object.Add(new FocusScope { Enabled = false });
        animation = new DefaultTooltipAnimation(point.Object.Add<CanvasGroup>());
    }

    /// <summary>Called when the player presses to close the tooltip.</summary>
    public Action? OnMouseButtonDown { get; set; }

    public Action? OnTooltipHidden { get; set; }

    /// <summary>While true, a press beside the bubble does not close the tooltip.</summary>
    public bool IsTutorialRunning { get; set; }

    /// <summary>Placed and not yet closing.</summary>
    public bool IsOpen { get; private set; }

    public Rect Bubble => tooltipRect;

    private Rect Rect => Object.Get<Rect>()!;

    /// <summary>The tooltip and its overlay, on a canvas of their own.</summary>
    public static void Create(SceneObject parent)
    {
        var canvas = Canvas.Create("Tooltips", SortingOrder, parent);
        var overlay = canvas.Rect.AddRect("TooltipOverlay").Object;
        overlay.Add<TouchArea>();
        overlay.Add<TooltipOverlayView>();
        var point = canvas.Rect.AddRect("Tooltip").PinCenter(At.LowerLeft, 0, 0, 0, 0);
        point.Object.Add(new TooltipView(point));
        point.Object.LocalScale = Vector3.Zero;
    }

    public void ShowText(string text, Area target)
    {
        SetContent(null);
        tooltipText.Text = text;
        tooltipText.Wraps = false;
        var width = MathF.Min(MathF.Ceiling(tooltipText.Wish.X) + 1, WidestText);
        tooltipText.Wraps = true;
        tooltipText.Rect.PinCenter(At.Center, 0, 0, width, 0);
        Open(target, horizontal: false);
    }

    public void ShowContent(Rect content, Area target, bool horizontal)
    {
        SetContent(content);
        var size = content.Size;
        content.Object.SetParent(tooltipRect.Object);
        content.Object.LocalScale = Vector3.One;
        content.Object.Active = true;
        content.PinCenter(At.Center, 0, 0, size.X, size.Y);
        Open(target, horizontal);
    }

    public void Hide()
    {
        StopOpening();
        animation.Hide(() =>
        {
            Object.Active = false;
            OnTooltipHidden?.Invoke();
        });
    }

    public void HideAtOnce()
    {
        StopOpening();
        animation.Reset();
        Object.Active = false;
    }

    /// <summary>A click on the tooltip closes it in the same way as a press beside it, so that the overlay goes too.</summary>
    void IPointerClick.PointerClick(Touch touch)
    {
        if (!IsTutorialRunning)
            OnMouseButtonDown?.Invoke();
    }

    protected override void OnUpdate()
    {
        focus.Dismiss = IsTutorialRunning ? null : OnMouseButtonDown;
        if (IsOpen && !IsTutorialRunning && Show.Pointers.PrimaryDown is { } press && !tooltipRect.Contains(press))
            OnMouseButtonDown?.Invoke();
    }

    /// <summary>Content that its owner has taken back into a pool is no longer ours to switch off.</summary>
    private void SetContent(Rect? content)
    {
        if (customContent?.Object.Parent == tooltipRect.Object)
            customContent.Object.Active = false;
        customContent = content;
        tooltipText.Object.Active = content is null;
    }

    private static bool IsControl(KelButton button) => button is { TakesFocus: true, Object.ActiveInHierarchy: true };

    private void StopOpening()
    {
        StopRoutines();
        IsOpen = false;
        focus.Enabled = false;
    }

    private void Open(Area target, bool horizontal)
    {
        StopOpening();
        animation.Reset();
        Object.Active = true;
        StartRoutine(FitAndShow(target, horizontal));
    }

    /// <summary>Content may need two frames to find its size.</summary>
    private IEnumerable<Wait> FitAndShow(Area target, bool horizontal)
    {
        tooltipRect.LayoutNow();
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        var size = customContent?.Size ?? new Vector2(tooltipText.Rect.Size.X, tooltipText.Wish.Y) + new Vector2(2 * TextMargin);
        var canvas = Rect.RootCanvas!;
        target = new Area(target.Min / canvas.ScaleFactor, target.Max / canvas.ScaleFactor);
        Place(horizontal ? TooltipFit.Beside(target, size, canvas.Size) : TooltipFit.Above(target, size, canvas.Size), size);
        IsOpen = true;
        focus.First = customContent?.Object.GetBelow<KelButton>().FirstOrDefault(IsControl);
        focus.Enabled = true;
        animation.Show();
    }

    private void Place(TooltipFit fit, Vector2 size)
    {
        Rect.AnchoredPosition = fit.Tip;
        tooltipRect.PinCenter(At.Center, fit.Bubble.X, fit.Bubble.Y, size.X, size.Y);
        var arrow = -fit.Pointing * (TooltipFit.ArrowLength - 12);
        tooltipStart.PinCenter(At.Center, arrow.X, arrow.Y, ArrowSize, ArrowSize);
        tooltipStart.Object.LocalRotation = Angles.Euler(0, 0, Angles.Degrees(MathF.Atan2(fit.Pointing.X, -fit.Pointing.Y)));
    }
}
