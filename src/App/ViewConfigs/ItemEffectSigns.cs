using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.ViewConfigs;

/// <summary>The signs of item effects that the stage's icons lack, and the two ways of making one sign from another.</summary>
public static class ItemEffectSigns
{
    public static readonly Icon Tunic = new(p => Cut(
        Polygon(p, [-30, -78, 30, -78, 96, -38, 74, 2, 48, -12, 56, 82, -56, 82, -48, -12, -74, 2, -96, -38]),
        Join(Disc(p, 0, -0.84f, 0.3f), Box(p, 0, 0.3f, 0.7f, 0.04f, 0))));

    public static readonly Icon Feather = new(p =>
    {
        p = Turn(p, 40);
        var vane = MathF.Max(Disc(p, -0.62f, -0.2f, 1.04f), Disc(p, 0.62f, -0.2f, 1.04f));
        var notches = Join(Line(p, 0.1f, 0, 0.5f, -0.3f, 0.1f), Line(p, -0.1f, 0.24f, -0.5f, 0, 0.1f));
        return Join(Cut(vane, notches), Line(p, 0, 0.4f, 0, 1, 0.16f));
    });

    /// <summary>Two chevrons.</summary>
    public static readonly Icon Haste = new(p =>
    {
        var half = new Vector2(p.X, MathF.Abs(p.Y));
        return Join(Line(half, -0.7f, 0.6f, -0.14f, 0, 0.34f), Line(half, 0.06f, 0.6f, 0.62f, 0, 0.34f));
    });

    public static readonly Icon Hourglass = new(p => Join(
        Polygon(p, [-50, -70, 50, -70, 44, -36, 12, 0, 44, 36, 50, 70, -50, 70, -44, 36, -12, 0, -44, -36]),
        Box(new(p.X, MathF.Abs(p.Y)), 0, 0.78f, 0.66f, 0.12f, 0.1f)));

    public static readonly Icon Burst = new(p => Join(Disc(p, 0, 0, 0.5f), Polygon(Around(p, 8), [-22, -40, 0, -98, 22, -40])));

    public static readonly Icon Teeth = new(p => Polygon(p, [-92, 66, -62, -30, -32, 30, 0, -72, 32, 30, 62, -30, 92, 66]));

    public static readonly Icon BrokenHeart = new(p => Cut(Icons.Heart.DistanceAt(p), Join(
        Line(p, 0.04f, -0.6f, -0.16f, -0.1f, 0.14f), Line(p, -0.16f, -0.1f, 0.16f, 0.14f, 0.14f), Line(p, 0.16f, 0.14f, 0, 0.9f, 0.14f))));

    /// <summary>Seven stones in a ring: the mark of an item that lies in a merge.</summary>
    public static readonly Icon StoneRing = new(p => Box(Around(p, 7), 0, -0.72f, 0.24f, 0.2f, 0.16f));

    /// <summary>A shield with the sign cut out of it.</summary>
    public static Icon Against(Icon harm) => new(p =>
    {
        var shield = Polygon(p, [0, -96, 84, -72, 80, 14, 50, 64, 0, 98, -50, 64, -80, 14, -84, -72]);
        return Cut(shield, Scaled(harm, p, new(0, -0.04f), 0.58f));
    });

    /// <summary>The sign with a smaller one over its lower right corner.</summary>
    public static Icon With(this Icon sign, Icon small) => new(p =>
    {
        var corner = Scaled(small, p, new(0.48f, 0.48f), 0.52f);
        return Join(Cut(Scaled(sign, p, new(-0.14f, -0.12f), 0.86f), corner - 0.12f), corner);
    });

    private static float Scaled(Icon icon, Vector2 p, Vector2 middle, float scale) => icon.DistanceAt((p - middle) / scale) * scale;
}
