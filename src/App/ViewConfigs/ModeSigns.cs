using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.ViewConfigs;

/// The signs of the game modes and of their goals.
public static class ModeSigns
{
    /// Three stones, piled up.
    public static readonly Icon Cairn = new(p => Join(
        Box(p, 0, 0.62f, 0.84f, 0.27f, 0.25f),
        Box(Turn(p, -5), 0.03f, 0.02f, 0.6f, 0.23f, 0.22f),
        Box(Turn(p, 7), -0.06f, -0.57f, 0.36f, 0.26f, 0.25f)));

    /// Two crossed swords.
    public static readonly Icon Waves = new(p =>
    {
        p = Turn(Mirror(p with { Y = p.Y + 0.02f }), 45);
        return Join(Blade(p), Blade(new Vector2(-p.Y, -p.X)));
    });

    /// A loop without an end.
    public static readonly Icon Endless = new(p => Ring(Mirror(p), 0.45f, 0, 0.39f, 0.24f));

    /// An open gate: an arch.
    public static readonly Icon Gate = new(p => Cut(
        Join(Disc(p, 0, -0.1f, 0.78f), Box(p, 0, 0.38f, 0.78f, 0.44f)),
        Join(Disc(p, 0, -0.04f, 0.4f), Box(p, 0, 0.6f, 0.4f, 0.64f))));

    private static float Blade(Vector2 p) => Join(
        Polygon(p, [0, -118, 15, -92, 15, 50, -15, 50, -15, -92]),
        Line(p, -0.3f, 0.56f, 0.3f, 0.56f, 0.17f),
        Line(p, 0, 0.56f, 0, 0.98f, 0.19f));
}
