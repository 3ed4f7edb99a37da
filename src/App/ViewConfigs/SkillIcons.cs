using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.ViewConfigs;

/// <summary>The signs on the buttons of weapons and spells.</summary>
public static class SkillIcons
{
    /// <summary>A rod whose crystal throws a fan of light.</summary>
    public static readonly Icon PrismRod = new(p =>
    {
        p = Turn(p, 45);
        var crystal = Polygon(p, [0, -62, 24, -24, 0, 10, -24, -24]);
        var rod = Join(Line(p, 0, 0.34f, 0, 1.12f, 0.19f), Line(Mirror(p), 0, 0.42f, 0.27f, 0.16f, 0.14f));
        return Join(crystal, rod, Line(p, 0, -0.84f, 0, -1.14f, 0.15f), Line(Mirror(p), 0.34f, -0.62f, 0.54f, -0.8f, 0.14f));
    });

    /// <summary>A bone with a shard at its end.</summary>
    public static readonly Icon BoneWand = new(p =>
    {
        p = Turn(p, 45);
        var half = Mirror(p);
        var bone = Join(Line(p, 0, -0.06f, 0, 0.9f, 0.24f), Disc(half, 0.16f, 0.96f, 0.19f), Disc(half, 0.16f, -0.08f, 0.19f));
        return Join(bone, Polygon(p, [0, -118, 28, -68, 0, -40, -28, -68]));
    });

    public static readonly Icon ArrowRain = new(p => Join(
        FallingArrow(p - new Vector2(-0.58f, -0.18f)), FallingArrow(p - new Vector2(0, 0.16f)),
        FallingArrow(p - new Vector2(0.58f, -0.18f))));

    /// <summary>An arc that ends in an impact.</summary>
    public static readonly Icon BoulderLeap = new(p =>
    {
        var arc = MathF.Max(Ring(p, -0.24f, -0.2f, 0.56f, 0.22f), p.Y + 0.1f);
        var impact = Polygon(p, [-26, 86, -40, 48, -4, 64, 32, 56, 66, 64, 94, 44, 86, 86]);
        return Join(arc, Line(p, -0.8f, -0.14f, -0.8f, 0.3f, 0.22f), Polygon(p, [-2, -12, 66, -12, 32, 32]), impact);
    });

    /// <summary>A snowflake in a ring of dots.</summary>
    public static readonly Icon FrostRing = new(p =>
    {
        var arm = Mirror(Around(p, 6));
        var flake = Join(Line(arm, 0, 0, 0, -0.86f, 0.2f), Line(arm, 0, -0.46f, 0.2f, -0.64f, 0.16f));
        return Join(flake, Disc(Around(Turn(p, 30), 6), 0, -0.92f, 0.09f));
    });

    /// <summary>A ball with a mane of flames.</summary>
    public static readonly Icon EmberBall = new(p =>
    {
        p = Turn(p, 45);
        var flames = Polygon(p, [-44, 22, -50, -58, -24, -36, 0, -112, 24, -44, 48, -72, 44, 22]);
        return Cut(Join(Disc(p, 0, 0.36f, 0.54f), flames), Ring(p, 0, 0.36f, 0.3f, 0.1f));
    });

    /// <summary>A seed with a leaf, and a snowflake cut into it.</summary>
    public static readonly Icon WinterSeed = new(p =>
    {
        var seed = Join(Disc(p, 0, 0.28f, 0.66f), Polygon(p, [0, -62, 46, -14, -46, -14]));
        var leaf = MathF.Max(Disc(p, 0.2f, -0.96f, 0.4f), Disc(p, 0.46f, -0.52f, 0.44f));
        return Join(Cut(seed, Line(Around(p - new Vector2(0, 0.28f), 6), 0, 0, 0, -0.38f, 0.12f)), leaf);
    });

    /// <summary>The golem: three stones and two fists.</summary>
    public static readonly Icon StoneFriend = new(p =>
    {
        var head = Cut(Box(p, 0, -0.6f, 0.38f, 0.29f, 0.22f), Disc(Mirror(p), 0.16f, -0.6f, 0.09f));
        return Join(head, Box(p, 0, 0.03f, 0.48f, 0.25f, 0.2f), Box(p, 0, 0.63f, 0.56f, 0.26f, 0.22f),
            Disc(Mirror(p), 0.77f, 0.14f, 0.21f));
    });

    private static float FallingArrow(Vector2 p)
        => Join(Line(p, 0, -0.5f, 0, 0.4f, 0.14f), Polygon(p, [-19, 32, 19, 32, 0, 70]), Line(Mirror(p), 0, -0.46f, 0.16f, -0.68f, 0.13f));
}
