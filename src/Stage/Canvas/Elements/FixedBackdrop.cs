namespace Cairnfall.Stage;

/// <summary>Fills its rectangle with a backdrop that never changes.</summary>
public sealed class FixedBackdrop(IBackdrop backdrop) : Graphic
{
    protected internal override void Draw(Brush brush, Area area) => brush.Backdrop(backdrop, area, Rect.RootCanvas?.ScaleFactor ?? 1);
}
