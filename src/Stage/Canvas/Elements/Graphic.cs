namespace Cairnfall.Stage;

/// <summary>Base of interface elements that can be seen, touched or both. Later siblings are drawn on top.</summary>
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

    /// <summary>Whether a touch ends here; otherwise it reaches what lies below.</summary>
    public bool CatchesTouches { get; set; }

    /// <summary>`area` is the rectangle, relative to the pivot.</summary>
    protected internal virtual void Draw(Brush brush, Area area) { }
}
