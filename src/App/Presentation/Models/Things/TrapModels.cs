using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// The models of spikes, fire vents and saws. Those on the floor are open grates, so that ground marks show through them.
public static class TrapModels
{
    private const uint Black = 0x4A4560, Soot = 0x2A2140;

    /// The distance between two spikes.
    private const float Pitch = .46f;

    public static readonly Model SpikePlate = new("SpikePlate", s =>
    {
        for (var i = -1; i <= 1; i++)
            s.Ink(Black, Soot).At(i * Pitch, 0, 0).Box(.1f, .14f, 1.3f, .03f).At(0, 0, i * Pitch).Box(1.3f, .14f, .1f, .03f);
        foreach (var (x, z) in Sockets())
            s.Ink(Black, Soot).At(x, 0, z).Box(.3f, .16f, .3f, .03f)
                .Ink(White, Iron).Carved(tip => tip.Lathe(4, (.15f, .08f), (0, .36f)));
    }) { CastsShadow = false };

    public static readonly Model Spikes = new("Spikes", s => s.Carved(blades =>
    {
        foreach (var (x, z) in Sockets())
            blades.Ink(White, IronShade).At(x, 0, z).Turn(z * 20, 0, x * -20)
                .Lathe(5, (.19f, 0), (.15f, .35f), (0, x == 0 && z == 0 ? .98f : .84f));
    })) { HasSpot = false, StandsOut = true };

    public static readonly Model Vent = new("Vent", s =>
    {
        s.Ink(0x6A5E70, Soot).Carved(stones =>
        {
            for (var i = 0; i < 8; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 8);
                stones.At(sine * .52f, .05f, cosine * .52f).Turn(0, i * 45 + i % 3 * 5, 0).Box(.42f, .2f + i % 2 * .05f, .22f, .05f);
            }
        });
        for (var i = -1; i <= 1; i++)
            s.Ink(Black, Soot).At(i * .24f, .09f, 0).Box(.08f, .08f, .9f, .02f);
    }) { CastsShadow = false };

    /// Tinted by how hot the vent is.
    public static readonly Model Coals = new("Coals", s => s.Glow(White).Lathe(8, (.48f, 0), (.44f, .04f), (0, .05f)))
    {
        HasOutline = false, CastsShadow = false,
    };

    /// Lies flat and reaches as far as the saw hurts.
    public static readonly Model SawBlade = new("SawBlade", s =>
    {
        s.Ink(Steel, SteelShade).Lathe(20, (0, -.05f), (.78f, -.04f), (.8f, 0), (.74f, .04f), (0, .06f));
        s.Painted(paint =>
        {
            paint.Ink(0x9AA5B8, 0x9AA5B8).At(0, .045f, 0).Ring(.6f, .025f, 20);
            for (var i = 0; i < 3; i++)
                paint.Ink(Soot, Soot).At(MathF.Sin(i * 2.094f) * .43f, .05f, MathF.Cos(i * 2.094f) * .43f).Size(1, .2f, 1).Ball(.09f, 8, 4);
        });
        s.Carved(teeth =>
        {
            for (var i = 0; i < 12; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 12);
                teeth.Ink(White, SteelShade).At(sine * .66f, 0, cosine * .66f).Turn(90, i * 30 + 32, 0).Size(1, 1, .25f)
                    .Lathe(4, (.22f, 0), (0, .44f));
            }
        });
        s.Ink(Red, DeepRed).At(0, 0, 0).Lathe(10, (.27f, .04f), (.25f, .14f), (0, .16f))
            .Ink(Gold, GoldShade).Lathe(6, (.1f, .14f), (.1f, .24f), (0, .25f));
    });

    public static readonly Model SawCarriage = new("SawCarriage", s => s
        .Ink(Black, Soot).At(0, .16f, 0).Box(.7f, .24f, .7f, .06f).Ink(Iron, IronShade).Lathe(8, (.14f, 0), (.12f, .4f)));

    /// One unit of track along z.
    public static readonly Model Rail = new("Rail", s => s
        .Ink(WoodShade, DarkWood).At(0, .02f, 0).Box(.95f, .08f, .26f, .02f)
        .Both(rail => rail.Ink(Iron, IronShade).At(.24f, .09f, 0).Box(.09f, .1f, 1.02f, .02f))) { CastsShadow = false };

    public static readonly Model RailCorner = new("RailCorner", s => s
        .Ink(0x7C86A0, IronShade).Lathe(24, (.56f, 0), (.54f, .15f), (.44f, .17f))
        .Ink(0xFFB02E, 0xFFB02E).Lathe(24, (.44f, .17f), (.3f, .17f)).Ink(Black, Black).Lathe(24, (.3f, .17f), (0, .17f)))
    {
        CastsShadow = false,
    };

    private static IEnumerable<(float X, float Z)> Sockets()
        => Enumerable.Range(0, 9).Select(i => ((i % 3 - 1) * Pitch, (i / 3 - 1) * Pitch));
}
