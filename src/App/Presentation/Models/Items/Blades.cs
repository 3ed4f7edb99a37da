using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The blades of the swords on item cards. Each charm has a blade of its own shape.</summary>
internal static class Blades
{
    /// <summary>The height of the guard, where the blade begins.</summary>
    private const float Foot = -.36f;

    public static void Add(Sculptor s, Trim trim)
    {
        s.Bent(blade => blade.Ink(White, SteelShade).Carved(steel => steel.At(0, Foot, 0).Size(1, 1, .3f).Lathe(4, OutlineOf(trim.Charm)))
            .Painted(rune => rune.Ink(trim.Light, trim.Shade).At(0, .2f, -.07f).Size(.5f, 4, .3f).Ball(.12f, 8, 12)),
            point => point with { X = point.X + Sway(trim.Charm, point.Y - Foot) });
    }

    /// <summary>The corners of the right edge: half the width, and the height above the guard.</summary>
    private static (float, float)[] OutlineOf(Charm charm) => charm switch
    {
        Charm.Barb => [(.2f, 0), (.24f, .9f), (.42f, .86f), (0, 1.5f)],
        Charm.Frost => [(.2f, 0), (.14f, .4f), (.34f, .95f), (0, 1.55f)],
        Charm.Drop => [(.2f, 0), (.32f, .3f), (.19f, .5f), (.31f, .8f), (.17f, 1), (0, 1.5f)],
        Charm.Clover => [(.14f, 0), (.36f, .55f), (.27f, 1.05f), (0, 1.5f)],
        Charm.Shield => [(.31f, 0), (.31f, 1.15f), (0, 1.4f)],
        Charm.Flame or Charm.Bolt => [(.23f, 0), (.24f, .2f), (.24f, .4f), (.24f, .6f), (.24f, .8f), (.22f, 1), (.15f, 1.25f), (0, 1.5f)],
        _ => [(.2f, 0), (.22f, .3f), (.22f, .6f), (.2f, .9f), (.15f, 1.2f), (0, 1.55f)],
    };

    /// <summary>How far the blade leaves its line at a height above the guard: waves of fire, a bolt's corners, a sabre's curve.</summary>
    private static float Sway(Charm charm, float height) => charm switch
    {
        Charm.Flame => .1f * MathF.Sin(height * 7),
        Charm.Bolt => .14f * (MathF.Abs(height * 1.6f % 2 - 1) - .5f) * MathF.Min(1, MathF.Max(0, height) * 3),
        Charm.Whirl => .2f * height * height - .16f * height,
        _ => 0,
    };
}
