using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// The rectangle of an interface object, in canvas units. Anchors are shares of the parent rectangle: equal anchors pin a point,
/// different ones stretch with the parent. Moving the object moves the rectangle too.
/// </summary>
public sealed class Rect : Behaviour
{
    private Vector2 anchorMin = At.Center;
    private Vector2 anchorMax = At.Center;
    private Vector2 pivot = At.Center;
    private Vector2 sizeDelta = new(100, 100);
    private Vector2 anchored;
    private Vector2 placed;

    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }

    /// <summary>The point that stays where it is when the rectangle is scaled or turned.</summary>
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>The size minus the distance between the anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Change(ref sizeDelta, value); }

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            FollowObject();
            return anchored;
        }
        set
        {
            FollowObject();
            Change(ref anchored, value);
        }
    }

    /// <summary>From the lower left anchor to the lower left corner; positive moves the side inwards.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner; negative moves the side inwards.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    public Vector2 Size => (anchorMax - anchorMin) * (Parent?.Size ?? Vector2.Zero) + sizeDelta;

    /// <summary>The rectangle relative to its pivot.</summary>
    public Area Area => new(-Size * pivot, Size * (Vector2.One - pivot));

    public Rect? Parent => Object.Parent?.Get<Rect>();

    /// <summary>The nearest canvas above, or on the same object.</summary>
    public Canvas? Canvas => Object.GetAbove<Canvas>();

    /// <summary>The canvas that fills the window.</summary>
    public Canvas? RootCanvas => Canvas?.Root;

    /// <summary>In screen pixels from the lower left of the window.</summary>
    public Area ScreenArea
    {
        get
        {
            var (sheet, area) = (Sheet, Area);
            var (min, max) = (sheet.At(area.Min), sheet.At(area.Max));
            return new(new(min.X, min.Y), new(max.X, max.Y));
        }
    }

    public bool Contains(Vector2 screenPoint) => ToLocal(screenPoint) is { } point && Area.Contains(point);

    /// <summary>Converts a screen point to canvas units from the pivot.</summary>
    public Vector2? ToLocal(Vector2 screenPoint) => Sheet.Find(screenPoint);

    public Vector2 ToScreen(Vector2 localPoint)
    {
        var point = Sheet.At(localPoint);
        return new(point.X, point.Y);
    }

    /// <summary>Lays out the subtree at once; otherwise that happens just before the frame is drawn.</summary>
    public void LayoutNow()
    {
        Place();
        Canvases.Arrange(Object);
    }

    internal Sheet Sheet
    {
        get
        {
            Place();
            var above = Parent?.Sheet ?? Sheet.Screen;
            return above.Below(Object.LocalPosition, Object.LocalRotation, Object.LocalScale);
        }
    }

    /// <summary>Moves the object to its anchored position.</summary>
    internal void Place()
    {
        FollowObject();
        var position = AnchorPoint + anchored;
        if (position == placed && position.X == Object.LocalPosition.X && position.Y == Object.LocalPosition.Y)
            return;
        placed = position;
        Object.LocalPosition = new(position, Object.LocalPosition.Z);
    }

    /// <summary>Anchors the rectangle where its object stands now, also below a new parent.</summary>
    internal void TakePlace()
    {
        placed = new(Object.LocalPosition.X, Object.LocalPosition.Y);
        anchored = placed - AnchorPoint;
    }

    protected internal override void OnWake() => Place();

    /// <summary>From the parent's pivot to the point between the anchors.</summary>
    private Vector2 AnchorPoint => Parent is { } parent
        ? parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot)
        : Vector2.Zero;

    private void FollowObject()
    {
        var now = new Vector2(Object.LocalPosition.X, Object.LocalPosition.Y);
        if (now != placed)
            TakePlace();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        FollowObject();
        field = value;
        Place();
    }
}
