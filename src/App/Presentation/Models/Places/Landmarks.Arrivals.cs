/*
 * Sculpts the raft and the balloon, each as a large model inside a landmark that floats. The raft
 * is put together from logs, beams and cargo, mostly with the Sculptor's ready shapes. The
 * balloon's silk has no such shape: Envelope lays it triangle by triangle from a profile of radii
 * and heights, and Seam turns a profile point into a corner on the seam between two gores.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

// The raft and the balloon that bring the heroes to the landing. In the meadow they come by boat.
internal static partial class Landmarks
{
    public static readonly Landmark
        Raft = new(new Model("Raft", s =>
        {
            // Seven logs, .47 apart and .5 thick, overlap slightly so that no water shows between
            // them. Luck gets i + 3, thus 0 to 6, and shifts each log along z. The pale cut wood
            // is added only at the -z end.
            for (var i = -3; i <= 3; i++)
                s.Ink(WoodsModels.Bark, WoodsModels.BarkShade).At(i * .47f, .16f, Strew.Luck(i + 3) * .4f - .2f).Turn(90, 0, 0)
                    .Lathe(10, (.2f, -1.95f), (.25f, -1.9f), (.25f, 1.9f), (.2f, 1.95f))
                    .Ink(WoodsModels.Heartwood, 0xC89A62).Lathe(10, (0, -1.97f), (.2f, -1.95f));
            // The beams reach from .36 to .48 and the logs up to .41, so the beams sit .05 deep in
            // them.
            foreach (var z in new[] { -1.25f, 1.25f })
                s.Ink(0xE3B77C, WoodShade).At(0, .42f, z).Box(3.5f, .12f, .22f, .05f);
            // A large leaf is the roof.
            s.Ink(Wood, DarkWood).At(0, .3f, .55f).Lathe(7, (.09f, 0), (.07f, 2.3f))
                .Ink(0x7CCC5C, 0x3F8850).At(0, 2.05f, .45f).Turn(14, 0, 0).Size(1.25f, .3f, 1).Ball(1.12f, 18, 7, .1f)
                .Painted(vein => vein.Ink(0xB4E880, 0xB4E880).At(0, 2.41f, .4f).Turn(14, 0, 0).Box(.08f, .05f, 1.9f, .02f)
                    .Both(side => side.At(.5f, 2.37f, .3f).Turn(14, 42, -8).Box(.06f, .05f, .9f, .02f)))
                .Ink(0x7CCC5C, 0x4F9B58).At(1.45f, 1.92f, .2f).Turn(0, 0, -70).Lathe(6, (.12f, -.1f), (0, .5f));
            // The arm runs from x = -1.38 to -.78, and the lantern hangs near its free end at
            // -.85.
            s.Ink(WoodShade, DarkWood).At(-1.3f, .3f, -1.45f).Lathe(6, (.07f, 0), (.06f, 1.5f))
                .At(-1.08f, 1.72f, -1.45f).Box(.6f, .09f, .09f, .03f).Placed(-.85f, .95f, -1.45f, 1.25f, Lantern.Glass);
            s.Placed(.75f, .36f, -.85f, .72f, sack => sack.Ink(0xD8B888, 0x9A7450)
                .Lathe(9, (.36f, 0), (.52f, .3f), (.3f, .75f), (.14f, .84f), (.26f, 1.02f)))
                .Ink(Red, DeepRed).At(-.35f, .5f, -.35f).Turn(0, 24, 90).Lathe(9, (0, -.5f), (.2f, -.48f), (.2f, .48f), (0, .5f));
            s.Painted(foam => foam.Ink(0xDDF4FA, 0xDDF4FA).At(0, .01f, 0).Box(3.5f, .02f, 4.08f, 0));
        }) { IsLarge = true }) { Floats = true },
        Balloon = new(new Model("Balloon", s =>
        {
            Envelope(s);
            // The basket is solid. The dark box on top ends .03 above the rim and passes for its
            // inside.
            s.Ink(0xD0985C, 0x84543C).At(0, .1f, 0).Box(1.16f, .86f, 1.16f, .14f)
                .Ink(0xE9C48C, Wood).At(0, .54f, 0).Box(1.32f, .16f, 1.32f, .07f)
                .Ink(DarkWood, DarkWood).At(0, .6f, 0).Box(1, .1f, 1, .04f);
            // The inner loop gives a rope to each of the four corners; the sandbags belong to the
            // outer one, two on each side.
            foreach (var x in new[] { -.52f, .52f })
            {
                foreach (var z in new[] { -.52f, .52f })
                    s.Ink(0xE3B77C, WoodShade).At(0, 0, 0).Tube(4, (x, .55f, z, .035f), (x * 1.15f, 1.95f, z * 1.15f, .03f));
                s.Ink(0xD8B888, 0x9A7450).At(x * 1.3f, .3f, -.5f).Ball(.17f, 8, 6).At(x * 1.3f, .3f, .4f).Ball(.17f, 8, 6);
            }
            s.Glow(0xFFB04A, .8f).At(0, 1, 0).Spike(.2f, .7f, 7);
        }) { IsLarge = true, HasSpot = false }) { Floats = true };

    /// <summary>Twelve gores of silk, by turns red and cream.</summary>
    private static void Envelope(Sculptor s)
    {
        // Seam divides the full turn by this count. It has to be even, or two gores of one colour
        // would meet.
        const int gores = 12;
        (float Radius, float Height)[] profile =
            [(.42f, 1.95f), (.95f, 2.5f), (1.5f, 3.25f), (1.72f, 4.1f), (1.5f, 4.9f), (.9f, 5.45f), (0, 5.65f)];
        for (var i = 0; i < gores; i++)
        {
            s.Ink(i % 2 == 0 ? 0xE8604Cu : Cream, i % 2 == 0 ? 0xB83C4Cu : 0xD8B49Cu);
            // Seven points make six rings. The 6 in the shares is that number, so a new profile
            // point needs a new divisor, or the colour would no longer run from 0 to 1.
            for (var ring = 0; ring + 1 < profile.Length; ring++)
            {
                var (low, high) = (profile[ring], profile[ring + 1]);
                var (a, b, c, d) = (Seam(i, low), Seam(i + 1, low), Seam(i + 1, high), Seam(i, high));
                var (share, next) = (ring / 6f, (ring + 1) / 6f);
                s.Triangle(a, b, c, share, share, next);
                // In the last ring the upper radius is 0, so c and d are the same point and the
                // second triangle would have no area.
                if (high.Radius > 0)
                    s.Triangle(a, c, d, share, next, next);
            }
        }
        // The silk is about 1.33 wide at a height of 3.02, so a ring of 1.4 with a thickness of
        // .07 just touches it.
        s.Ink(Gold, GoldShade).At(0, 3.02f, 0).Ring(1.4f, .07f, 24).At(0, 1.97f, 0).Ring(.43f, .06f, 14);

        // Gore 0 lies at +z and each step is 30 degrees towards +x. Gore 12 comes round to gore 0
        // and closes the envelope.
        static Vector3 Seam(int gore, (float Radius, float Height) at)
        {
            var (sine, cosine) = MathF.SinCos(gore * MathF.Tau / gores);
            return new(sine * at.Radius, at.Height, cosine * at.Radius);
        }
    }
}
