using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Minimum and preferred size for rows, columns and Hug, in canvas units. A negative preferred side uses the content's.</summary>
public sealed class SizeWish : Behaviour
{
    public Vector2 Minimum { get; set; }
    public Vector2 Preferred { get; set; } = new(-1);

    /// <summary>An object's preferred size: from its SizeWish, else from its content, else its current size.</summary>
    public static Vector2 Of(Rect rect)
    {
        var content = new Vector2(-1);
        SizeWish? own = null;
        for (var i = 0; i < rect.Object.Behaviours.Count; i++)
        {
            var behaviour = rect.Object.Behaviours[i];
            own ??= behaviour as SizeWish;
            if (behaviour is ISizeWish wish && behaviour.IsOn)
                content = Vector2.Max(content, wish.Wish);
        }
        var size = rect.Size;
        var preferred = own?.Preferred ?? new(-1);
        return Vector2.Max(own?.Minimum ?? Vector2.Zero, new(
            Pick(preferred.X, content.X, size.X),
            Pick(preferred.Y, content.Y, size.Y)));
    }

    private static float Pick(float preferred, float content, float now) => preferred >= 0 ? preferred : content >= 0 ? content : now;
}
