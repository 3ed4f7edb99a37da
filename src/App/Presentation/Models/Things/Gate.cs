using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// Two stone posts beside an opening of 4 units. The bars fall into it, and sink into the ground when it opens.
public static class Gate
{
    public static readonly Model Frame = new("Gate", s =>
    {
        s.Both(post => post
            .Ink(Rock, RockShade).Carved(stones => stones.At(1.86f, .34f, 0).Turn(0, 12, 0).Box(.72f, .7f, .76f, .1f)
                .At(1.88f, .98f, 0).Turn(0, -8, 2).Box(.62f, .6f, .66f, .1f).At(1.86f, 1.54f, 0).Turn(0, 16, -2).Box(.56f, .54f, .6f, .1f))
            .Ink(Wood, DarkWood).At(1.86f, 1.92f, 0).Box(.7f, .2f, .7f, .06f)
            .Ink(Iron, IronShade).At(1.86f, 2.04f, 0).Ring(.17f, .045f, 10));
    }) { HasSpot = false };

    public static readonly Model Bars = new("GateBars", s =>
    {
        s.Ink(0xB07440, DarkWood);
        for (var i = -3; i <= 3; i++)
            s.At(i * .42f, .62f, 0).Turn(0, i * 9, 0).Box(.27f, 1.24f, .22f, .05f)
                .At(i * .42f, 1.24f, 0).Turn(0, 45, 0).Lathe(4, (.16f, 0), (0, .3f));
        s.Ink(Iron, IronShade).At(0, .36f, -.13f).Box(3.0f, .13f, .08f, .03f).At(0, .94f, -.13f).Box(3.0f, .13f, .08f, .03f);
    }) { HasSpot = false, StandsOut = true };

    /// Tinted to show whether the gate is open.
    public static readonly Model Lights = new("GateLights", s => s.Both(post => post.Glow(White).At(1.86f, 2.14f, 0).Ball(.16f, 9, 6)))
    {
        HasSpot = false,
    };
}
