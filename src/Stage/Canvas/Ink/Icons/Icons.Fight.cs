/*
 * Defines icons as signed distance functions over a point p, with y running down and the icon's
 * radius as 1. Creating a field only stores its lambda; the shape is worked out when Distance is
 * called for a point. Join merges parts by taking the smallest distance, and Cut removes one part
 * from another. Polygon takes corners in hundredths while the other shapes take shares, so 84
 * there equals 0.84 elsewhere.
 */
using System.Numerics;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.Stage;

/// <summary>Icons that most games need. A game defines its own in the same way.</summary>
public static partial class Icons
{
    public static readonly Icon Sword = new(p => Polygon(p,
        [84, -88, 76, -42, -12, 42, 6, 60, -10, 74, -30, 54, -62, 86, -84, 64, -52, 32, -72, 12, -58, -4, -40, 14, 40, -78]));

    public static readonly Icon Bow = new(p =>
    {
        // Turns the finished bow 45 degrees clockwise, so the arrow, whose tip lies at x = -0.98,
        // points to the upper left.
        p = Turn(p, 45);
        // Keeps the ring only left of x = 0.2. Its middle line is there about 0.9 from the axis,
        // which is where the string and the end discs sit.
        var wood = MathF.Max(Ring(p, 0.58f, 0, 0.98f, 0.22f), p.X - 0.2f);
        var arrow = Join(Line(p, -0.75f, 0, 0.85f, 0, 0.12f), Polygon(p, [-98, 0, -62, -22, -62, 22]));
        return Join(wood, arrow, Line(p, 0.2f, -0.9f, 0.2f, 0.9f, 0.09f), Disc(new(p.X, MathF.Abs(p.Y)), 0.17f, 0.9f, 0.11f));
    });

    public static readonly Icon Shield = new(p => Groove(Polygon(p,
        [0, -90, 40, -72, 74, -66, 72, 2, 46, 56, 0, 90, -46, 56, -72, 2, -74, -66, -40, -72])));

    public static readonly Icon Heart = new(p =>
    {
        // Folds the left half onto the right, flips y to run up from the tip at 0.8, and shrinks
        // by 1.5. The results are multiplied by 1.5 again to stay in icon units.
        p = new(MathF.Abs(p.X) / 1.5f, (0.8f - p.Y) / 1.5f);
        if (p.Y + p.X > 1)
            return ((p - new Vector2(0.25f, 0.75f)).Length() - 0.3536f) * 1.5f;
        // The nearest point of the straight side x = y, stopped at the tip. The other candidate,
        // UnitY, is the notch between the lobes.
        var foot = new Vector2(0.5f) * MathF.Max(p.X + p.Y, 0);
        var distance = MathF.Sqrt(MathF.Min((p - Vector2.UnitY).LengthSquared(), (p - foot).LengthSquared()));
        return distance * MathF.Sign(p.X - p.Y) * 1.5f;
    });

    public static readonly Icon Skull = new(p =>
    {
        var (half, nose) = (Mirror(p), Polygon(p, [0, 8, 7, 22, -7, 22]));
        var bone = Join(Disc(p, 0, -0.16f, 0.74f), Box(p, 0, 0.52f, 0.4f, 0.34f, 0.12f));
        return Cut(Cut(Cut(bone, Disc(half, 0.3f, -0.08f, 0.21f)), nose), Line(half, 0.13f, 0.6f, 0.13f, 0.9f, 0.07f));
    });

    public static readonly Icon Bolt = new(p => Polygon(p,
        [28, -92, -58, 12, -6, 12, -28, 92, 58, -16, 6, -16]));

    public static readonly Icon Foot = new(p =>
    {
        var boot = Polygon(p, [-20, -84, 34, -84, 34, 4, 80, 28, 86, 74, -20, 74]);
        return Join(Cut(boot, Line(p, -0.3f, 0.44f, 0.9f, 0.44f, 0.08f)),
            Line(p, -0.84f, -0.5f, -0.48f, -0.5f, 0.15f), Line(p, -0.7f, 0, -0.48f, 0, 0.15f), Line(p, -0.9f, 0.5f, -0.48f, 0.5f, 0.15f));
    });

    public static readonly Icon Flame = new(p => Cut(
        Polygon(p, [8, -92, 24, -42, 42, -60, 66, -8, 66, 34, 42, 74, 0, 88, -42, 74, -66, 34, -62, -6, -40, -30, -30, -4]),
        Polygon(p, [2, 10, 26, 40, 18, 62, -18, 62, -26, 40])));

    public static readonly Icon Snow = new(p =>
    {
        // One arm and one twig serve for all: six turns and a mirror give six arms with twelve
        // twigs.
        p = Mirror(Around(p, 6));
        return Join(Line(p, 0, 0, 0, -0.86f, 0.15f), Line(p, 0, -0.5f, 0.26f, -0.74f, 0.13f));
    });

    /// <summary>
    /// The shine is the ring's lower left quarter, where x &lt;= 0 and y &gt;= 0.3.
    /// </summary>
    public static readonly Icon Drop = new(p => Cut(
        Join(Disc(p, 0, 0.3f, 0.58f), Polygon(p, [0, -88, 49, 0, -49, 0])),
        MathF.Max(Ring(p, 0, 0.3f, 0.34f, 0.12f), MathF.Max(p.X, 0.3f - p.Y))));

    public static readonly Icon Bomb = new(p => Join(
        Cut(Disc(p, -0.12f, 0.22f, 0.64f), MathF.Max(Ring(p, -0.12f, 0.22f, 0.4f, 0.12f), MathF.Max(p.X + 0.12f, p.Y - 0.22f))),
        Join(Line(p, 0.34f, -0.26f, 0.5f, -0.46f, 0.3f), Line(p, 0.5f, -0.46f, 0.72f, -0.8f, 0.12f))));

    public static readonly Icon Target = new(p => Join(
        Join(Ring(p, 0, 0, 0.62f, 0.18f), Disc(p, 0, 0, 0.2f)), Line(Around(p, 4), 0, -0.6f, 0, -0.9f, 0.18f)));
}
