using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Scrolls content larger than its rectangle. While it is disabled the player cannot drag it, but code can still scroll.</summary>
public sealed class ScrollView : Behaviour, IPointerDrag, IPointerWheel
{
    /// <summary>Share of its speed that is left after a second of gliding.</summary>
    private const float Glide = 0.003f;

    /// <summary>Share of the view by which a notch of the wheel moves the content.</summary>
    private const float WheelShare = 0.2f;

    /// <summary>What BringIntoView keeps clear around its target, in canvas units.</summary>
    private const float Clearance = 32;

    private Tween? approach;
    private bool isThumbHeld;
    private bool wasHeld;
    private Vector2 speed;
    private Vector2 moved;

    public Rect Content { get; set; } = null!;
    public ScrollThumb? Thumb { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>(0, 0) shows the lower left end of the content, (0, 1) its beginning.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(Position(Corner.X, Hidden.X, 0), Position(Corner.Y, Hidden.Y, 1));
        set
        {
            Stop();
            MoveTo(-value * Hidden);
        }
    }

    /// <summary>True while BringIntoView moves the content.</summary>
    public bool IsApproaching => approach is not null;

    /// <summary>Scrolls just far enough to show a rectangle of the content; with 0 seconds at once.</summary>
    public void BringIntoView(Rect target, float seconds = 0.2f)
    {
        var view = Object.Get<Rect>()!;
        view.LayoutNow();
        var onScreen = target.ScreenArea;
        if (view.ToLocal(onScreen.Min) is not { } min || view.ToLocal(onScreen.Max) is not { } max)
            return;
        var room = view.Area.Grow(-Clearance);
        var corner = Corner + Along(Vector2.Max(Vector2.Zero, room.Min - min) + Vector2.Min(Vector2.Zero, room.Max - max));
        Stop();
        if (seconds <= 0)
            MoveTo(corner);
        else if (corner != Corner)
            approach = Show.Tweens.Value(this, () => Corner, MoveTo, corner, seconds).Ease(Eases.OutCubic).Unscaled().OnDone(Stop);
    }

    /// <summary>Moves the view over the content, in canvas units: x to the right, y up.</summary>
    public void ScrollBy(Vector2 way)
    {
        Stop();
        MoveTo(Corner - Along(way));
    }

    void IPointerDrag.PointerDrag(Touch touch)
    {
        StopApproach();
        var view = Object.Get<Rect>()!;
        if (view.ToLocal(touch.Position) is not { } to || view.ToLocal(touch.Position - touch.Delta) is not { } from)
            return;
        if (isThumbHeld)
        {
            MoveTo(Corner - Thumb!.Leverage * Along(to - from));
            return;
        }
        moved += Along(to - from);
        MoveTo(Corner + Along(to - from));
    }

    void IPointerWheel.PointerWheel(float notches)
    {
        StopApproach();
        var push = notches * WheelShare * -MathF.Log(Glide);
        speed += Vertical ? new Vector2(0, -push * ViewSize.Y) : new Vector2(push * ViewSize.X, 0);
    }

    protected internal override void OnUpdate()
    {
        var seconds = Show.Clock.UnscaledDelta;
        var isHeld = Show.Pointers.Holds(Object);
        if (isHeld && !wasHeld)
            isThumbHeld = Thumb?.IsAt(Show.Pointers.Mouse.PressPosition) ?? false;
        if (isHeld || wasHeld)
            speed = Vector2.Lerp(speed, moved / seconds, 0.4f);
        moved = Vector2.Zero;
        wasHeld = isHeld;
        if (isHeld)
            return;
        if (speed.LengthSquared() < 100)
            speed = Vector2.Zero;
        else
            MoveTo(Corner + speed * seconds);
        speed *= MathF.Pow(Glide, seconds);
    }

    /// <summary>Clamps again, so that content that has shrunk leaves no gap.</summary>
    protected internal override void OnLateUpdate() => MoveTo(Corner);

    private Vector2 ViewSize => Object.Get<Rect>()!.Size;
    private Vector2 Hidden => Vector2.Max(Vector2.Zero, Content.Size - ViewSize);

    /// <summary>The content's lower left corner, relative to the view's.</summary>
    private Vector2 Corner
    {
        get
        {
            var view = Object.Get<Rect>()!;
            Content.Place();
            var place = new Vector2(Content.Object.LocalPosition.X, Content.Object.LocalPosition.Y);
            return place + Content.Area.Min - view.Area.Min;
        }
    }

    private static float Position(float corner, float hidden, float atRest) => hidden > 0 ? Math.Clamp(-corner / hidden, 0, 1) : atRest;

    private void Stop()
    {
        speed = Vector2.Zero;
        StopApproach();
    }

    private void StopApproach()
    {
        approach?.Kill();
        approach = null;
    }

    private Vector2 Along(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    /// <summary>Content smaller than the view stays at its beginning.</summary>
    private void MoveTo(Vector2 corner)
    {
        var (now, hidden) = (Corner, Hidden);
        var slack = MathF.Max(0, ViewSize.Y - Content.Size.Y);
        var wanted = new Vector2(Math.Clamp(corner.X, -hidden.X, 0), Math.Clamp(corner.Y, -hidden.Y, slack));
        if (hidden.Y == 0)
            wanted.Y = slack;
        var way = Along(wanted - now);
        if (way.LengthSquared() > 1e-6f)
            Content.AnchoredPosition += way;
    }
}
