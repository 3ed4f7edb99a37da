/*
 * Describes the frog families as sets of colours plus a method that sculpts their markings. Each
 * marking method works on the right half through Both, which mirrors it to the left, and places
 * shapes by angles on the Back and Skull domes. Around 180 is the middle of the back and up is the
 * height in degrees. Back goes with the body bone and Skull with the head, so On has to choose the
 * right bone before either is used; bone and colour then stay in force until changed.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Frog;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The colours and markings of one frog family. Markings differ in shape, for players who cannot tell colours apart.</summary>
public sealed record FrogSkin(string Name, uint Top, uint Shade, uint Belly, uint BellyShade, uint Accent, Action<Sculptor> Markings)
{
    /// <summary>
    /// The last argument is the marking method itself, which runs only when something calls
    /// Markings with a sculptor.
    /// </summary>
    public static readonly FrogSkin
        Stone = new("Stone", 0x2FA878, 0x1C6A5C, 0xFBF0B8, 0xD9B868, 0xFFA85C, Spots),
        Lava = new("Lava", 0x5A3E48, 0x30222E, 0xF7A04A, 0xC4482E, 0xFF7A2E, Cracks) { Iris = 0xFF5A2E, Lids = 0xC4382E, Lips = 0xFFD65A },
        Frost = new("Frost", 0x62B4E8, 0x3A66B4, 0xF4FBFF, 0xA8C8E8, 0xCDF2FF,
            Icicles) { Iris = 0x2E9AE8, Lids = 0xE8F6FF, Lips = 0x6A5AD8 },
        Electric = new("Electric", 0xF7C62E, 0xC47A1E, 0xFFF8DC, 0xE8C888, 0x4D7CEC, Whiskers) { Iris = 0x3CC8FF, Lids = 0x3C4FB8 },
        Shadow =
            new("Shadow", 0x54408E, 0x2A2150, 0xCDB8E8, 0x7C64A8, 0xC88CFF, Warts) { Iris = 0x9CF04A, Lids = 0x2A2150, Lips = 0xE05AD0 };

    /// <summary>
    /// Has to stand below the five skins: static fields are set in order, and above them the array
    /// would be filled with nulls.
    /// </summary>
    public static readonly FrogSkin[] All = [Stone, Lava, Frost, Electric, Shadow];

    /// <summary>
    /// Stone keeps the three defaults from here down, and Electric keeps only the lips, so changing
    /// a default recolours those frogs.
    /// </summary>
    public uint Iris { get; init; } = 0xFFB02E;
    public uint Lids { get; init; } = 0x9A62D8;
    public uint Lips { get; init; } = 0xE8446A;

    /// <summary>The places and sizes of markings on the right half of the back.</summary>
    private static (float Around, float Up, float Size)[] Places =>
        [(165, 56, .17f), (112, 42, .14f), (140, 26, .16f), (170, 16, .11f), (84, 26, .09f), (132, 62, .08f)];

    private static void Spots(Sculptor s) => s.Both(side => side.Painted(skin =>
    {
        foreach (var (around, up, size) in Places)
            Back.Spot(skin.On("body").Ink(0xB4E060, 0x8CCB58), around, up, size);
        // Bone changes but ink does not, so head and thigh spots take the green of the back.
        Skull.Spot(skin.On("head"), 34, 30, .06f);
        Skull.Spot(skin, 48, 20, .04f);
        skin.On("thighR").At(.2f, .37f, .2f).Turn(-10, 0, -14).Size(1, .3f, 1.3f).Ball(.12f, 10, 5);
    }));

    private static void Cracks(Sculptor s) => s.Both(side => side.Painted(skin =>
    {
        // This glow also colours the cracks on head and thigh below.
        skin.On("body").Glow(0xFF7A2E, .9f);
        Back.Line(skin, .04f, (180, 80), (150, 62), (160, 46), (136, 32), (144, 14), (130, 0));
        // Starts on (150, 62), a point of the main crack, as the next line starts on (160, 46).
        // Move such a point in one line and the branch comes loose.
        Back.Line(skin, .035f, (150, 62), (116, 52), (108, 36), (88, 30), (80, 12));
        Back.Line(skin, .03f, (160, 46), (178, 32), (170, 14));
        Skull.Line(skin.On("head"), .025f, (0, 72), (14, 48), (28, 40), (30, 22), (44, 12));
        skin.On("thighR").Tube(5, (.1f, .3f, -.1f, .015f), (.2f, .385f, .12f, .035f), (.19f, .41f, .28f, .03f), (.32f, .35f, .46f, .012f));
    })).Both(side =>
    {
        foreach (var (around, up, size) in Places[..3])
        {
            // The profile climbs to a rim at 1.1 sizes and drops to .8 in the middle, which makes
            // a crater. It is sunk by .03 to root it in the back.
            Back.On(side.On("body").Ink(0x6E4C52, 0x30222E), around - 6, up - 4, -.03f)
                .Carved(vent => vent.Lathe(7, (size * 1.1f, 0), (size * .65f, size * 1.1f), (0, size * .8f)));
            // For size .17 the ember reaches .1445 + .0374 = .182 above the back, over the rim at
            // .187 - .03 = .157, so it can be seen from the side.
            Back.On(side.Glow(0xFFC23E), around - 6, up - 4, size * .85f).Size(1, .4f, 1).Ball(size * .55f, 8, 4);
        }
    });

    private static void Icicles(Sculptor s) => s.Both(side =>
    {
        foreach (var (around, up, size) in Places)
        {
            Back.On(side.On("body").Ink(White, 0xCDE8FA), around, up, -.02f).Size(1, .36f, 1).Ball(size * 1.7f, 10, 6);
            // Widest at twice the size and pointed at 3.4 times: for .17 the crystal stands .578
            // high on its flat pad of snow.
            Back.On(side.Ink(0xE8FCFF, 0x5FC8F0), around, up)
                .Carved(ice => ice.Lathe(5, (size * .6f, 0), (size * .8f, size * 2), (0, size * 3.4f)));
        }
        // A spike points up by itself; 170 degrees hangs it from the jaw, leaning slightly
        // forward, and it moves when the mouth opens.
        foreach (var (x, z, length) in new[] { (.2f, .88f, .2f), (.44f, .8f, .14f) })
            side.On("jaw").Ink(0xE8FCFF, 0x9FE0F8).At(x, -.1f, z).Turn(170, 0, 0).Spike(.045f, length, 5);
    });

    private static void Whiskers(Sculptor s) => s.Both(side =>
    {
        side.On("body").Ink(0x2E2A58, 0x2E2A58).Painted(skin =>
        {
            // The zigzag begins at 180, so it meets its mirror image on the spine. Each band
            // strays at most 6 degrees from its centre, and centres lie 22 apart, so bands do not
            // touch.
            foreach (var up in new[] { 62, 40, 18 })
                Back.Line(skin, .06f, (180, up + 6), (160, up - 5), (142, up + 6), (122, up - 5), (104, up + 4), (88, up - 6));
        });
        side.On("head").Glow(0xB4F0FF, .8f);
        foreach (var (turn, roll) in new[] { (-26f, 22f), (-10, -4), (12, 40) })
        {
            // Three tubes make one jagged whisker. Neighbours share an end point and the radius
            // .04 there; change both together or the bolt breaks.
            side.At(.6f, .14f, .5f).Turn(0, turn, roll).Tube(4, (0, 0, 0, .035f), (.26f, .08f, 0, .04f))
                .Tube(4, (.26f, .08f, 0, .04f), (.32f, -.06f, .04f, .04f)).Tube(4, (.32f, -.06f, .04f, .04f), (.66f, .06f, 0, .005f));
        }
    });

    private static void Warts(Sculptor s) => s.Both(side =>
    {
        foreach (var (around, up, size) in Places)
        {
            Back.On(side.On("body").Ink(0x6E54A8, 0x3A2C68), around, up).Ring(size * .95f, size * .3f, 10);
            // Raised by .3 of its size, the ball bulges out of the ring around it.
            Back.On(side.Glow(0xC07CFF, .55f), around, up, size * .3f).Ball(size * .9f, 10, 7);
        }
        Skull.On(side.On("head").Glow(0xC07CFF, .55f), 36, 26).Ball(.065f, 8, 5);
        Skull.On(side, 52, 18).Ball(.045f, 8, 5);
        // At counts from the bone and not from the last shape, so both places are thigh positions.
        side.On("thighR").At(.22f, .38f, .2f).Ball(.1f, 9, 6).At(.33f, .31f, .36f).Ball(.06f, 8, 5);
    });
}
