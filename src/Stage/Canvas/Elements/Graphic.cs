namespace Cairnfall.Stage;

/// Base of interface elements that can be seen, touched or both. Later siblings are drawn on top.
public abstract class Graphic : Behaviour
{
    private Rect? rect;

    public Rect Rect => rect ??= Object.Get<Rect>() ?? Object.Add<Rect>();

    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// Whether a touch ends here; otherwise it reaches what lies below.
    public bool CatchesTouches { get; set; }

    /// `area` is the rectangle, relative to the pivot.
    protected internal virtual void Draw(Brush brush, Area area) { }
}
