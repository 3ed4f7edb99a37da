using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Lays out its active children in a row or a column, each in its preferred size.</summary>
public sealed class Row : Behaviour, ILayout, ISizeWish
{
    public bool Downwards { get; set; }

    /// <summary>The gap between two children. If it is negative, they overlap.</summary>
    public float Spacing { get; set; }

    /// <summary>From the rectangle's sides to the children.</summary>
    public float Padding { get; set; }

    /// <summary>The alignment of the children as a block in a larger rectangle.</summary>
    public Vector2 Alignment { get; set; } = At.Center;

    /// <summary>Children become as wide as a column, or as high as a row.</summary>
    public bool Stretches { get; set; }

    public Vector2 Wish
    {
        get
        {
            StretchChildren();
            var size = Content;
            return size + new Vector2(Padding * 2);
        }
    }

    void ILayout.Arrange()
    {
        StretchChildren();
        var rect = Object.Get<Rect>()!;
        var inner = rect.Size - new Vector2(Padding * 2);
        var content = Content;
        var free = inner - content;
        var along = Downwards ? free.Y * (1 - Alignment.Y) : free.X * Alignment.X;
        foreach (var child in new ActiveRects(Object))
        {
            var size = SizeWish.Of(child);
            if (Stretches)
                size = Downwards ? size with { X = inner.X } : size with { Y = inner.Y };
            var corner = Downwards
                ? new Vector2((inner.X - size.X) * Alignment.X, inner.Y - along - size.Y)
                : new Vector2(along, (inner.Y - size.Y) * Alignment.Y);
            child.Occupy(corner + new Vector2(Padding), size);
            along += (Downwards ? size.Y : size.X) + Spacing;
        }
    }

    /// <summary>The total size of the children, without padding.</summary>
    private Vector2 Content
    {
        get
        {
            var (along, across, count) = (0f, 0f, 0);
            foreach (var child in new ActiveRects(Object))
            {
                var size = SizeWish.Of(child);
                along += Downwards ? size.Y : size.X;
                across = MathF.Max(across, Downwards ? size.X : size.Y);
                count++;
            }
            along += Spacing * Math.Max(0, count - 1);
            return Downwards ? new(across, along) : new(along, across);
        }
    }

    /// <summary>Runs first, because the height of a text depends on its width.</summary>
    private void StretchChildren()
    {
        if (!Stretches || !Downwards || Object.Get<Rect>() is not { } rect)
            return;
        foreach (var child in new ActiveRects(Object))
            child.SizeDelta = child.SizeDelta with { X = rect.Size.X - Padding * 2 - (child.Size.X - child.SizeDelta.X) };
    }
}
