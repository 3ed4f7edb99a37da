using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The altar's model, the game's emblem: an arch of piled stones. Each stone is its own object, so that they can light up one by one.
public static class AltarArch
{
    private const int Stones = 11;
    private const float HalfWidth = 1.7f, Height = 2.3f;

    private static readonly Model[] Shapes = [Stone(1), Stone(2), Stone(3)];

    /// The stones are ordered from the left foot over the top to the right foot.
    public static SceneObject Stand(SceneObject parent)
    {
        var arch = new SceneObject("Altar", parent);
        for (var i = 0; i < Stones; i++)
        {
            var angle = MathF.PI * i / (Stones - 1);
            var size = i is 0 or Stones - 1 ? 1.35f : i == Stones / 2 ? 1.2f : 1f;
            new SceneObject("Stone", arch)
            {
                LocalPosition = new Vector3(-MathF.Cos(angle) * HalfWidth, .3f + MathF.Sin(angle) * Height, 0),
                LocalRotation = Angles.Euler(0, 0, 90 - Angles.Degrees(angle)),
                LocalScale = new Vector3(size),
            }.Add(new MeshRenderer(Shapes[i % Shapes.Length]));
        }
        return arch;
    }

    private static Model Stone(int seed) => new("AltarStone", s => s.Ink(0xCFC9DC, 0x8A84A8)
        .Carved(stone => stone.Turn(0, seed * 50, 0).Size(1, .72f, .95f).Ball(.43f, 8, 5))
        .Painted(sign => sign.Glow(0xFFE38A, .7f).At(0, .06f, -.38f).Turn(20, 0, 45).Box(.17f, .17f, .08f, .02f)));
}
