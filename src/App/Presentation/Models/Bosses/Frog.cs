/*
 * Sculpts a queen and a child frog for each skin and keeps the finished figures for lookup. Of
 * builds both kinds from the same body, limbs, head and face code, then adds Regalia for a queen
 * or Bud for a child. Bones, motions, size and height are shared, so a change to those affects
 * both. Sides are written once for the right and mirrored by Both.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Mother Croak under her water-lily crown, and her children, who wear buds. Sculpted around a body of radius 1.</summary>
public static class Frog
{
    private const uint Petal = 0xFFF0F6, PetalShade = 0xF56FA6, Pad = 0x3FA868, PadShade = 0x1F6B4A;

    /// <summary>
    /// These domes stand above the dictionaries because static fields are set in order and the
    /// sculpting code reads them.
    /// </summary>
    internal static readonly Dome Back = new(0, .5f, -.22f, .86f, .62f, .84f), Skull = new(0, .1f, .22f, .8f, .36f, .62f);

    private static readonly Dome eye = new(0, 0, 0, .25f, .25f, .25f);

    /// <summary>
    /// Figures are built once per skin. A skin outside FrogSkin.All makes Queen and Child throw.
    /// </summary>
    private static readonly Dictionary<FrogSkin, Figure>
        queens = FrogSkin.All.ToDictionary(skin => skin, skin => Of(skin, isQueen: true)),
        children = FrogSkin.All.ToDictionary(skin => skin, skin => Of(skin, isQueen: false));

    public static Figure Queen(FrogSkin skin) => queens[skin];
    public static Figure Child(FrogSkin skin) => children[skin];

    private static Figure Of(FrogSkin skin, bool isQueen)
    {
        var model = new Model(skin.Name + (isQueen ? "Queen" : "Frog"), s =>
        {
            Body(s, skin);
            s.Both(side => Limbs(side, skin));
            Head(s, skin, isQueen);
            s.Both(side => Face(side, skin, isQueen));
            skin.Markings(s);
            if (isQueen)
                Regalia(s);
            else
                Bud(s);
        }, FrogMotions.Bones) { IsLarge = true };
        return new Figure(model, FrogMotions.Table) { Size = 1.55f, WeaponBone = "crown", WeaponTip = new(0, .4f, 0), Height = 2.7f };
    }

    private static void Body(Sculptor s, FrogSkin skin)
    {
        Back.Sculpt(s.On("body").Ink(skin.Top, skin.Shade), 24);
        // The belly is narrower than Back, .7 against .86, but reaches z .8 where Back ends at
        // .62, so it shows in front.
        s.Ink(skin.Belly, skin.BellyShade).At(0, .42f, .14f).Size(.7f, .46f, .66f).Ball(1, 20, 12);
        s.Painted(gullet => gullet.Ink(0x6A2440, 0x6A2440).At(0, .84f, .22f).Size(.7f, .27f, .46f).Ball(1, 14, 8));
        s.On("throat").Ink(skin.Belly, skin.BellyShade).Size(.52f, .28f, .36f).Ball(1, 18, 11);
    }

    private static void Limbs(Sculptor s, FrogSkin skin)
    {
        s.On("armR").Ink(skin.Shade, skin.Top).Tube(10, (-.06f, .04f, -.04f, .19f), (.14f, -.2f, .04f, .14f), (.06f, -.46f, .18f, .1f));
        Toes(s.On("handR"), skin, length: .24f, outward: -6);
        s.On("thighR").Ink(skin.Top, skin.Shade).At(.12f, .04f, .16f).Turn(-24, 24, 0).Size(.3f, .36f, .52f).Ball(1, 16, 10);
        s.On("shinR").Ink(skin.Shade, skin.Top).Tube(10, (0, 0, 0, .18f), (-.02f, -.22f, -.26f, .16f), (-.06f, -.36f, -.5f, .1f));
        s.On("footR").Ink(skin.Top, skin.Shade).Tube(8, (0, 0, 0, .1f), (.16f, -.01f, .36f, .09f));
        // Still on the foot bone: x and z repeat the end of the foot tube, so the toes grow from
        // its tip.
        Toes(s, skin, length: .36f, outward: 28, x: .16f, z: .36f);
    }

    /// <summary>Three toes, each with a round pad.</summary>
    private static void Toes(Sculptor s, FrogSkin skin, float length, float outward, float x = 0, float z = 0)
    {
        for (var toe = -1; toe <= 1; toe++)
        {
            // Toes fan out in steps of 38 degrees: an outward angle of 28 gives -10, 28 and 66.
            var turn = outward + toe * 38;
            s.Ink(skin.Top, skin.Shade).At(x, 0, z).Turn(0, turn, 0).Tube(7, (0, 0, 0, .085f), (0, -.02f, length, .05f));
            // The pad is placed without the toe's turn, so the toe's end is worked out here. The
            // middle toe of the foot ends at x .16 + .17 and z .36 + .32.
            var (sine, cosine) = MathF.SinCos(Angles.Radians(turn));
            s.Ink(skin.Accent).At(x + sine * length, -.01f, z + cosine * length).Size(1, .7f, 1).Ball(.09f, 9, 6);
        }
    }

    private static void Head(Sculptor s, FrogSkin skin, bool isQueen)
    {
        s.On("head").Ink(skin.Top, skin.Top).At(Skull.X, Skull.Y, Skull.Z).Size(Skull.Wide, Skull.Tall, Skull.Deep).Ball(1, 24, 9, .42f);
        // Closes the skull from below. Cutting the unit ball at .42 leaves a rim near y -.25 with
        // radius .97, and this disc lies just inside it, in the same scaled space. The jaw is
        // closed likewise by a shallow bowl.
        s.Ink(0x6A2440, 0x6A2440).Lathe(24, (0, -.24f), (.96f, -.24f));
        s.Painted(nose => nose.Both(hole => Skull.Spot(hole.Ink(Socket, Socket), 9, 30, .04f)));
        s.On("jaw").Ink(skin.Belly, skin.BellyShade).At(0, 0, .36f).Size(.8f, .3f, .63f).Ball(1, 24, 8, 0, .5f);
        s.Ink(0x8A2E4C, 0x8A2E4C).Lathe(24, (1, 0), (0, -.1f));
        s.On("tongue").Ink(0xFF8FA3, 0xD9506E).At(0, 0, .2f).Size(.24f, .06f, .32f).Ball(1, 12, 6);
        // Slightly wider and deeper than the jaw, .81 and .64 against .8 and .63, so that the lip
        // line lies on its surface and doesn't sink in.
        var lips = new Dome(0, 0, .36f, .81f, .3f, .64f);
        lips.Line(s.On("jaw").Ink(isQueen ? skin.Lips : skin.Shade, isQueen ? skin.Lips : skin.Shade), isQueen ? .06f : .035f,
            (-84, 22), (-62, 4), (-32, 0), (0, 3), (32, 0), (62, 4), (84, 22));
    }

    private static void Face(Sculptor s, FrogSkin skin, bool isQueen)
    {
        s.On("cheekR").Ink(skin.Accent, skin.BellyShade).Ball(.15f, 14, 9);
        s.On("eyeR").Ink(skin.Top, skin.Shade).At(.01f, -.02f, -.07f).Ball(.28f, 16, 10);
        eye.Sculpt(s.Ink(0xFFF6D2, 0xF0C070), 16);
        // The last number shifts each flattened ball in or out of the eye's surface. Their tops
        // end about .027, .035 and .052 above it, so the pupil covers the iris and the glint lies
        // over both.
        s.Painted(pupil =>
        {
            eye.On(pupil.Glow(skin.Iris, .5f), 8, 16, -.035f).Size(1, .4f, 1).Ball(.155f, 14, 6);
            eye.On(pupil.Ink(Socket, Socket), 8, 16, -.005f).Size(1.15f, .4f, isQueen ? .6f : 1).Ball(.1f, 12, 6);
            eye.On(pupil.Ink(White, White), -8, 28, .02f).Ball(.032f, 7, 4);
        });
        // The lid is a half ball that turns over the eye; the queen keeps hers half shut, and painted.
        var open = isQueen ? -44 : -92;
        // The radius .285 must stay above the eye's .25 and the socket's .28, or they would poke
        // through the closed lid.
        s.On("lidR").Ink(isQueen ? skin.Lids : skin.Top, isQueen ? skin.Lids : skin.Top).Turn(open, 0, 0).Ball(.285f, 16, 6, .5f);
        s.Ink(Socket, Socket).Ring(.275f, .02f, 16);
        // The loop condition also keeps lashes off the children. The lashes start near the lid's
        // rim and share its turn, so they follow it.
        for (var lash = 0; isQueen && lash < 3; lash++)
        {
            var (sine, cosine) = MathF.SinCos(.55f + lash * .42f);
            s.Tube(5, (sine * .27f, 0, cosine * .27f, .028f), (sine * .38f, .02f, cosine * .38f, .022f),
                (sine * .45f, .11f, cosine * .45f, .004f));
        }
    }

    private static void Regalia(Sculptor s)
    {
        s.On("crown").Ink(Pad, PadShade).Size(1, .16f, 1).Ball(.44f, 16, 6);
        Petals(s, count: 9, tilt: 60, length: .52f, turn: 0);
        // The inner row stands more upright. Its turn of 20 is half the outer row's 40 degree
        // step, which sets its first petal in a gap.
        Petals(s, count: 7, tilt: 32, length: .54f, turn: 20);
        s.Ink(Gold, GoldShade).At(0, .14f, 0).Lathe(12, (0, 0), (.12f, 0), (.15f, .3f), (0, .3f));
        for (var point = 0; point < 6; point++)
        {
            // The position uses radians and the spike's turn degrees; both must step by 60
            // degrees. Leaning 14 degrees, a spike of .18 ends at radius .164 and height .595,
            // where the glowing bead sits.
            var (sine, cosine) = MathF.SinCos(point * MathF.Tau / 6);
            s.Ink(Gold, GoldShade).At(sine * .12f, .42f, cosine * .12f).Turn(14, point * 60, 0).Spike(.05f, .18f, 5);
            s.Glow(0xFFE39A, .4f).At(sine * .165f, .61f, cosine * .165f).Ball(.036f, 7, 5);
        }
        // Leaves the crown bone, so the necklace moves with the body.
        s.On("body");
        for (var pearl = -6; pearl <= 6; pearl++)
        {
            // Thirteen pearls span 1.2 radians to each side. The middle one hangs lowest, at y .34
            // and z .82; the outer ones rise to y .61 at x .67 on either side.
            var (sine, cosine) = MathF.SinCos(pearl * .2f);
            s.Ink(White, 0xC9C0E8).At(sine * .72f, .76f - cosine * .42f, .2f + cosine * .62f).Ball(.075f, 9, 6);
        }
        s.Ink(Gold, GoldShade).At(0, .26f, .86f).Turn(70, 0, 0).Ring(.11f, .035f, 12);
        s.Glow(0xFF5F8F, .3f).Carved(gem => gem.Size(1, .7f, 1).Ball(.1f, 6, 4));
    }

    private static void Bud(Sculptor s)
    {
        s.On("crown").Ink(Pad, PadShade).Size(1, .18f, 1).Ball(.3f, 14, 6);
        s.At(0, 0, 0).Tube(6, (0, 0, 0, .05f), (0, .16f, .01f, .04f));
        s.Ink(Petal, PetalShade).At(0, .14f, 0).Lathe(10, (0, 0), (.15f, .07f), (.19f, .2f), (.12f, .37f), (0, .5f));
        for (var leaf = 0; leaf < 4; leaf++)
            s.Ink(0x7CD26B, Pad).At(0, .13f, 0).Turn(52, leaf * 90 + 45, 0).Size(1, 1, .4f).Lathe(6, (0, 0), (.1f, .14f), (0, .3f));
    }

    private static void Petals(Sculptor s, int count, float tilt, float length, float turn)
    {
        for (var petal = 0; petal < count; petal++)
        {
            // The float 360f keeps the spacing even: seven petals stand 51.43 degrees apart, where
            // whole numbers would drop the fraction and leave a wider last gap.
            s.Ink(Petal, PetalShade).At(0, .04f, 0).Turn(tilt, turn + petal * 360f / count, 0).Size(1, length, .36f)
                .Lathe(8, (0, 0), (.09f, .25f), (.135f, .58f), (.08f, .84f), (0, 1.05f));
        }
    }
}
