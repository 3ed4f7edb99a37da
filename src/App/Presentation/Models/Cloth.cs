using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Capes and veils: a sheet that hangs from the current place, folded, with an outside and a darker inside.
internal static class Cloth
{
    private const int Rows = 7, Columns = 8;

    /// `top` and `bottom` are half widths; `torn` is the depth of the tears at the hem.
    public static Sculptor Hang(Sculptor s, float top, float bottom, float length, float torn = 0)
    {
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                var (a, b, c, d) = (At(row, column), At(row, column + 1), At(row + 1, column + 1), At(row + 1, column));
                var (high, low) = (1 - row / (float)Rows, 1 - (row + 1f) / Rows);
                s.Triangle(a, b, c, high, high, low).Triangle(a, c, d, high, low, low);
                var inside = new Vector3(0, 0, .015f);
                s.Triangle(a + inside, c + inside, b + inside, high * .6f, low * .6f, high * .6f);
                s.Triangle(a + inside, d + inside, c + inside, high * .6f, low * .6f, low * .6f);
            }
        }
        return s;

        Vector3 At(int row, int column)
        {
            var (down, aside) = (row / (float)Rows, column / (float)Columns * 2 - 1);
            var rent = row == Rows ? torn * (column % 2 + column % 3 * .5f) : 0;
            var fold = .022f * MathF.Cos(aside * 9) * down;
            return new Vector3(aside * (top + (bottom - top) * down), -down * length + rent,
                -.04f - .08f * down + aside * aside * .13f - fold);
        }
    }
}
