using Cairnfall.Stage;
using static Cairnfall.App.Paints;

namespace Cairnfall.App;

/// Small pieces that fly. White takes the colour of the particle.
public static class Bits
{
    public static readonly Model Puff = Bit("Puff", s => s.Ink(White, 0xCDBFD6).Ball(1, 9, 6));
    public static readonly Model Chip = Bit("Chip", s => s.Ink(White, 0xB8AABF).Carved(chip => chip.Box(1, 1.6f, .45f, .1f)));
    public static readonly Model Spark = Bit("Spark", s => s.Glow(White).Lathe(4, (0, -1), (.16f, -.3f), (0, 1)));
    public static readonly Model Mote = Bit("Mote", s => s.Glow(White).Lathe(4, (0, -.7f), (.5f, 0), (0, .7f)));
    public static readonly Model Leaf = Bit("Leaf", s => s.Ink(White, 0xC8C8C8).Size(1, .16f, .5f).Ball(1, 6, 4));
    public static readonly Model Heart = Bit("HeartBit", s => s.Ink(White, 0xC0E0B8)
        .Both(lobe => lobe.At(.32f, .2f, 0).Turn(0, 0, -42).Size(.8f, 1.35f, .7f).Ball(.6f, 9, 6)));
    public static readonly Model Star = Bit("Star", s =>
    {
        s.Glow(White);
        for (var i = 0; i < 3; i++)
            s.Turn(0, 0, i * 60).Lathe(4, (0, -1), (.13f, 0), (0, 1));
    });

    private static Model Bit(string name, Action<Sculptor> sculpt) => new(name, sculpt) { HasOutline = false, CastsShadow = false };
}
