/*
 * Holds two integers compared by value, with an order-sensitive hash: (1,2) gives 616034.
 */
namespace Cairnfall.Shelf;

public record struct IntVector2(int X, int Y)
{
    public int X = X;
    public int Y = Y;

    public override readonly int GetHashCode() => (641 * 31 + X) * 31 + Y;
    public override readonly string ToString() => $"({X},{Y})";
}
