/*
 * Builds the coin, heart, energy gem and item orb that lie in the world to be collected. They
 * share one backward tilt, applied by Turn for simple shapes and by the function Leaning for the
 * heart, whose parts have turns of their own. The orb and its setting are separate models with the
 * same centre, so that a tint on one leaves the other alone.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The models of collectibles: round, bright, and tilted back so that they show from above.</summary>
public static class Treasures
{
    /// <summary>
    /// In degrees. Shapes that lie flat by default, such as a ring or a lathed disc, use Lean - 90:
    /// they are stood up first and then tipped back.
    /// </summary>
    private const float Lean = 42;

    /// <summary>
    /// The mark lies on the tilted face: .07 along its normal from (.34, 0) is about (.39, -.05) in
    /// y and z. Another Lean needs another position.
    /// </summary>
    public static readonly Model Coin = new("Coin", s => s
        .Ink(Gold, GoldShade).At(0, .34f, 0).Turn(Lean - 90, 0, 0)
        .Lathe(18, (0, -.07f), (.24f, -.07f), (.3f, -.035f), (.3f, .035f), (.24f, .07f), (0, .07f))
        .Painted(face => face.Ink(0xFFF3B8, 0xFFE39A).At(0, .39f, -.055f).Turn(Lean, 0, 45).Box(.2f, .2f, .05f, .02f)))
    {
        StandsOut = true,
    };

    public static readonly Model Heart = new("Heart", s => s.Bent(
        // The pale back makes it stand out on grass.
        parts =>
            parts.Ink(White, 0xE6FFD8).Both(lobe => lobe.At(.13f, .075f, .07f).Turn(0, 0, -40).Size(1.08f, 1.68f, .6f).Ball(.2f, 13, 9))
            .Ink(0x7DF062, 0x34A83C)
            .Both(lobe => lobe.At(.125f, .08f, 0).Turn(0, 0, -40).Size(.8f, 1.4f, .7f).Ball(.2f, 13, 9))
            .Painted(shine => shine.Ink(White, 0xD8FFC8).At(-.2f, .2f, -.12f).Turn(0, 0, 40).Size(.7f, 1.3f, .5f).Ball(.05f, 7, 5)),
        Leaning)) { StandsOut = true };

    public static readonly Model Energy = new("Energy", s => s
        .Glow(0x8FD8FF, .5f).Carved(gem => gem.At(0, .4f, 0).Turn(Lean, 0, 0).Lathe(5, (0, -.34f), (.22f, 0), (0, .34f)))
        .Ink(0x5BBEF6, 0x2E77D3).At(0, .4f, 0).Turn(Lean - 90, 0, 0).Ring(.3f, .045f, 14)) { StandsOut = true };

    /// <summary>Tinted with an item's rarity; the setting stays golden.</summary>
    public static readonly Model Orb = new("Orb", s => s.Glow(White, .4f).At(0, .62f, 0).Ball(.42f, 18, 12)) { StandsOut = true };

    /// <summary>
    /// The ring's radius of .45 just clears the orb's .42. Both are centred at height .62 and must
    /// move together.
    /// </summary>
    public static readonly Model OrbSetting = new("OrbSetting", s => s
        .Ink(Gold, GoldShade).At(0, .62f, 0).Turn(Lean - 90, 0, 0).Ring(.45f, .06f, 18)
        .Both(wing => wing.At(.46f, .62f, 0).Turn(Lean, 0, -62).Size(1, 1, .4f).Spike(.16f, .42f))
        .Painted(shine => shine.Glow(White).At(-.14f, .92f, -.2f).Size(1, .6f, 1).Ball(.1f, 7, 5)))
    {
        CastsShadow = false, StandsOut = true,
    };

    /// <summary>
    /// Turns a point about the x axis by Lean and lifts it by .3. A point .2 up goes to y = .3 +
    /// .15 and z = .13, so the top moves back, away from the viewer.
    /// </summary>
    private static Vector3 Leaning(Vector3 at)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians(Lean));
        return new(at.X, .3f + at.Y * cosine - at.Z * sine, at.Y * sine + at.Z * cosine);
    }
}
