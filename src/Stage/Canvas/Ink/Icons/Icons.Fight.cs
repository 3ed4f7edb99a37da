using System.Numerics;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.Stage;

/// Signs that most games need. A game describes its own in the same way.
public static partial class Icons
{
    public static readonly Icon Sword = new(p => Polygon(p,
        [0.84f, -0.88f, 0.76f, -0.42f, -0.12f, 0.42f, 0.06f, 0.6f, -0.1f, 0.74f, -0.3f, 0.54f, -0.62f, 0.86f, -0.84f, 0.64f, -0.52f, 0.32f, -0.72f, 0.12f, -0.58f, -0.04f, -0.4f, 0.14f, 0.4f, -0.78f]));

    public static readonly Icon Bow = new(p =>
    {
        p = Turn(p, 45);
        var wood = MathF.Max(Ring(p, 0.58f, 0, 0.98f, 0.22f), p.X - 0.2f);
        var arrow = Join(Line(p, -0.75f, 0, 0.85f, 0, 0.12f), Polygon(p, [-0.98f, 0, -0.62f, -0.22f, -0.62f, 0.22f]));
        return Join(Join(wood, Line(p, 0.2f, -0.9f, 0.2f, 0.9f, 0.09f)), arrow);
    });

    public static readonly Icon Shield = new(p => Groove(Polygon(p,
        [0, -0.9f, 0.4f, -0.72f, 0.74f, -0.66f, 0.72f, 0.02f, 0.46f, 0.56f, 0, 0.9f, -0.46f, 0.56f, -0.72f, 0.02f, -0.74f, -0.66f, -0.4f, -0.72f])));

    public static readonly Icon Heart = new(p =>
    {
        p = new(MathF.Abs(p.X) / 1.5f, (0.8f - p.Y) / 1.5f);
        if (p.Y + p.X > 1)
            return ((p - new Vector2(0.25f, 0.75f)).Length() - 0.3536f) * 1.5f;
        var foot = new Vector2(0.5f) * MathF.Max(p.X + p.Y, 0);
        var distance = MathF.Sqrt(MathF.Min((p - Vector2.UnitY).LengthSquared(), (p - foot).LengthSquared()));
        return distance * MathF.Sign(p.X - p.Y) * 1.5f;
    });

    public static readonly Icon Skull = new(p =>
    {
        var (half, nose) = (Mirror(p), Polygon(p, [0, 0.08f, 0.07f, 0.22f, -0.07f, 0.22f]));
        var bone = Join(Disc(p, 0, -0.16f, 0.74f), Box(p, 0, 0.52f, 0.4f, 0.34f, 0.12f));
        return Cut(Cut(Cut(bone, Disc(half, 0.3f, -0.08f, 0.21f)), nose), Line(half, 0.13f, 0.6f, 0.13f, 0.9f, 0.07f));
    });

    public static readonly Icon Bolt = new(p => Polygon(p,
        [0.28f, -0.92f, -0.58f, 0.12f, -0.06f, 0.12f, -0.28f, 0.92f, 0.58f, -0.16f, 0.06f, -0.16f]));

    public static readonly Icon Foot = new(p =>
    {
        var boot = Polygon(p, [-0.2f, -0.84f, 0.34f, -0.84f, 0.34f, 0.04f, 0.8f, 0.28f, 0.86f, 0.74f, -0.2f, 0.74f]);
        var speed = Join(Line(p, -0.84f, -0.5f, -0.48f, -0.5f, 0.15f), Join(Line(p, -0.7f, 0, -0.48f, 0, 0.15f), Line(p, -0.9f, 0.5f, -0.48f, 0.5f, 0.15f)));
        return Join(Cut(boot, Line(p, -0.3f, 0.44f, 0.9f, 0.44f, 0.08f)), speed);
    });

    public static readonly Icon Flame = new(p => Cut(
        Polygon(p, [0.08f, -0.92f, 0.24f, -0.42f, 0.42f, -0.6f, 0.66f, -0.08f, 0.66f, 0.34f, 0.42f, 0.74f, 0, 0.88f, -0.42f, 0.74f, -0.66f, 0.34f, -0.62f, -0.06f, -0.4f, -0.3f, -0.3f, -0.04f]),
        Polygon(p, [0.02f, 0.1f, 0.26f, 0.4f, 0.18f, 0.62f, -0.18f, 0.62f, -0.26f, 0.4f])));

    public static readonly Icon Snow = new(p =>
    {
        p = Mirror(Around(p, 6));
        return Join(Line(p, 0, 0, 0, -0.86f, 0.15f), Line(p, 0, -0.5f, 0.26f, -0.74f, 0.13f));
    });

    public static readonly Icon Drop = new(p => Cut(
        Join(Disc(p, 0, 0.3f, 0.58f), Polygon(p, [0, -0.88f, 0.49f, 0, -0.49f, 0])),
        MathF.Max(Ring(p, 0, 0.3f, 0.34f, 0.12f), MathF.Max(p.X, 0.3f - p.Y))));

    public static readonly Icon Bomb = new(p => Join(
        Cut(Disc(p, -0.12f, 0.22f, 0.64f), MathF.Max(Ring(p, -0.12f, 0.22f, 0.4f, 0.12f), MathF.Max(p.X + 0.12f, p.Y - 0.22f))),
        Join(Line(p, 0.34f, -0.26f, 0.5f, -0.46f, 0.3f), Line(p, 0.5f, -0.46f, 0.72f, -0.8f, 0.12f))));

    public static readonly Icon Target = new(p => Join(
        Join(Ring(p, 0, 0, 0.62f, 0.18f), Disc(p, 0, 0, 0.2f)), Line(Around(p, 4), 0, -0.6f, 0, -0.9f, 0.18f)));
}
