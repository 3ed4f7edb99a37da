using System.Numerics;

namespace Cairnfall.Stage;

/// What interface objects are drawn on. The topmost one fills the window and scales with its height;
/// one further below has its own switch and, if it wants, its own place in the order.
public sealed class Canvas : Behaviour
{
    /// How many canvas units the window is high.
    public float ReferenceHeight { get; set; } = 1080;

    /// Higher ones lie on top. Below another canvas it counts only with OverridesSorting.
    public int SortingOrder { get; set; }

    public bool OverridesSorting { get; set; }

    /// Off: drawn, but touches go through.
    public bool CatchesTouches { get; set; } = true;

    public Canvas Root => Object.Parent?.GetAbove<Canvas>()?.Root ?? this;

    /// Screen pixels in one canvas unit.
    public float ScaleFactor => Root == this ? Show.Canvases.ScreenSize.Y / ReferenceHeight : Root.ScaleFactor;

    /// In canvas units.
    public Vector2 Size => Show.Canvases.ScreenSize / ScaleFactor;

    public Rect Rect => Object.Get<Rect>() ?? Object.Add<Rect>();

    /// No letter is drawn smaller, in canvas units.
    public float SmallestText => Root.ReferenceHeight * 0.0205f;

    /// A canvas that fills the window, or the canvas above, on an object of its own.
    public static Canvas Create(string name, int sortingOrder = 0, SceneObject? parent = null)
    {
        var canvas = new SceneObject(name, parent).Add(new Canvas { SortingOrder = sortingOrder });
        canvas.Rect.Fill();
        canvas.Fit();
        return canvas;
    }

    protected internal override void OnWake() => Show.Canvases.Enter(this);
    protected internal override void OnDestroyed() => Show.Canvases.Leave(this);

    internal bool IsDrawnAlone => Root == this || OverridesSorting;

    internal void Fit()
    {
        if (Root != this)
            return;
        var (rect, size) = (Rect, Size);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, At.Center);
        (rect.SizeDelta, rect.AnchoredPosition) = (size, size * ScaleFactor / 2);
        Object.LocalScale = new(ScaleFactor, ScaleFactor, 1);
    }
}
