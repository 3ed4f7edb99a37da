/*
 * Draws each sign as a function from a point to its distance from the shape, negative inside. Join
 * unites shapes, Cut removes one from another, and MathF.Max keeps their overlap.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.ViewConfigs;

/// <summary>The signs of the game modes and of their goals.</summary>
public static class ModeSigns
{
    /// <summary>Three stones, piled up.</summary>
    public static readonly Icon Cairn = new(p => Join(
        Box(p, 0, 0.62f, 0.84f, 0.27f, 0.25f),
        Box(Turn(p, -5), 0.03f, 0.02f, 0.6f, 0.23f, 0.22f),
        Box(Turn(p, 7), -0.06f, -0.57f, 0.36f, 0.26f, 0.25f)));

    /// <summary>Two crossed swords.</summary>
    public static readonly Icon Waves = new(p => Join(Sword(Turn(p, 45)), Sword(Turn(p, -45))));

    /// <summary>A lying eight.</summary>
    public static readonly Icon Endless = new(p =>
    {
        // Folds the plane into one quadrant, so a single loop yields both halves of the eight.
        p = Vector2.Abs(p);
        // Beyond x + y = 0.52 the line follows a circle around (0.52, 0); nearer the centre it
        // follows the diagonal. The radius 0.368 is 0.52 × 0.707, so the two meet smoothly at
        // (0.26, 0.26).
        var loop = p.X + p.Y > 0.52f ? MathF.Abs(Disc(p, 0.52f, 0, 0.368f)) : MathF.Abs(p.X - p.Y) * 0.707f;
        // Turns the bare line into a stroke reaching 0.11 to either side.
        return loop - 0.11f;
    });

    /// <summary>An arched door of planks.</summary>
    public static readonly Icon Gate = new(p => Cut(
        MathF.Max(Line(p, 0, -0.18f, 0, 2, 1.46f), p.Y - 0.84f),
        Join(Line(Mirror(p), 0.25f, -0.5f, 0.25f, 1, 0.08f), Disc(p, 0.5f, 0.2f, 0.08f))));

    /// <summary>
    /// Polygon corners are in hundredths of the units that Line takes: the blade ends at 50, just
    /// before the guard at 0.56.
    /// </summary>
    private static float Sword(Vector2 p) => Join(
        Polygon(p, [0, -122, 17, -94, 17, 50, -17, 50, -17, -94]),
        Line(p, -0.33f, 0.56f, 0.33f, 0.56f, 0.18f),
        Line(p, 0, 0.56f, 0, 1.02f, 0.2f));
}
