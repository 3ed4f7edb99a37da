/*
 * Sets up a lit stage and lines up the given figures on it in one centred row, each turning and
 * with its name on a sign.
 */
using System.Numerics;
using Cairnfall.App.Presentation;

namespace Cairnfall.Gallery;

/// <summary>The heroes from near by, on their turning stand.</summary>
internal static class HeroesPage
{
    public static void Build() => Line(Figures.Heroes);

    internal static void Line(Figure[] figures)
    {
        Studio.Camera(new Vector3(0, 0.85f, 0), 28, MathF.Max(18, 9 + figures.Length * 4));
        Studio.Light();
        Studio.Ground("""
            ........
            ........
            .,,,,,,.
            ........
            """);
        for (var i = 0; i < figures.Length; i++)
        {
            // Subtracting half of the last index centres the row on zero: four figures stand at
            // -3.9, -1.3, 1.3 and 3.9. Dividing by 2f keeps the half for even counts.
            var x = (i - (figures.Length - 1) / 2f) * 2.6f;
            Studio.Stand(figures[i], x, 0, 168).Object.Add<Turning>();
            Studio.Sign(figures[i].Name, x, -1.5f, 0.3f);
        }
    }
}
