using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Capes, veils and flags: a sheet from the current place, with an outside and a darker inside.</summary>
internal static class Cloth
{
    private const int Rows = 7, Columns = 8;

    /// <summary>`top` and `bottom` are half widths; `torn` is the depth of the tears at the hem.</summary>
    public static Sculptor Hang(Sculptor s, float top, float bottom, float length, float torn = 0) => Sew(s, (row, column) =>
    {
        var (down, aside) = (row / (float)Rows, column / (float)Columns * 2 - 1);
        var rent = row == Rows ? torn * (column % 2 + column % 3 * .5f) : 0;
        var fold = .022f * MathF.Cos(aside * 9) * down;
        return new Vector3(aside * (top + (bottom - top) * down), -down * length + rent, -.04f - .08f * down + aside * aside * .13f - fold);
    });

    /// <summary>A flag with a swallow tail that flies along x.</summary>
    public static Sculptor Fly(Sculptor s, float length, float height) => Sew(s, (row, column) =>
    {
        var (up, away) = (1 - 2 * row / (float)Rows, column / (float)Columns);
        var cut = .34f * (1 - MathF.Abs(up)) * away * away;
        return new Vector3(length * away * (1 - cut), height / 2 * up * (1 - .2f * away), 0);
    });

    /// <summary>Joins the points of a sheet, from the upper left one on, on both sides.</summary>
    private static Sculptor Sew(Sculptor s, Func<int, int, Vector3> at)
    {
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                var (a, b, c, d) = (at(row, column), at(row, column + 1), at(row + 1, column + 1), at(row + 1, column));
                var (high, low) = (1 - row / (float)Rows, 1 - (row + 1f) / Rows);
                s.Triangle(a, b, c, high, high, low).Triangle(a, c, d, high, low, low);
                var inside = new Vector3(0, 0, .015f);
                s.Triangle(a + inside, c + inside, b + inside, high * .6f, low * .6f, high * .6f);
                s.Triangle(a + inside, d + inside, c + inside, high * .6f, low * .6f, low * .6f);
            }
        }
        return s;
    }
}
