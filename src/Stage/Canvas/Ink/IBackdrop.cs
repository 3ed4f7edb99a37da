namespace Cairnfall.Stage;

/// An opaque 2D picture that never changes, for Brush.Backdrop. Make it a record: equal ones share their cached texture.
public interface IBackdrop
{
    /// Must cover the whole area.
    void Paint(Brush brush, Area area);
}
