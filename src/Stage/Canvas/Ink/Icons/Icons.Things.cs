/*
 * Adds objects to the same set of icons, built from distance functions like the others. The order
 * of operations matters: what is joined after a Cut stays whole, and what is joined before it is
 * cut too. A call such as Turn(p, 45) reaches the method in Shapes although Icons has a field of
 * that name, because C# ignores members that cannot be invoked when it looks up a call.
 */
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.Stage;

public static partial class Icons
{
    public static readonly Icon Disc = new(p => Shapes.Disc(p, 0, 0, 1));

    /// <summary>
    /// The groove runs 0.2 inside the edge and is 0.1 wide, so it takes out the radii from 0.67 to
    /// 0.77.
    /// </summary>
    public static readonly Icon Coin = new(p => Cut(Groove(Shapes.Disc(p, 0, 0, 0.92f), 0.2f, 0.1f), Box(p, 0, 0, 0.11f, 0.34f)));

    public static readonly Icon Gem = new(p => Cut(
        Polygon(p, [-48, -66, 48, -66, 90, -14, 0, 82, -90, -14]),
        Join(Line(p, -0.9f, -0.14f, 0.9f, -0.14f, 0.07f), Line(Mirror(p), 0.3f, -0.14f, 0, 0.8f, 0.07f))));

    /// <summary>
    /// The side corners lie about 36 degrees off the upright, half of a fifth of a turn, so
    /// neighbouring points meet there. The corner at y = 0.1 lies beyond the centre and closes the
    /// middle.
    /// </summary>
    public static readonly Icon Star = new(p => Polygon(Around(p, 5), [0, -95, 27, -37, 0, 10, -27, -37]));

    /// <summary>
    /// As with Star, the side corners lie on the seam, here at 45 degrees for four copies.
    /// </summary>
    public static readonly Icon Spark = new(p => Polygon(Around(p, 4), [0, -95, 19, -19, 0, 10, -19, -19]));

    public static readonly Icon Leaf = new(p =>
    {
        p = Turn(p, 45);
        // The overlap of two discs is a pointed blade from about y = -0.94 to 0.74; the stalk
        // begins at 0.72 to stay attached.
        var blade = MathF.Max(Shapes.Disc(p, 0.5f, -0.1f, 0.98f), Shapes.Disc(p, -0.5f, -0.1f, 0.98f));
        return Join(Cut(blade, Line(p, 0, -0.35f, 0, 0.9f, 0.09f)), Line(p, 0, 0.72f, 0, 0.98f, 0.13f));
    });

    public static readonly Icon Crown = new(p =>
    {
        var tips = Join(Shapes.Disc(p, 0, -0.62f, 0.17f), Shapes.Disc(Mirror(p), 0.78f, -0.38f, 0.15f));
        return Join(Cut(Polygon(p, [-78, -34, -40, 4, 0, -58, 40, 4, 78, -34, 64, 66, -64, 66]),
            Line(p, -0.9f, 0.4f, 0.9f, 0.4f, 0.08f)), tips);
    });

    public static readonly Icon Trophy = new(p =>
    {
        var cup = MathF.Max(Box(p, 0, -0.45f, 0.5f, 0.45f), Shapes.Disc(p, 0, -0.5f, 0.6f));
        var foot = Join(Line(p, 0, 0, 0, 0.5f, 0.2f), Box(p, 0, 0.66f, 0.46f, 0.16f));
        // Only the ring's part beyond |x| = 0.5, the cup's half width, is kept, so the handles do
        // not fill the cup.
        return Join(Join(cup, foot), MathF.Max(Ring(Mirror(p), 0.5f, -0.5f, 0.3f, 0.14f), 0.5f - Mirror(p).X));
    });

