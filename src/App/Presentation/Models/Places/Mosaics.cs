/*
 * Draws the round stone floors of arenas, courts and seals, and some loose flagstones, as static
 * models. Each model comes from a callback that puts flat shapes on numbered layers, a higher
 * number lying over a lower one. Course, Petals, Rays and Rune draw the parts, and Court, Seal and
 * Flag are patterns filled with given colours. Place, turn and inks stay in force on the Sculptor
 * from shape to shape, so Course, Petals and Rays go back to the middle themselves, while Rune
 * draws wherever its caller stands.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Inlay;

namespace Cairnfall.App.Presentation;

/// <summary>The round floors in the middle of arenas. No rim is red, blue or bright, so that none looks like a warning or a pool.</summary>
internal static class Mosaics
{
    public const float ArenaRadius = 6, CourtRadius = 3.7f, SealRadius = 2.2f;

    /// <summary>
    /// Course keeps Joint free on all sides of a stone, so two neighbours are .08 apart. Chamfer is
    /// the most that is cut from a corner; narrow courses get less.
    /// </summary>
    private const float Joint = 0.04f, Chamfer = 0.11f;

    /// <summary>
    /// Static fields are set in the order of the text, and Court and Seal take some of these
    /// colours as arguments, so they must stay above the models.
    /// </summary>
    private static readonly Tones
        limestone = new(0xC8C0AC, 0xB4AC9C, 0x566A62), indigo = new(0x747498, 0x686890, 0x484868),
        brass = new(0xD0B470, 0xBC9C5C, 0x8A6A44), sandstone = new(0xAC9C84, 0x9C8C78, 0x5E5044),
        slate = new(0x608084, 0x56747A, 0x4A5458), plum = new(0x88788C, 0x786C84, 0x504860),
        jade = new(0x84A488, 0x749480, 0x4C6460), bronze = new(0xBCA46C, 0xA88C5C, 0x8A7450);

    /// <summary>The frog queen's water lily.</summary>
    public static readonly Model Lily = Of("LilyMosaic", s =>
    {
        // The layers go down from 9 to 0. Petals takes two of them, its own and the one below for
        // the joints, so the inner petals use 5 and 4, the outer ones 3 and 2, and the stones are
        // left with 1.
        s.Ink(jade.Light, jade.Base).Disc(9, .4f, 14).Ink(brass.Shade, brass.Shade).Disc(8, .47f, 14);
        foreach (var at in Strew.Ring(16, .3f))
            s.Ink(brass.Light, brass.Base).At(at.X, 0, at.Z).Turn(0, at.Turn, 0).Leaf(7, 1 - at.Index % 2 * .22f, .24f);
        s.At(0, 0, 0).Ink(brass.Shade, brass.Shade).Disc(6, .78f, 16);
        Petals(s, 5, 8, 3.1f, .78f, 0, new Tones(0xE4DAD8, 0xD2C4CC, 0xA890B0));
        Petals(s, 3, 8, 4.75f, 1.15f, 22.5f, new Tones(0xC8B0CC, 0xB49CC0, 0x887AA8));
        Course(s, 2.9f, 3.9f, 24, indigo);
        Course(s, 3.9f, 4.8f, 32, indigo);
        Course(s, 4.8f, 5.15f, 48, brass);
        Course(s, 5.15f, ArenaRadius, 28, limestone);
        s.Ink(0x585C6C, 0x585C6C).Disc(0, ArenaRadius + Joint, 28);
    });

    /// <summary>The sun wheel in the troll's hall.</summary>
    public static readonly Model SunWheel = Of("SunWheel", s =>
    {
        s.Ink(slate.Shade, slate.Shade)
            .Streak(5, .16f, new(-5.4f, 2.6f), new(-4.3f, 2.3f), new(-3.8f, 1.4f), new(-2.7f, 1.3f), new(-2.1f, .5f))
            .Streak(5, .14f, new(4.4f, -4), new(3.9f, -3), new(2.9f, -2.8f), new(2.5f, -1.9f));
        // The marks stand on the 16 stones of the course from 4.05 to 5.05: 4.55 is its middle
        // radius, and 11.25 degrees is half a stone. Change both together.
        foreach (var at in Strew.Ring(16, 4.55f, start: 11.25f))
            Rune(s.Ink(0x84B4A8, 0x84B4A8).At(at.X, 0, at.Z).Turn(0, at.Turn, 0), at.Index);
        s.At(0, 0, 0).Ink(bronze.Light, bronze.Base).Disc(6, .8f, 18).Ink(slate.Shade, slate.Shade).Disc(5, .92f, 18);
        Rays(s, 4, 8, 2.95f, .52f, 0, bronze);
        Rays(s, 3, 8, 2.4f, .5f, 22.5f, sandstone);
        // The two sets of rays together point every 22.5 degrees. With half a stone of start, the
        // first stone runs from 11.25 to 33.75 degrees, so the rays follow the middles of stones
        // and not the joints.
        Course(s, 1.6f, 3.05f, 16, slate, start: .5f);
        Course(s, 3.05f, 4.05f, 18, sandstone);
        Course(s, 4.05f, 5.05f, 16, slate);
        Course(s, 5.05f, ArenaRadius, 26, sandstone);
        s.Ink(slate.Shade, slate.Shade).Disc(0, ArenaRadius + Joint, 26);
    });

    public static readonly Model WindRose = Court("WindRose", plum), StoneRose = Court("StoneRose", jade);

    /// <summary>The cairn before the altars of bridges: in two woods, in wood and moss, and in stone.</summary>
    public static readonly Model
        OakSeal = Seal("OakSeal",
            rim: new(0x9C6438, 0x8C5832, 0x5E3A24), field: new(0xB87C46, 0xA86E3E, 0x5E3A24), sign: new(0xE8BC80, 0xD8A468, 0x6A4228)),
        MossSeal = Seal("MossSeal",
            rim: new(0x6C7C48, 0x5C7040, 0x3A3424), field: new(0x7C6040, 0x70563A, 0x3A3424), sign: new(0xACC07C, 0x94AC6C, 0x40382A)),
        StoneSeal = Seal("StoneSeal", plum, indigo, new(0xD0C8CC, 0xBCB4BC, 0x86809C));

    /// <summary>The graveyard's moon and stars.</summary>
    public static readonly Model Moon = Of("MoonMosaic", s =>
    {
        // Cuts the crescent out of the lighter disc below. It reaches .56 + 1.05 = 1.61 from the
        // middle, past the moon's 1.35 but within the 1.75 of the lowest disc, whose ink is the
        // same, so no edge shows there.
        s.Ink(plum.Base, plum.Base).At(.5f, 0, .25f).Disc(3, 1.05f, 24);
        s.Ink(limestone.Light, limestone.Base).At(0, 0, 0).Disc(2, 1.35f, 24).Ink(plum.Base, plum.Base).Disc(1, 1.75f, 16);
        // Rays goes to the middle by itself, which would undo a plain At, so each star is moved
        // through Placed.
        foreach (var at in Strew.Ring(8, 2.3f, start: 11.25f))
            s.Placed(at.X, 0, at.Z, 1, star => Rays(star, 2, 4, .32f, .08f, 0, limestone));
        Rim(s, plum);
    });

    /// <summary>Loose flagstones, with their long side along x.</summary>
    public static readonly Model[] Flags = [Flag(1, 0xB8BCA0), Flag(2, 0xA8B498), Flag(3, 0x98B08C), Flag(4, 0xB0B4A0)];

    private static Model Court(string name, Tones field) => Of(name, s =>
    {
        s.Ink(field.Light, field.Base).Disc(6, .34f, 12).Ink(brass.Shade, brass.Shade).Disc(5, .42f, 12);
        Rays(s, 4, 4, 2.8f, .55f, 0, brass);
        Rays(s, 3, 4, 2.1f, .5f, 45, limestone);
        Course(s, .7f, 1.8f, 8, field);
        Rim(s, field);
    });

    /// <summary>Four flat stones on top of each other, in a ring of marks.</summary>
    private static Model Seal(string name, Tones rim, Tones field, Tones sign) => Of(name, s =>
    {
        var near = -1.12f;
        foreach (var (i, half) in ((float[])[1.02f, .8f, .58f, .36f]).Index())
        {
            // Half the depth follows from half the width: .29 for the first stone, .21 for the
            // last. It is written out twice because deep can't be read in the statement that
            // declares it.
            var (deep, middle) = (.17f + .12f * half, new Vector2(i % 2 * .12f - .06f, near + .17f + .12f * half));
            // Blunt keeps 0 and 1 and raises what lies between, so a point at 45 degrees moves
            // from .71 to .81 on both axes. It sets the sign aside because a fractional power of a
            // negative number is NaN.
            Vector2[] stone = [.. Strew.Ring(16, 1).Select(at => new Vector2(half * Blunt(at.X), deep * Blunt(at.Z)))];
            s.Ink(i % 2 == 0 ? sign.Light : sign.Base, sign.Shade).Lay(4, [.. stone.Select(at => middle + at)])
                .Ink(field.Shade, field.Shade).Lay(3, [.. stone.Select(at => middle + at + .05f * Vector2.Normalize(at))]);
            near += 2 * deep + .01f;
        }
        foreach (var at in Strew.Ring(8, 1.86f, start: 22.5f))
            s.Ink(sign.Base, sign.Base).At(at.X, 0, at.Z).Turn(0, at.Turn, 0)
                .Lay(3, new(0, -.16f), new(-.12f, 0), new(0, .16f), new(.12f, 0));
        s.At(0, 0, 0);
        Course(s, 1.52f, SealRadius, 8, rim);
        s.Ink(field.Light, field.Base).Disc(2, 1.5f, 24).Ink(field.Shade, field.Shade).Disc(0, SealRadius + Joint, 24);
    });

    /// <summary>Applied to both coordinates of a circle's points, makes a rounded block of it.</summary>
    private static float Blunt(float share) => MathF.Sign(share) * MathF.Pow(MathF.Abs(share), .6f);

    private static void Rim(Sculptor s, Tones field)
    {
        Course(s, 1.8f, 2.85f, 16, field);
        Course(s, 2.85f, CourtRadius, 18, limestone);
        s.Ink(field.Shade, field.Shade).Disc(0, CourtRadius + Joint, 18);
    }

    private static Model Flag(int seed, uint ink) => Of("Flag", s =>
    {
        Vector2[] corners = [new(-.45f, -.43f), new(-.58f, -.26f), new(-.6f, .3f), new(-.44f, .44f), new(.46f, .44f), new(.6f, .26f),
            new(.57f, -.3f), new(.42f, -.43f)];
        // A luck of 1 would pull a corner in by 16 percent. Seeds are 17 apart, so the eight
        // corners of one flag share no number with another's.
        corners = [.. corners.Select((corner, i) => corner * (1 - .16f * Strew.Luck(i + seed * 17)))];
        s.Ink(ink, ink).Lay(1, corners).Ink(0x4C8058, 0x4C8058).Lay(0, [.. corners.Select(corner => corner * 1.1f)]);
    });

    /// <summary>A ring of cut stones; `start` turns it by that share of a stone.</summary>
    private static void Course(Sculptor s, float inner, float outer, int count, Tones stone, float start = 0)
    {
        s.At(0, 0, 0);
        (inner, outer) = (inner + Joint, outer - Joint);
        // Both chamfers together take at most half the stone. Lily's brass course from 4.8 to 5.15
        // has .27 left between its joints, so it gets .0675 and not .11.
        var chamfer = MathF.Min(Chamfer, (outer - inner) / 4);
        for (var i = 0; i < count; i++)
        {
            var (left, right) = ((i + start) * 360 / count, (i + start + 1) * 360 / count);
            s.Ink(Strew.Luck(i * 7 + count) > .45f ? stone.Light : stone.Base, stone.Base).Lay(1,
                Corner(inner, left, Joint + chamfer), Corner(inner + chamfer, left, Joint), Corner(outer - chamfer, left, Joint),
                Corner(outer, left, Joint + chamfer), Corner(outer, right, -Joint - chamfer), Corner(outer - chamfer, right, -Joint),
                Corner(inner + chamfer, right, -Joint), Corner(inner, right, -Joint - chamfer));
        }

        // Dividing a length by the radius gives an angle, so a joint is as wide at the outer edge
        // as at the inner one. The radius must not be zero.
        static Vector2 Corner(float radius, float degrees, float along) => Polar(radius, degrees + Angles.Degrees(along / radius));
    }

    /// <summary>Each petal has a light and a dark half, and a joint around it on the layer below.</summary>
    private static void Petals(Sculptor s, int layer, int count, float length, float width, float start, Tones petal)
    {
        Vector2[] half = [new(0, .1f), new(.46f, .3f), new(.77f, .48f), new(1, .62f), new(.84f, .77f), new(.48f, .9f), new(0, 1)];
        foreach (var at in Strew.Ring(count, 1, start))
        {
            s.At(0, 0, 0).Turn(0, at.Turn, 0);
            foreach (var side in (int[])[-1, 1])
            {
                s.Ink(side < 0 ? petal.Light : petal.Base, petal.Shade)
                    .Lay(layer, [.. half.Select(point => point * new Vector2(side * width, length))]);
                s.Ink(0x6A6488, 0x6A6488)
                    .Lay(layer - 1, [.. half.Select(point => point * new Vector2(side * (width + .08f), length + .1f))]);
            }
        }
    }

    private static void Rays(Sculptor s, int layer, int count, float length, float width, float start, Tones ray)
    {
        // Puts the shoulders half a step from the ray's own line, where neighbouring rays touch
        // without overlapping: 8 rays of width .52 give .52 / tan 22.5° = 1.26. The length must be
        // greater than that, or the ray has no point.
        var shoulder = width / MathF.Tan(MathF.PI / count);
        foreach (var at in Strew.Ring(count, 1, start))
            s.At(0, 0, 0).Turn(0, at.Turn, 0)
                .Ink(ray.Light, ray.Light).Lay(layer, default, new(-width, shoulder), new(0, length))
                .Ink(ray.Base, ray.Shade).Lay(layer, default, new(width, shoulder), new(0, length));
    }

    /// <summary>By turns a cairn of three stones and a diamond.</summary>
    private static void Rune(Sculptor s, int index)
    {
        // Uses the caller's ink, place and turn. The ring needs an even count, or two cairns meet
        // where it closes.
        if (index % 2 == 1)
        {
            s.Lay(2, new(0, -.24f), new(-.2f, 0), new(0, .24f), new(.2f, 0));
            return;
        }
        for (var i = 0; i < 3; i++)
        {
            var (half, z) = (.36f - i * .11f, i * .22f - .3f);
            s.Lay(2, new(-half, z), new(-half + .05f, z + .16f), new(half - .05f, z + .16f), new(half, z));
        }
    }
}
