using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Shows the focus above everything else: the ring, and the signs of the keys for pressing, going back and turning tabs.</summary>
public sealed class FocusView : KelView
{
    /// <summary>Above lessons and the quit question, below floating texts.</summary>
    private const int SortingOrder = 290;

    [Inject] private readonly FocusModel focus = null!;
    [Inject] private readonly WindowModel windowModel = null!;

    private readonly FocusRing ring;
    private readonly KeySign press, back, tabBefore, tabAfter;

    /// <summary>The last one; it exists until it has faded.</summary>
    private AsyncLoaderWindow? loader;

    private FocusView(Rect canvas)
    {
        ring = canvas.AddRect("Ring").Object.Add<FocusRing>();
        press = AddSign(canvas);
        back = AddSign(canvas);
        tabBefore = AddSign(canvas);
        tabAfter = AddSign(canvas);
    }

    public static void Create(SceneObject parent)
    {
        var canvas = Canvas.Create("Focus", SortingOrder, parent);
        canvas.Object.Add<FocusKeys>();
        canvas.Object.Add(new FocusView(canvas.Rect));
    }

    protected override void OnLateUpdate()
    {
        if (!IsFilled)
            return;
        // The loading picture comes after this frame's search for the focus, and the long frame that follows would keep the marks on it.
        var top = windowModel.GetTop();
        loader = top as AsyncLoaderWindow ?? loader;
        // A popup above the loading picture keeps its marks; a window that the picture uncovers as it fades gets none yet.
        var isLoading = loader is { IsDestroyed: false } && (top == loader || !loader.Focus.Enabled);
        var isShown = focus.IsSteered && Show.Pointers.Enabled && !isLoading;
        var marked = isShown && focus is { IsInSight: true, Focused: { IsDestroyed: false } button } && FocusSearch.CanHaveFocus(button)
            ? button
            : null;
        // A lesson draws its own rim around the pinned button, below its hand.
        ring.Follow(marked == focus.Pinned ? null : marked, focus.Focused);
        var tabs = isShown ? focus.Tabbed?.Tabs : null;
        var leaving = isShown && focus.Back is { IsDestroyed: false } way && FocusSearch.CanHaveFocus(way) ? way : null;
        Place(press, marked, marked?.KeySignPlace ?? At.Bottom, new(0, -10), "Enter", "", KeyIcons.PadSouth);
        Place(back, leaving == marked ? null : leaving, At.Bottom, new(0, -10), "Esc", "", KeyIcons.PadEast);
        Place(tabBefore, tabs?[0], At.Left, new(-38, 0), "Q", "L1");
        Place(tabAfter, tabs?[^1], At.Right, new(38, 0), "E", "R1");
    }

    private static KeySign AddSign(Rect canvas)
    {
        var sign = canvas.AddKeySign("Key", "");
        sign.Rect.PinCenter(At.LowerLeft, 0, 0, 44, 44);
        sign.Object.Add<Hug>();
        sign.Object.LocalScale = new Vector3(0.86f);
        sign.Enabled = false;
        return sign;
    }

    private static void Place(KeySign sign, KelButton? button, Vector2 at, Vector2 offset, string key, string padKey, Icon? padIcon = null)
    {
        sign.Enabled = button is { IsDestroyed: false };
        if (!sign.Enabled)
            return;
        sign.Alpha = FocusRing.OpacityOf(button!);
        sign.Text = Show.Devices.PlaysWithPad ? padKey : key;
        sign.Icon = Show.Devices.PlaysWithPad ? padIcon : null;
        sign.Rect.AnchoredPosition = button!.Rect.ScreenArea.At(at) / sign.Rect.RootCanvas!.ScaleFactor + offset;
    }
}