    /// <summary>
    /// The shallow groove removes only a band along the clasp's edge, leaving the clasp itself
    /// visible inside it.
    /// </summary>
    public static readonly Icon Chest = new(p => Cut(Cut(
        Join(Box(p, 0, -0.2f, 0.84f, 0.48f, 0.3f), Box(p, 0, 0.32f, 0.84f, 0.42f, 0.08f)),
        Line(p, -0.9f, -0.04f, 0.9f, -0.04f, 0.09f)), Groove(Box(p, 0, 0.06f, 0.2f, 0.24f), 0.01f, 0.08f)));

    public static readonly Icon Key = new(p =>
    {
        p = Turn(p, 45);
        var bit = Join(Line(p, 0, 0.5f, 0.3f, 0.5f, 0.17f), Line(p, 0, 0.8f, 0.34f, 0.8f, 0.17f));
        return Join(Join(Ring(p, 0, -0.5f, 0.32f, 0.22f), Line(p, 0, -0.14f, 0, 0.86f, 0.2f)), bit);
    });

    /// <summary>
    /// The shackle is the ring's half above y = 0. Its ends are hidden in the body, which begins at
    /// -0.22.
    /// </summary>
    public static readonly Icon Lock = new(p => Cut(
        Join(Box(p, 0, 0.3f, 0.62f, 0.52f, 0.12f), MathF.Max(Ring(p, 0, -0.3f, 0.38f, 0.2f), p.Y)),
        Join(Shapes.Disc(p, 0, 0.22f, 0.12f), Line(p, 0, 0.22f, 0, 0.46f, 0.11f))));

    /// <summary>
    /// Cuts the liquid's surface as a stripe from y = 0.07 to 0.17, ending at radius 0.44 so that
    /// the glass of radius 0.6 keeps its wall.
    /// </summary>
    public static readonly Icon Flask = new(p => Cut(
        Join(Join(Shapes.Disc(p, 0, 0.28f, 0.6f), Box(p, 0, -0.45f, 0.2f, 0.4f)), Box(p, 0, -0.78f, 0.32f, 0.12f)),
        MathF.Max(MathF.Abs(p.Y - 0.12f) - 0.05f, Shapes.Disc(p, 0, 0.28f, 0.44f))));

    public static readonly Icon Scroll = new(p => Cut(
        Join(Box(p, 0, 0, 0.56f, 0.66f), Line(p, -0.62f, -0.7f, 0.62f, -0.7f, 0.34f), Line(p, -0.62f, 0.7f, 0.62f, 0.7f, 0.34f)),
        Join(Line(p, -0.28f, -0.24f, 0.28f, -0.24f, 0.09f), Line(p, -0.28f, 0.02f, 0.28f, 0.02f, 0.09f),
            Line(p, -0.28f, 0.28f, 0.1f, 0.28f, 0.09f))));

    /// <summary>
    /// The upright slit runs to y = 0.9, past the helmet's lower edge at 0.8, and so opens
    /// downwards.
    /// </summary>
    public static readonly Icon Helmet = new(p => Cut(
        Join(Shapes.Disc(p, 0, -0.12f, 0.74f), Box(p, 0, 0.36f, 0.66f, 0.44f, 0.1f)),
        Join(Box(p, 0, 0.1f, 0.5f, 0.1f), Box(p, 0, 0.48f, 0.09f, 0.42f))));

    public static readonly Icon Flag = new(p => Join(
        Line(p, -0.55f, -0.84f, -0.55f, 0.88f, 0.16f),
        Polygon(p, [-45, -80, 78, -66, 44, -26, 78, 14, -45, 16])));

    public static readonly Icon Basket = new(p => Cut(
        Join(Polygon(p, [-84, -10, 84, -10, 60, 72, -60, 72]), MathF.Max(Ring(p, 0, -0.14f, 0.5f, 0.15f), p.Y)),
        Line(Mirror(p), 0.24f, 0.16f, 0.2f, 0.5f, 0.1f)));

    public static readonly Icon Mail = new(p => Cut(
        Box(p, 0, 0, 0.88f, 0.6f, 0.12f), Line(Mirror(p), 0, 0.16f, 0.84f, -0.5f, 0.1f)));
}
