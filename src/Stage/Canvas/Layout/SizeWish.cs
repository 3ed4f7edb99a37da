using System.Numerics;

namespace Cairnfall.Stage;

/// Sizes that rows, columns and Hug respect, in canvas units. A negative preferred side asks the content.
public sealed class SizeWish : Behaviour
{
    public Vector2 Minimum { get; set; }
    public Vector2 Preferred { get; set; } = new(-1);

    /// What an object would like to be: its own wish, else its content's, else what it is.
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
