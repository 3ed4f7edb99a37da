/*
 * Builds the plates, blades and tracks of the traps. Flat parts go through Inlay.Of, where the
 * first argument of Lay and Disc is a level and a higher one lies over a lower one; parts that
 * rise from the floor are ordinary models. Plate is the shared base of spikes and vents and uses
 * levels 0 to 4, so whatever lies on it starts at 5. Sockets gives the holes and the spikes the
 * same nine positions, which keeps them aligned.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Inlay;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The models of spikes, fire vents and saws. What lies on the floor is flat, so that every warning is drawn over it.</summary>
public static class TrapModels
{
    private const uint Black = 0x4A4560, Soot = 0x2A2140;

    /// <summary>The distance between two spikes.</summary>
    private const float Pitch = .46f;

    /// <summary>Half the side of a trap's plate.</summary>
    private const float Half = .97f;

    /// <summary>
    /// Keep these above the models. Static fields are initialised in textual order, and a builder
    /// that ran during that time would find them unset further down.
    /// </summary>
    private static readonly Tones slab = new(0xA8A4AC, 0x98949E, 0x5C566C), brass = new(0xBC9860, 0xA88450, 0x544A5C);

    public static readonly Model SpikePlate = Of("SpikePlate", s =>
    {
        // Three levels per socket: the spike's tip on 7, the dark hole on 6 and a wider rim on 5.
        foreach (var (x, z) in Sockets())
            s.At(x, 0, z).Ink(0xD8DEEA, 0x8890A8).Lay(7, new(-.055f, 0), new(0, .055f), new(.055f, 0), new(0, -.055f))
                .Ink(Soot, Black).Disc(6, .12f, 8).Ink(slab.Shade, 0xC4C0C4).Disc(5, .155f, 8);
        Plate(s);
    });

    public static readonly Model Spikes = new("Spikes", s => s.Carved(blades =>
    {
        // Spikes lean away from the middle by 20 degrees per unit, about 9 at .46. The middle one
        // stays upright and is higher, .98 against .84; its test for 0 is exact because its offset
        // is 0 times Pitch.
        foreach (var (x, z) in Sockets())
            blades.Ink(White, IronShade).At(x, 0, z).Turn(z * 20, 0, x * -20)
                .Lathe(5, (.19f, 0), (.15f, .35f), (0, x == 0 && z == 0 ? .98f : .84f));
    })) { HasSpot = false, StandsOut = true };

    public static readonly Model Vent = Of("Vent", s =>
    {
        // Rectangle takes half sizes. The outer slots are shorter, .37 against .46, to follow the
        // round opening.
        for (var i = -1; i <= 1; i++)
            s.Ink(0x6A6480, Soot).At(i * .22f, 0, 0).Lay(9, Rectangle(.045f, .46f - .09f * i * i));
        s.Ink(0x6A6480, Soot).At(0, 0, 0).Lay(9, Rectangle(.46f, .04f));
        foreach (var at in Strew.Ring(8, .56f))
            s.Ink(at.Index % 2 == 0 ? 0x7C7488u : 0x6E667Cu, 0x5A5268).At(at.X, 0, at.Z).Turn(0, at.Turn, 0).Lay(7, Rectangle(.2f, .11f));
        // The dark opening is on level 5, under the blocks on 7 and the grate on 9. Its radius of
        // .7 stays within the plate's stone, which reaches .74.
        s.At(0, 0, 0).Ink(Soot, Soot).Disc(5, .7f, 16);
        Plate(s);
    });

    /// <summary>Tinted by how hot the vent is.</summary>
    public static readonly Model Coals = Of("Coals", s =>
    {
        foreach (var at in Strew.Disc(7, .4f))
            s.Ink(White, 0xB0B0B0).At(at.X, 0, at.Z).Disc(8, .12f, 6, .3f, at.Index);
        s.At(0, 0, 0).Ink(0x8C8C8C, 0x8C8C8C).Disc(6, .48f, 12);
    });

    /// <summary>Lies flat and reaches as far as the saw hurts.</summary>
    public static readonly Model SawBlade = new("SawBlade", s =>
    {
        s.Ink(Steel, SteelShade).Lathe(20, (0, -.05f), (.78f, -.04f), (.8f, 0), (.74f, .04f), (0, .06f));
        s.Painted(paint =>
        {
            paint.Ink(0x9AA5B8, 0x9AA5B8).At(0, .045f, 0).Ring(.6f, .025f, 20);
            // 2.094 radians is a third of a turn, which spaces the three dark spots evenly.
            for (var i = 0; i < 3; i++)
                paint.Ink(Soot, Soot).At(MathF.Sin(i * 2.094f) * .43f, .05f, MathF.Cos(i * 2.094f) * .43f).Size(1, .2f, 1).Ball(.09f, 8, 4);
        });
        s.Carved(teeth =>
        {
            // Twelve teeth stand 30 degrees apart. The extra 32 degrees slant them from straight
            // outwards, so they look like they bite in one direction. From .66 a tooth of .44
            // reaches about 1.06 from the middle; changing either number or the slant changes the
            // blade's reach.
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

    /// <summary>One unit of track along z.</summary>
    public static readonly Model Rail = Of("Rail", s => s
        .Both(rail => rail.At(.24f, 0, 0).Ink(0xD4DAE6, 0xD4DAE6).Lay(3, Rectangle(.03f, .52f)).Ink(IronShade, IronShade)
        .Lay(2, Rectangle(.06f, .52f)))
        .At(0, 0, .01f).Ink(0xA06A3C, WoodShade).Lay(1, Rectangle(.48f, .11f)).At(0, 0, -.03f).Ink(DarkWood, DarkWood)
        .Lay(0, Rectangle(.5f, .16f)));

    /// <summary>
    /// Levels 4 to 7 begin above the rail's 0 to 3, so the corner covers the rails that meet under
    /// it. The discs grow as the level falls, so each shows as a ring around the one above.
    /// </summary>
    public static readonly Model RailCorner = Of("RailCorner", s => s
        .Ink(Black, Soot).Disc(7, .3f, 20).Ink(0xF0A83A, 0xD08C30).Disc(6, .43f, 24).Ink(0x8C94AC, IronShade).Disc(5, .54f, 24)
        .Ink(Soot, Soot).Disc(4, .58f, 24));

    /// <summary>A stone in a brass frame with dark teeth: dull, so that a field of traps draws no attention until one strikes.</summary>
    private static void Plate(Sculptor s)
    {
        // Each side gets five teeth, from .95 in to .80, which stops short of the stone's border
        // at .78.
        foreach (var side in Strew.Ring(4, 1))
        {
            s.At(0, 0, 0).Turn(0, side.Turn, 0).Ink(brass.Shade, brass.Shade);
            for (var tooth = -2; tooth <= 2; tooth++)
                s.Lay(4, new(tooth * .34f - .12f, Half - .02f), new(tooth * .34f, Half - .17f), new(tooth * .34f + .12f, Half - .02f));
        }
        // Back to the middle without a turn, then nested squares. Each larger one lies a level
        // lower and shows only as a rim: .74, .78, .93 and .97.
        s.At(0, 0, 0).Ink(slab.Light, slab.Base).Lay(3, Rectangle(.74f, .74f)).Ink(slab.Shade, slab.Shade).Lay(2, Rectangle(.78f, .78f))
            .Ink(brass.Light, brass.Base).Lay(1, Rectangle(Half - .04f, Half - .04f)).Ink(brass.Shade, brass.Shade)
            .Lay(0, Rectangle(Half, Half));
    }

    /// <summary>
    /// Counts row by row through a grid of three by three. For i = 5, the remainder 2 gives x = .46
    /// and the quotient 1 gives z = 0.
    /// </summary>
    private static IEnumerable<(float X, float Z)> Sockets()
        => Enumerable.Range(0, 9).Select(i => ((i % 3 - 1) * Pitch, (i / 3 - 1) * Pitch));
}
