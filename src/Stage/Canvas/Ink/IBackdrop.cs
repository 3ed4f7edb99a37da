namespace Cairnfall.Stage;

/// <summary>An opaque 2D picture that never changes, for Brush.Backdrop. Make it a record: equal ones share their cached texture.</summary>
public interface IBackdrop
{
    /// <summary>Must cover the whole area.</summary>
    void Paint(Brush brush, Area area);
}
