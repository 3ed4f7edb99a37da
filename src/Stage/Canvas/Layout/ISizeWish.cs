using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Supplies its object's preferred size, in canvas units.</summary>
public interface ISizeWish
{
    Vector2 Wish { get; }
}
