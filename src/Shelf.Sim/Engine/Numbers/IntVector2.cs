namespace Cairnfall.Shelf;

public record struct IntVector2(int X, int Y)
{
    public int X = X;
    public int Y = Y;

    public override readonly string ToString() => $"({X},{Y})";
}
