using Cairnfall.Stage;
using static Cairnfall.App.Paints;

namespace Cairnfall.App;

/// What lies on the ground to be picked up. Round, bright, and turning.
public static class Treasures
{
    public static readonly Model Coin = new("Coin", s => s.Ink(Gold, GoldShade).At(0, .3f, 0).Turn(90, 0, 0)
        .Lathe(16, (0, -.06f), (.2f, -.06f), (.24f, -.03f), (.24f, .03f), (.2f, .06f), (0, .06f))
        .Ink(0xFFF0B0, 0xFFE39A).At(0, .3f, -.065f).Turn(0, 0, 45).Box(.13f, .13f, .03f, .015f).At(0, .3f, .065f).Turn(0, 0, 45).Box(.13f, .13f, .03f, .015f));

    public static readonly Model Heart = new("Heart", s => s.Ink(0x7DF062, 0x34A83C)
        .Bent(half => half.Both(lobe => lobe.At(.11f, .4f, 0).Turn(0, 0, 40).Size(.85f, 1.3f, .75f).Ball(.17f, 12, 8)),
            at => at with { X = at.X * Math.Clamp(.25f + (at.Y - .12f) * 3.4f, .1f, 1) })
        .Ink(0xE6FFD8, 0xBFF5A8).At(-.12f, .5f, -.1f).Turn(0, 0, 40).Ball(.04f, 7, 5));

    public static readonly Model Energy = new("Energy", s => s.Glow(0x8FD8FF, .45f).Carved(bolt => bolt
        .At(0, .34f, 0).Lathe(5, (0, -.26f), (.17f, 0), (0, .26f))).Ink(0x5BBEF6, 0x2E77D3).At(0, .34f, 0).Ring(.21f, .035f, 12));
}
