/*
 * Adds signs and controls to the same set of icons, again as distance functions that combine parts
 * from Shapes. Taking MathF.Max of a shape and a half-plane keeps only the part where both are
 * negative, which is how rings become arcs. Symmetric icons fold p with Mirror or Around first, so
 * that one part is drawn in several places.
 */
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.Stage;

public static partial class Icons
{
    /// <summary>Points to the right; turn its object for other directions.</summary>
    public static readonly Icon Arrow = new(p => Polygon(p,
        [-82, -26, 4, -26, 4, -72, 88, 0, 4, 72, 4, 26, -82, 26]));

    public static readonly Icon Play = new(p => Polygon(p, [-50, -76, 82, 0, -50, 76]));

    public static readonly Icon Pause = new(p => Box(Mirror(p), 0.36f, 0, 0.2f, 0.7f, 0.1f));

    public static readonly Icon Check = new(p => Join(
        Line(p, -0.66f, 0.06f, -0.2f, 0.52f, 0.34f), Line(p, -0.2f, 0.52f, 0.7f, -0.5f, 0.34f)));

    /// <summary>
    /// Mirror folds left onto right, and the end's y takes the sign of p.Y, so a single line yields
    /// all four arms.
    /// </summary>
    public static readonly Icon Cross = new(p => Line(Mirror(p), 0, 0, 0.56f, p.Y < 0 ? -0.56f : 0.56f, 0.34f));

    public static readonly Icon Plus = new(p => Join(Line(p, -0.64f, 0, 0.64f, 0, 0.34f), Line(p, 0, -0.64f, 0, 0.64f, 0.34f)));

    /// <summary>
    /// The tooth spans y from -0.92 to -0.48 and so overlaps the disc of radius 0.66; Around
    /// repeats it eight times.
    /// </summary>
    public static readonly Icon Gear = new(p => Cut(
        Join(Shapes.Disc(p, 0, 0, 0.66f), Box(Around(p, 8), 0, -0.7f, 0.14f, 0.22f)), Shapes.Disc(p, 0, 0, 0.27f)));

    /// <summary>Points with its finger, upwards.</summary>
    public static readonly Icon Hand = new(p =>
    {
        var fingers = Join(
            Line(p, -0.16f, -0.72f, -0.16f, 0.3f, 0.3f), Line(p, 0.14f, -0.06f, 0.14f, 0.3f, 0.3f),
            Line(p, 0.42f, 0.02f, 0.42f, 0.3f, 0.28f));
        var palm = Join(Box(p, 0.13f, 0.46f, 0.43f, 0.42f, 0.26f), Line(p, -0.56f, 0.14f, -0.2f, 0.52f, 0.27f));
        // The fingers touch or overlap at x = -0.01 and 0.285, so without these grooves they would
        // merge into one block.
        var folds = Join(Line(p, 0, -0.04f, 0, 0.22f, 0.05f), Line(p, 0.285f, 0, 0.285f, 0.22f, 0.05f));
        return Cut(Join(fingers, palm), folds);
    });

    public static readonly Icon Clock = new(p => Cut(
        Shapes.Disc(p, 0, 0, 0.88f), Join(Line(p, 0, 0.04f, 0, -0.5f, 0.15f), Line(p, 0, 0.04f, 0.34f, 0.2f, 0.15f))));

    /// <summary>
    /// The last term is negative only where x &gt; |y| + 0.14, a wedge opening to the right that
    /// trims both rings to sound waves.
    /// </summary>
    public static readonly Icon Sound = new(p => Join(
        Polygon(p, [-82, -26, -48, -26, 0, -68, 0, 68, -48, 26, -82, 26]),
        MathF.Max(Join(Ring(p, 0, 0, 0.42f, 0.16f), Ring(p, 0, 0, 0.78f, 0.16f)), MathF.Abs(p.Y) + 0.14f - p.X)));

    public static readonly Icon Music = new(p => Join(
        Shapes.Disc(p, -0.42f, 0.56f, 0.26f), Shapes.Disc(p, 0.44f, 0.4f, 0.26f), Line(p, -0.2f, -0.58f, 0.58f, -0.72f, 0.26f),
        Line(p, -0.24f, 0.56f, -0.24f, -0.6f, 0.15f), Line(p, 0.62f, 0.4f, 0.62f, -0.74f, 0.15f)));

    /// <summary>
    /// The door reaches down to 0.86, past the wall's end at 0.82, so it is open at the bottom.
    /// </summary>
    public static readonly Icon Home = new(p => Cut(
        Join(Polygon(p, [0, -84, 90, 0, -90, 0]), Box(p, 0, 0.36f, 0.62f, 0.46f)), Box(p, 0, 0.52f, 0.17f, 0.34f)));

    /// <summary>
    /// The shoulders are a disc cut off below y = 0.8. Their top at 0.02 leaves a gap of 0.04 under
    /// the head.
    /// </summary>
    public static readonly Icon Person = new(p => Join(
        Shapes.Disc(p, 0, -0.42f, 0.4f), MathF.Max(Shapes.Disc(p, 0, 0.78f, 0.76f), p.Y - 0.8f)));

    public static readonly Icon Face = new(p => Cut(
        Shapes.Disc(p, 0, 0, 0.9f),
        Join(Box(Mirror(p), 0.3f, -0.2f, 0.11f, 0.18f, 0.11f), MathF.Max(Shapes.Disc(p, 0, 0.12f, 0.5f), 0.2f - p.Y))));

    public static readonly Icon Film = new(p => Cut(
        Box(p, 0, 0, 0.88f, 0.62f, 0.14f), Polygon(p, [-20, -30, 34, 0, -20, 30])));

    /// <summary>
    /// MathF.Min keeps the ring where either condition holds, so only the upper right quarter is
    /// missing. The arrowhead starts at the ring's top, y = 0.08 - 0.62 = -0.54.
    /// </summary>
    public static readonly Icon Turn = new(p => Join(
        MathF.Max(Ring(p, 0, 0.08f, 0.62f, 0.26f), MathF.Min(p.X, 0.08f - p.Y)), Polygon(p, [0, -92, 46, -54, 0, -16])));
}
