/*
 * Walks the children by index and skips those that are inactive, destroyed, without a Rect or
 * marked OutsideLayout, so that Row and Grid measure and place the same set.
 */
namespace Cairnfall.Stage;

/// <summary>Enumerates the children that take part in a layout, without allocating.</summary>
internal struct ActiveRects(SceneObject above)
{
    private int index = -1;

    public Rect Current { get; private set; } = null!;

    public readonly ActiveRects GetEnumerator() => this;

    public bool MoveNext()
    {
        while (++index < above.Children.Count)
        {
            var child = above.Children[index];
            if (!child.Active || child.IsDestroyed || child.Get<Rect>() is not { } rect || child.Get<OutsideLayout>() is not null)
                continue;
            Current = rect;
            return true;
        }
        return false;
    }
}
