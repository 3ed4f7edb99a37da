using System.Numerics;

namespace Cairnfall.Stage;

/// Supplies its object's preferred size, in canvas units.
public interface ISizeWish
{
    Vector2 Wish { get; }
}
