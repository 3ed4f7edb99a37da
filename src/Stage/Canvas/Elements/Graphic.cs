namespace Cairnfall.Stage;

/// Something of the interface that can be seen, touched or both. Later siblings lie on top.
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

    /// On its rectangle, seen from the pivot.
    protected internal virtual void Draw(Brush brush, Area area) { }
}
