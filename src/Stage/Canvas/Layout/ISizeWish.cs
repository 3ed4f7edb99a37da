using System.Numerics;

namespace Cairnfall.Stage;

/// Says how large its object would like to be, in canvas units.
public interface ISizeWish
{
    Vector2 Wish { get; }
}
