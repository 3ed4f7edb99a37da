using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The meshes of particles. White takes the particle's colour.</summary>
public static class Bits
{
    public static readonly Model Puff = Lobe("Puff", s => s.Ink(White, 0xCDBFD6).Ball(1, 9, 6));
    public static readonly Model Chip = Bit("Chip", s => s.Ink(White, 0xB8AABF).Carved(chip => chip.Box(1, 1.6f, .45f, .1f)));
    public static readonly Model Spark = Bit("Spark", s => s.Glow(White).Lathe(4, (0, -1), (.16f, -.3f), (0, 1)));
    public static readonly Model Mote = Bit("Mote", s => s.Glow(White).Lathe(4, (0, -.7f), (.5f, 0), (0, .7f)));

    /// <summary>A flame, or a drop: round below and pointed above.</summary>
    public static readonly Model Drop = Outlined("Drop", s => s.Glow(White, .7f)
        .Lathe(9, (0, -.62f), (.4f, -.46f), (.5f, -.12f), (.26f, .36f), (0, .95f)));
    public static readonly Model Leaf = Bit("Leaf", s => s.Ink(White, 0xC8C8C8).Size(1, .16f, .5f).Ball(1, 6, 4));
    public static readonly Model Heart = Bit("HeartBit", s => s.Ink(White, 0xC0E0B8)
        .Both(lobe => lobe.At(.32f, .2f, 0).Turn(0, 0, -42).Size(.8f, 1.35f, .7f).Ball(.6f, 9, 6)));
    public static readonly Model Star = Bit("Star", s =>
    {
        s.Glow(White);
        for (var i = 0; i < 3; i++)
            s.Turn(0, 0, i * 60).Lathe(4, (0, -1), (.13f, 0), (0, 1));
        // Seen from its side it is still a star.
        foreach (var aside in new[] { -40, 40 })
            s.Turn(90, aside, 0).Lathe(4, (0, -1), (.13f, 0), (0, 1));
    });

    /// <summary>A flat five-pointed star.</summary>
    public static readonly Model ToyStar = Bit("ToyStar", s =>
    {
        s.Ink(White, 0xE8C080).Size(1, .5f, 1).Ball(.5f, 9, 6);
        for (var i = 0; i < 5; i++)
            s.Turn(90, i * 72, 0).Size(1, 1, .5f).Spike(.36f, 1.05f, 5);
    });

    /// <summary>A flat ring; scaled up, it is a shock wave.</summary>
    public static readonly Model Wave = Bit("Wave", s => s.Glow(White).Size(1, .3f, 1).Ring(1, .07f, 28));

    public static readonly Model Bubble = Bit("Bubble", s => s.Glow(White).Ball(1.15f, 40, 20));

    /// <summary>The upright rim of a glass ball; turn it to the camera.</summary>
    public static readonly Model BubbleRim = Bit("BubbleRim", s => s
        .Glow(White, .6f).Turn(90, 0, 0).Lathe(48, (.96f, 0), (1, -.04f), (1.04f, 0), (1, .04f), (.96f, 0)));

    /// <summary>Two gleams on a glass ball; turn them to the camera with its rim.</summary>
    public static readonly Model BubbleGleams = Bit("BubbleGleams", s => s
        .Glow(White).Tube(6, (-.84f, .1f, 0, .02f), (-.72f, .46f, 0, .055f), (-.42f, .74f, 0, .02f))
        .Tube(6, (.8f, -.3f, 0, .015f), (.68f, -.52f, 0, .035f), (.52f, -.68f, 0, .015f)));

    /// <summary>The band inside that rim in which the glass is seen edge-on; draw it translucent.</summary>
    public static readonly Model BubbleGlass = Bit("BubbleGlass", s => s
        .Glow(White).Turn(90, 0, 0).Lathe(48, (.76f, 0), (.87f, -.02f), (.98f, 0), (.87f, .02f), (.76f, 0)));

    public static readonly Model Ice = Bit("IceBlock", s => s.Ink(White, 0x9FC8E8).Carved(ice => ice
        .At(0, .75f, 0).Box(1.2f, 1.5f, 1.1f, .14f).At(.45f, .35f, .35f).Turn(0, 30, 12).Box(.5f, .8f, .5f, .1f)));
    public static readonly Model Thorns = Bit("Thorns", s =>
    {
        for (var i = 0; i < 7; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * .9f);
            s.Ink(White, 0x9A8A78).At(sine * .55f, 0, cosine * .55f).Turn(-cosine * 35, 0, sine * 35).Spike(.12f, .75f, 5);
        }
    });
    public static readonly Model Flash = Bit("Flash", s => s.Glow(White).Ball(1, 12, 8));

    /// <summary>A lobe of a blast's fire. The outlines of the lobes join into one cloud.</summary>
    public static readonly Model Fire = Lobe("Fire", s => Cloud(s.Glow(White, .75f)), hasOutline: true);

    /// <summary>A lobe of smoke. With an outline it would pass for a stone.</summary>
    public static readonly Model Fume = Lobe("Fume", s => Cloud(s.Ink(White, 0xE0D4E4)));

    /// <summary>Leans back, so that it shows from above.</summary>
    public static readonly Model BigHeart = Outlined("BigHeart", s => s.Glow(White, .6f).Bent(
        heart => heart.Both(lobe => lobe.At(.36f, .2f, 0).Turn(0, 0, -42).Size(.8f, 1.4f, .6f).Ball(.6f, 13, 9)),
        at => new(at.X, (at.Y - at.Z) * .72f, (at.Y + at.Z) * .72f)));

    public static readonly Model Stone = Bit("Stone", s => s.Ink(White, 0x9A90A8).Carved(stone => stone.Box(1, .7f, .9f, .22f)));

    /// <summary>A flat, angular slate in the shape of a shield, with a pale edge.</summary>
    public static readonly Model ShieldSlate = Outlined("ShieldSlate", s => s.Carved(slate => slate
        .Ink(0xBFE0D0, 0x8FB8A8).Size(1, 1, .16f).Lathe(6, (0, -.8f), (.42f, -.3f), (.56f, .2f), (.5f, .6f), (0, .62f))
        .Ink(0x55617C, 0x39425A).Size(1, 1, .3f).Lathe(6, (0, -.66f), (.35f, -.25f), (.46f, .18f), (.41f, .5f), (0, .52f))));
    public static readonly Model Paper = Bit("Paper", s => s.Ink(White, 0xD8D0DC).Box(1, .06f, .6f, .02f));

    private static Model Bit(string name, Action<Sculptor> sculpt) => new(name, sculpt) { HasOutline = false, CastsShadow = false };

    private static Model Lobe(string name, Action<Sculptor> sculpt, bool hasOutline = false)
        => new(name, sculpt) { HasOutline = hasOutline, StandsOut = hasOutline, CastsShadow = false, IsParticle = true };

    private static void Cloud(Sculptor s) => s.Ball(.95f, 16, 9).At(.8f, -.05f, .1f).Ball(.62f, 14, 7).At(-.6f, 0, .55f).Ball(.52f, 13, 7);

    private static Model Outlined(string name, Action<Sculptor> sculpt) => new(name, sculpt) { StandsOut = true, CastsShadow = false };
}
