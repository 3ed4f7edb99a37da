/*
 * Draws a grid of ground marks, with a column for each shape and a row for each pairing of edge
 * and material.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Shapes on the ground, in each edge, half filled.</summary>
internal static class MarksPage
{
    public static void Build()
    {
        Studio.MatchCamera(Vector3.Zero, 48);
        Studio.Light();
        Studio.Ground("""
            ............
            ............
            ,,,,,,,,,,,,
            ............
            ............
            """);
        (MarkEdge Edge, Material Look)[] kinds =
            [(MarkEdge.Solid, MarkLooks.Danger), (MarkEdge.Dashed, MarkLooks.Friend), (MarkEdge.Toothed, MarkLooks.Trap)];
        for (var row = 0; row < kinds.Length; row++)
        {
            foreach (var shape in Enum.GetValues<MarkShape>())
            {
                // The shape's numeric value picks the column, 4.4 units apart from -9 on; the rows
                // lie at 3.4, -1 and -5.4.
                var place = new SceneObject(shape.ToString()) { Position = new Vector3((int)shape * 4.4f - 9, 0, 3.4f - row * 4.4f) };
                // All shapes get the same set of measures, except that the cone has a larger
                // radius. The fill grows by row: 0.3, 0.55 and 0.8.
                place.Add(new GroundMark
                {
                    Shape = shape, Edge = kinds[row].Edge, Material = kinds[row].Look, Fill = 0.3f + 0.25f * row,
                    Radius = shape == MarkShape.Cone ? 2.6f : 1.6f, InnerRadius = 0.9f, Angle = 80, Length = 3.2f, Width = 1.4f,
                });
            }
        }
    }
}
