using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// Shapes on the ground, in each edge, half filled.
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
        (MarkEdge Edge, uint Inside, uint Rim)[] kinds =
            [(MarkEdge.Solid, 0xFF5A3C, 0xFFF1DC), (MarkEdge.Dashed, 0x5FD0FF, 0xFFFFFF), (MarkEdge.Toothed, 0xFFB02E, 0x3A2A20)];
        for (var row = 0; row < kinds.Length; row++)
        {
            var look = new Material();
            look.Set("_Color", Color.Hex(kinds[row].Inside, 0.35f));
            look.Set("_ColorB", Color.Hex(kinds[row].Rim));
            look.Set("_Fill", 0.3f + 0.25f * row);
            foreach (var shape in Enum.GetValues<MarkShape>())
            {
                var place = new SceneObject(shape.ToString()) { Position = new Vector3((int)shape * 4.4f - 9, 0, 3.4f - row * 4.4f) };
                place.Add(new GroundMark
                {
                    Shape = shape, Edge = kinds[row].Edge, Material = look,
                    Radius = shape == MarkShape.Cone ? 2.6f : 1.6f, InnerRadius = 0.9f, Angle = 80, Length = 3.2f, Width = 1.4f,
                });
            }
        }
    }
}
