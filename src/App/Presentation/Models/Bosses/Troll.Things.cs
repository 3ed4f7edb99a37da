/*
 * Sculpts the growth on the troll's back, his bird, his belt of posts and his club. The model's
 * build calls Garden, Belt, Bird and Birch, while Daisy is called for the beard and Post serves
 * both the belt and the hand. Each of the four picks its own bone first, because the sculptor
 * keeps the last bone and ink it was given. Growth is placed by angles on the hump dome, so it
 * follows when the dome is reshaped; the nest and the belt have fixed places.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

// What grew on the troll while he slept, and what he carries.
public static partial class Troll
{
    private const uint Toadstool = 0xE8463F, Autumn = 0xFFB53A, AutumnShade = 0xD9622B;

    /// <summary>A sharpened fence post, tip up. The troll carries them in his belt and throws them as piles.</summary>
    internal static Sculptor Post(Sculptor s, float radius, float length) => s.Carved(post => post
        .Ink(Wood, WoodShade).Lathe(6, (0, -length * .5f), (radius, -length * .5f), (radius, length * .22f))
        .Ink(0xFBE6B8, 0xE2BE8A).Lathe(6, (radius, length * .22f), (0, length * .5f)));

    private static void Garden(Sculptor s)
    {
        // Chosen once for moss, toadstools and nest alike, since hump is measured from the chest.
        s.On("chest");
        foreach (var (around, up, size) in new[]
        {
            (180f, 72f, .3f), (130, 50, .24f), (-130, 48, .25f), (180, 34, .27f), (70, 62, .19f),
            (-75, 62, .2f), (150, 12, .17f), (-160, 6, .14f),
        })
            hump.On(s.Ink(0x4FA65A, BeardShade), around, up, -.03f).Size(1, .42f, 1).Ball(size, 11, 7);
        foreach (var (around, up, size) in new[] { (-100f, 52f, .16f), (-128, 34, .11f), (-70, 56, .09f), (150, 36, .13f) })
        {
            hump.On(s.Ink(Cream, BoneShade), around, up, size * 1.3f).Limb(size * .3f, size * .4f, size * 1.2f);
            // The cap's centre lies at 1.25 sizes, just under the stem's top at 1.3, so the stem
            // ends inside the cap. For size .16 that is .2 against .208.
            var top = hump.Point(around, up, size * 1.25f);
            var cap = new Dome(top.X, top.Y, top.Z, size, size * .62f, size);
            cap.Sculpt(s.Ink(Toadstool, DeepRed), 12);
            // Dot 0 sits almost on top, at 88 degrees; the other four ring the cap a quarter turn
            // apart.
            for (var dot = 0; dot < 5; dot++)
                s.Painted(white => cap.Spot(white.Ink(White, White), dot * 90 + around, dot == 0 ? 88 : 38, size * .22f));
        }
        // The nest belongs to the chest while the bird has its own bone at nearly the same spot,
        // so the bird can fly up and leave the nest behind.
        s.Ink(0xC9A060, FurShade).At(0, 1.08f, -.1f).Turn(-12, 0, -6).Ring(.14f, .06f, 12);
        // Steps of 61 degrees end at 305, which leaves the six twigs slightly uneven.
        for (var twig = 0; twig < 6; twig++)
            s.At(0, 1.08f, -.1f).Turn(0, twig * 61, 0).Tube(4, (-.17f, .02f, .15f, .012f), (.19f, .05f, .17f, .012f));
    }

    private static void Bird(Sculptor s)
    {
        s.On("bird").Ink(0x4DA8F0, 0xFFD98A).At(0, .06f, 0).Size(1, 1, 1.15f).Ball(.1f, 12, 8);
        s.Ink(0x4DA8F0, Blue).At(0, .17f, .05f).Ball(.075f, 11, 7)
            .At(0, .09f, -.1f).Turn(-60, 0, 0).Size(1.3f, 1, .5f).Spike(.045f, .15f, 5);
        s.Ink(0xFF9A3C).At(0, .175f, .115f).Turn(80, 0, 0).Spike(.025f, .06f, 5);
        s.Both(side => side.On("bird").Painted(eye => eye.Ink(Eye, Eye).At(.042f, .2f, .1f).Ball(.016f, 6, 4))
            .On("wingR").Ink(Blue, Navy).At(0, -.06f, -.01f).Size(.3f, 1, .8f).Ball(.085f, 8, 6));
    }

    private static void Belt(Sculptor s)
    {
        // The bend moves only points below -.22, which is the hem at -.24, and cuts ten waves into
        // it. Twenty segments give two points to a wave, so the 1.5 matters: at multiples of 18
        // degrees the sine would be zero without it and the hem flat.
        s.On("hips").Bent(kilt => kilt.Ink(Fur, FurShade).Size(1, 1, .92f).Lathe(20, (0, -.2f), (.57f, -.24f), (.56f, -.05f), (.5f, .12f)),
            at => at.Y < -.22f ? at with { Y = at.Y + .05f * MathF.Sin(MathF.Atan2(at.X, at.Z) * 10 + 1.5f) } : at);
        s.Ink(Rope, 0xA9824F).At(0, .08f, .03f).Turn(6, 0, 0).Ring(.53f, .05f, 20);
        foreach (var (x, z, tilt, lean) in new[]
        {
            (-.5f, .32f, 16f, 14f), (-.36f, .46f, 20, 4), (.42f, -.4f, -24, -16), (.26f, -.5f, -28, -4),
        })
            Post(s.At(x, .12f, z).Turn(tilt, 0, lean), .07f, .56f);
        // A quarter turn lays the post forward in the left hand. It is part of the model
        // throughout, and poses shrink the bone to hide it.
        Post(s.On("post").Turn(90, 0, 0), .09f, .8f);
    }

    /// <summary>His club is a birch, pulled out with its roots. The trunk points forward from the fist.</summary>
    private static void Birch(Sculptor s)
    {
        s.On("club").Ink(0xF7F2E4, 0xC9C2B4).Tube(10, (0, 0, -.3f, .12f), (0, 0, 0, .095f), (.02f, .02f, .55f, .1f), (0, 0, 1.2f, .08f));
        // Each scar is an arc whose ends lie .099 and whose middle lies .096 from its centre,
        // close to the trunk's radius of .095 to .1, so it hugs the bark. A thicker trunk would
        // swallow it.
        foreach (var (z, turn) in new[] { (.27f, 10f), (.38f, 130f), (.5f, 240), (.6f, 40), (.7f, 170), (.33f, 280), (.8f, 330) })
            s.Painted(scar =>
                scar.Ink(Socket, Socket).At(.012f, .012f, z).Turn(0, 0, turn).Tube(4, (-.07f, .07f, 0, .008f), (0, .096f, 0, .02f),
                (.07f, .07f, 0, .008f)));
        // Five roots, 72 degrees apart, spread backwards from the butt behind the fist.
        for (var root = 0; root < 5; root++)
        {
            s.Ink(DarkWood, WoodShade).At(0, 0, -.28f).Turn(0, 0, root * 72)
                .Tube(6, (0, .04f, 0, .07f), (0, .14f, -.1f, .045f), (.04f, .2f, -.22f, .008f));
        }
        foreach (var (x, y, z, size) in new[]
        {
            (0f, 0f, 1.36f, .29f), (.24f, .1f, 1.14f, .19f), (-.22f, .09f, 1.2f, .2f), (0, -.22f, 1.2f, .19f), (.02f, .23f, 1.36f, .17f),
            (.1f, -.08f, 1.58f, .17f), (-.14f, .02f, 1.54f, .16f),
        })
        {
            s.Ink(Autumn, AutumnShade).At(x, y, z).Turn(70, 0, 0).Ball(size, 12, 8);
            var tuft = new Dome(x, y, z, size, size, size);
            s.Painted(leaves =>
            {
                for (var leaf = 0; leaf < 10; leaf++)
                {
                    var color = leaf % 2 == 0 ? 0xFFE070u : 0xE8702Eu;
                    // Steps of 137 degrees keep leaves from lining up while they climb from -72 to
                    // 72. The term x * 400 turns each tuft by its place: at x = .24 the pattern
                    // starts at 96 degrees.
                    tuft.On(leaves.Ink(color, color), leaf * 137 + x * 400, leaf * 16 - 72).Size(.55f, .2f, 1).Ball(.075f, 6, 4);
                }
            });
        }
        s.Ink(0xF7F2E4, 0xC9C2B4).At(0, 0, 0).Tube(6, (0, 0, .72f, .05f), (.18f, .06f, .86f, .04f), (.24f, .1f, 1.04f, .035f));
    }

    private static void Daisy(Sculptor s, float x, float y, float z) => s.Painted(flower =>
    {
        // Each stretched ball crosses the centre and shows as two petals, so three balls make six.
        for (var petal = 0; petal < 3; petal++)
            flower.Ink(White, White).At(x, y, z).Turn(-30, 0, petal * 60).Size(1, .36f, .3f).Ball(.062f, 7, 4);
        flower.Ink(Gold, GoldShade).At(x, y + .008f, z + .014f).Ball(.024f, 6, 4);
    });
}
