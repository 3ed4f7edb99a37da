using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// The surface that interface objects are drawn on. A root canvas fills the window and scales to fit its reference size; a nested one
/// can be switched separately and may have its own sorting order.
/// </summary>
public sealed class Canvas : Behaviour
{
    /// <summary>The window's height in canvas units.</summary>
    public float ReferenceHeight { get; set; } = 1080;

    /// <summary>The least width in canvas units: a narrower window scales everything down, and the canvas becomes higher.</summary>
    public float ReferenceWidth { get; set; } = 1920;

    /// <summary>Higher orders are drawn on top. A nested canvas uses it only with OverridesSorting.</summary>
    public int SortingOrder { get; set; }

    public bool OverridesSorting { get; set; }

    /// <summary>If false, the canvas is drawn but touches pass through.</summary>
    public bool CatchesTouches { get; set; } = true;

    public Canvas Root => Object.Parent?.GetAbove<Canvas>()?.Root ?? this;

    /// <summary>Screen pixels in one canvas unit.</summary>
    public float ScaleFactor => Root == this
        ? MathF.Min(Show.Canvases.ScreenSize.Y / ReferenceHeight, Show.Canvases.ScreenSize.X / ReferenceWidth)
        : Root.ScaleFactor;

    /// <summary>In canvas units.</summary>
    public Vector2 Size => Show.Canvases.ScreenSize / ScaleFactor;

    public Rect Rect => Object.Get<Rect>() ?? Object.Add<Rect>();

    /// <summary>The minimum text size, in canvas units.</summary>
    public float SmallestText => Root.ReferenceHeight * 0.0205f;

    /// <summary>Creates a canvas on a new object; it fills the window, or its parent canvas.</summary>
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
        rect.SizeDelta = size;
        rect.AnchoredPosition = size * ScaleFactor / 2;
        Object.LocalScale = new(ScaleFactor, ScaleFactor, 1);
    }
}
