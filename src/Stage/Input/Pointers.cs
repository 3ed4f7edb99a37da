using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>The one event system: turns touches, of whatever device, into events of the controls below them.</summary>
public sealed partial class Pointers
{
    private const int Primary = 0;
    private const float CentimetresInAnInch = 2.54f;
    private const float UsualDensity = 96;

    /// <summary>The mouse, and other touches while they are down. One that stayed would keep its last control's scene alive.</summary>
    private readonly List<Touch> touches = [new(Primary)];
    private int lastId = Primary;
    private bool enabled = true;

    /// <summary>In whole pixels.</summary>
    public int DragThreshold { get; set; } = ThresholdOf(0.2f, UsualDensity);

    /// <summary>While false, no events are sent. Disabling ends every held touch with an exit and an up, without a click.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled && !value)
                EndAll();
            enabled = value;
        }
    }

    /// <summary>An unknown density counts as the usual one: with a threshold of 0 every click would be a drag.</summary>
    public static int ThresholdOf(float centimetres, float dotsPerInch)
        => (int)((dotsPerInch > 0 ? dotsPerInch : UsualDensity) * centimetres / CentimetresInAnInch);

    /// <summary>Creates a touch for a key or a stick to steer.</summary>
    public Touch NewTouch() => new(++lastId);

    public void Down(Touch touch, Vector2 at)
    {
        if (touch.IsDown)
            Up(touch, at);
        if (!touches.Contains(touch))
            touches.Add(touch);
        touch.Position = at;
        touch.PressPosition = at;
        touch.Delta = Vector2.Zero;
        touch.IsDown = true;
        touch.IsDead = !enabled;
        if (touch.IsDead)
            return;
        var hit = Enter(touch);
        touch.Pressed = touch == Mouse && HasJustComeToFront ? Controls.Nearest<IDragOnly>(hit) : Controls.Nearest<IPressable>(hit);
        touch.Dragged = Controls.Nearest<IPointerDrag>(hit);
        Controls.Tell<IPointerDown, Touch>(touch.Pressed, touch, static (control, touch) => control.PointerDown(touch));
    }

    public void Move(Touch touch, Vector2 to)
    {
        touch.Delta = to - touch.Position;
        touch.Position = to;
        if (!enabled || touch.IsDead)
            return;
        var hit = Enter(touch);
        if (touch.Delta == Vector2.Zero)
            return;
        if (touch.IsDown && !touch.IsDragging && Vector2.Distance(to, touch.PressPosition) > DragThreshold)
            StartDrag(touch);
        Controls.Tell<IPointerMove, Touch>(Controls.Nearest<IPointerMove>(hit), touch,
            static (control, touch) => control.PointerMove(touch));
        if (touch.IsDragging)
            Controls.Tell<IPointerDrag, Touch>(touch.Dragged, touch, static (control, touch) => control.PointerDrag(touch));
    }

    public void Up(Touch touch, Vector2 at)
    {
        if (!touch.IsDown)
            return;
        Move(touch, at);
        var pressed = touch.Pressed;
        var ends = !touch.IsDead && pressed is not null;
        var clicks = ends && Controls.Nearest<IPressable>(touch.Over) == pressed && Controls.CanBeClicked(pressed!);
        touch.IsDown = false;
        if (touch != Mouse)
            touches.Remove(touch);
        if (ends)
            Controls.Tell<IPointerUp, Touch>(pressed, touch, static (control, touch) => control.PointerUp(touch));
        if (clicks)
            Controls.Tell<IPointerClick, Touch>(pressed, touch, static (control, touch) => control.PointerClick(touch));
        Forget(touch);
        touch.IsDead = false;
    }

    /// <summary>Cancels every held touch: an exit and an up, no click.</summary>
    public void EndAll()
    {
        foreach (var touch in touches.ToArray())
        {
            Leave(touch, null);
            if (!touch.IsDown || touch.IsDead)
                continue;
            touch.IsDead = true;
            Controls.Tell<IPointerUp, Touch>(touch.Pressed, touch, static (control, touch) => control.PointerUp(touch));
            Forget(touch);
        }
    }

    /// <summary>Whether a touch is down whose drag target is this control.</summary>
    internal bool Holds(SceneObject control)
    {
        foreach (var touch in touches)
        {
            if (touch.IsDown && touch.Dragged == control)
                return true;
        }
        return false;
    }

    /// <summary>If another control takes the drag (a list around a button, say), the pressed one is released without a click.</summary>
    private static void StartDrag(Touch touch)
    {
        touch.IsDragging = true;
        if (touch.Dragged is not null && touch.Dragged != touch.Pressed)
            LetGo(touch);
    }

    /// <summary>Releases the pressed control without a click; the touch can still drag.</summary>
    private static void LetGo(Touch touch)
    {
        var pressed = touch.Pressed;
        touch.Pressed = null;
        Controls.Tell<IPointerUp, Touch>(pressed, touch, static (control, touch) => control.PointerUp(touch));
    }

    private static SceneObject? Enter(Touch touch)
    {
        var hit = Show.Canvases.FindAt(touch.Position)?.Object;
        Leave(touch, hit);
        return hit;
    }

    private static void Leave(Touch touch, SceneObject? hit)
    {
        var left = Controls.Nearest<IPointerExit>(touch.Over);
        touch.Over = hit;
        while (left is not null && !Controls.IsAtOrAbove(left, hit))
        {
            Controls.Tell<IPointerExit, Touch>(left, touch, static (control, touch) => control.PointerExit(touch));
            left = Controls.Nearest<IPointerExit>(left.Parent);
        }
    }

    private static void Forget(Touch touch)
    {
        touch.Pressed = null;
        touch.Dragged = null;
        touch.IsDragging = false;
    }
}
